import {
  AnimationMixer,
  Box3,
  type Camera,
  Color,
  DirectionalLight,
  HemisphereLight,
  MeshStandardMaterial,
  type Object3D,
  OrthographicCamera,
  PerspectiveCamera,
  type Scene,
  Scene as Stage,
  Vector3,
} from 'three';
import { MeshoptDecoder } from 'three/examples/jsm/libs/meshopt_decoder.module.js';
import { type GLTF, GLTFLoader } from 'three/examples/jsm/loaders/GLTFLoader.js';
import { breathe, makeSky } from '#engine/scene/air';
import { lightBox } from '#engine/scene/lightBox';
import type { ComponentData, LightData, NodeExtras, SceneExtras, SkyData } from '#engine/scene/schema';
import { ToyMaterial } from '#engine/scene/ToyMaterial';
import { gpu } from '#engine/stage/gpu';
import type { Shot, Subject } from './shots';

/**
 * The photo studio of the contact sheets: a page that opens a model file and takes pictures of what is in it, with the
 * engine's own material, sky and reflections.
 */
const STUDIO_SKY: SkyData = {
  colors: ['#f7c9b8', '#fbd9c4', '#fde8d2', '#d9ecf2'],
  stops: [0, 0.35, 0.6, 1],
  flat: true,
};

class Studio {
  private file!: GLTF;
  private scene!: Scene;
  private readonly mixers = new Map<Object3D, AnimationMixer>();

  async open(url: string): Promise<Subject[]> {
    this.file = await new GLTFLoader().setMeshoptDecoder(MeshoptDecoder).loadAsync(url);
    this.mixers.clear();
    this.scene = new Stage();
    this.scene.add(makeSky(), this.file.scene);
    this.scene.environment = lightBox();
    this.scene.environmentIntensity = 0.5;
    for (const node of all(this.file.scene)) this.dress(node);
    if (!this.components('light').length) this.scene.add(...studioLights());
    return this.subjects();
  }

  /** Everything worth a picture: what stands on its own, and what has clips. */
  private subjects(): Subject[] {
    const found: Subject[] = [];
    this.file.scene.updateMatrixWorld(true);
    for (const node of all(this.file.scene)) {
      const clips = component(node, 'animator')?.clips ?? [];
      const top = node.parent === this.file.scene;
      if (!top && !clips.length) continue;
      if (new Box3().setFromObject(node).isEmpty()) continue;
      found.push({
        name: nameOf(node),
        path: pathOf(node, this.file.scene),
        triangles: all(node).reduce((sum, one) => sum + triangles(one), 0),
        clips: clips.map(({ name }) => ({ name, seconds: this.clip(node, name)?.duration ?? 0 })),
      });
    }
    return found;
  }

  /** The place's own cameras, by name. */
  cameras(): string[] {
    return this.components('camera').map(([node]) => nameOf(node));
  }

  /** A picture as PNG, in a data address. */
  shoot({ path, view, clip, moment = 0, width, height, camera: wanted }: Shot): string {
    const node = path ? path.reduce<Object3D>((at, i) => at.children[i]!, this.file.scene) : this.file.scene;
    const hidden = path ? isolate(node, this.file.scene) : [];
    const undo = clip ? this.pose(node, clip, moment) : () => {};
    const camera = wanted ? this.ownCamera(wanted, width / height) : around(node, view ?? 'quarter', width / height);
    gpu.three.setSize(width, height, false);
    const sky = path ? STUDIO_SKY : ((this.file.scene.userData as SceneExtras).sky ?? STUDIO_SKY);
    breathe(sky, new Vector3(0, 1 / height, 0));
    gpu.three.clear();
    gpu.three.render(this.scene, camera);
    const picture = gpu.canvas.toDataURL('image/png');
    undo();
    for (const one of hidden) one.visible = !one.visible;
    return picture;
  }

  /** Draw calls and triangles of the last picture, without the shadow's share. */
  get cost(): { calls: number; triangles: number } {
    const { calls, triangles: count } = gpu.three.info.render;
    return { calls, triangles: count };
  }

  private dress(node: Object3D): void {
    const { active, castShadow = true, receiveShadow = true, components = [] } = node.userData as NodeExtras;
    if (active === false) node.visible = false;
    if ('material' in node && node.material instanceof MeshStandardMaterial) {
      const plain = node.material;
      if (plain.name === 'toy') node.material = new ToyMaterial();
      node.castShadow = castShadow && !plain.transparent;
      node.receiveShadow = receiveShadow;
    }
    for (const data of components) if (data.type === 'light') node.add(...light(data));
  }

  private components<T extends ComponentData['type']>(type: T): [Object3D, Extract<ComponentData, { type: T }>][] {
    return all(this.file.scene).flatMap((node) => {
      const found = component(node, type);
      return found ? [[node, found] as [Object3D, Extract<ComponentData, { type: T }>]] : [];
    });
  }

  private clip(node: Object3D, name: string) {
    const below = new Set(all(node).map((one) => one.name));
    return this.file.animations.find(
      (one) => one.name === name && one.tracks.every((track) => below.has(track.name.split('.')[0]!)),
    );
  }

  private pose(node: Object3D, name: string, moment: number): () => void {
    const clip = this.clip(node, name);
    if (!clip) throw new Error(`${nameOf(node)} has no clip "${name}"`);
    const mixer = this.mixers.get(node) ?? new AnimationMixer(node);
    this.mixers.set(node, mixer);
    mixer.stopAllAction();
    const action = mixer.clipAction(clip);
    action.play();
    mixer.setTime(Math.min(moment, 0.9999) * clip.duration);
    return () => mixer.stopAllAction();
  }

  private ownCamera(name: string, aspect: number): Camera {
    const [node, { fov, height = 10, near = 0.1, far = 1000 }] = this.components('camera').find(
      ([one]) => nameOf(one) === name,
    )!;
    const half = height / 2;
    const camera = fov
      ? new PerspectiveCamera(fov, aspect, near, far)
      : new OrthographicCamera(-half * aspect, half * aspect, half, -half, near, far);
    node.matrixWorld.decompose(camera.position, camera.quaternion, camera.scale);
    return camera;
  }
}

const nameOf = (node: Object3D): string => (node.userData as { name?: string }).name ?? node.name;
const component = <T extends ComponentData['type']>(node: Object3D, type: T) =>
  (node.userData as NodeExtras).components?.find((one) => one.type === type) as
    | Extract<ComponentData, { type: T }>
    | undefined;

function all(node: Object3D): Object3D[] {
  const found: Object3D[] = [];
  node.traverse((one) => void found.push(one));
  return found;
}

function triangles(node: Object3D): number {
  const geometry = (node as { geometry?: { index?: { count: number } } }).geometry;
  return (geometry?.index?.count ?? 0) / 3;
}

function pathOf(node: Object3D, top: Object3D): number[] {
  return node === top ? [] : [...pathOf(node.parent!, top), node.parent!.children.indexOf(node)];
}

/** Shows one node alone, even if it or something above is switched off. Hands back all that changed. */
function isolate(node: Object3D, top: Object3D): Object3D[] {
  const changed: Object3D[] = [];
  const show = (one: Object3D, visible: boolean) => {
    if (one.visible === visible || (one as { isLight?: boolean }).isLight) return;
    one.visible = visible;
    changed.push(one);
  };
  for (let at = node; at !== top; at = at.parent!) {
    show(at, true);
    for (const sibling of at.parent!.children) if (sibling !== at && !lights(sibling)) show(sibling, false);
  }
  return changed;
}

const lights = (node: Object3D): boolean => all(node).some((one) => (one as { isLight?: boolean }).isLight);

/** From where the camera looks at a thing. */
const VIEWS = { front: [0, 0.12, 1], quarter: [0.62, 0.42, 1], side: [1, 0.1, 0], above: [-0.6, 1.1, -1] } as const;

function around(node: Object3D, view: keyof typeof VIEWS, aspect: number): Camera {
  const box = new Box3().setFromObject(node, true);
  const middle = box.getCenter(new Vector3());
  const size = box.getSize(new Vector3());
  const half = Math.max(size.y, Math.hypot(size.x, size.z) / Math.max(aspect, 0.8)) * 0.62;
  const camera = new OrthographicCamera(-half * aspect, half * aspect, half, -half, 0.01, half * 20);
  // The model's own front, wherever it is turned to.
  const way = new Vector3(...VIEWS[view]).transformDirection(node.matrixWorld);
  camera.position.copy(middle).addScaledVector(way, half * 8);
  camera.lookAt(middle);
  return camera;
}

function studioLights(): Object3D[] {
  const sun = light({ type: 'light', kind: 'sun', color: '#fff0d2', intensity: 2.6 });
  for (const one of sun) one.position.set(-6, 12, 9);
  return [...sun, ...light({ type: 'light', kind: 'sky', color: '#d8ecff', ground: '#ffc9b0', intensity: 1.1 })];
}

function light({ kind, color, ground, intensity, shadow }: LightData): Object3D[] {
  if (kind === 'sky') return [new HemisphereLight(color, ground ?? color, intensity)];
  const sun = new DirectionalLight(new Color(color), intensity);
  // Light shines the way its node looks.
  sun.target.position.set(0, 0, -1);
  if (shadow) {
    sun.castShadow = true;
    sun.shadow.mapSize.setScalar(shadow.size ?? 2048);
    const reach = shadow.distance;
    Object.assign(sun.shadow.camera, { left: -reach, right: reach, top: reach, bottom: -reach, near: -100, far: 200 });
    Object.assign(sun.shadow, { radius: shadow.radius ?? 3, normalBias: 0.04, bias: -0.0004 });
    sun.add(sun.target);
  }
  return [sun];
}

const open = async (): Promise<Studio> => {
  await gpu.start(document.createElement('canvas'));
  gpu.three.shadowMap.enabled = true;
  return new Studio();
};
Object.assign(window, { studio: open() });

export type { Studio };
