import { Box3, type Object3D, OrthographicCamera, PerspectiveCamera, Scene, Vector3 } from 'three';
import { Animator, Light } from '#engine';
import type { Lens } from '#engine/scene/Camera';
import { studioLights } from '#engine/scene/drawing/studioLights';
import { Node3 } from '#engine/scene/Node3';
import { readModel } from '#engine/scene/readModel';
import type { SkyData } from '#engine/scene/schema';
import { makeSky, setAir } from '#engine/scene/surfaces/air';
import { gpu } from '#engine/stage/gpu';
import type { Shot, Subject } from './shots';

/** Behind things that are shown alone. */
const BACKDROP: SkyData = {
  colors: ['#f7c9b8', '#fbd9c4', '#fde8d2', '#d9ecf2'],
  stops: [0, 0.35, 0.6, 1],
  flat: true,
};
const ALONE = studioLights();

/** From where the camera looks at a thing, as the thing sees it. */
const VIEWS = {
  front: [0, 0.12, 1],
  quarter: [0.62, 0.42, 1],
  side: [1, 0.1, 0],
} as const;

/**
 * Where the contact sheets are taken: opens a model file and photographs what is in it, read, coloured and lit by the
 * engine itself. Nothing lives here: no scripts, no physics.
 */
class Studio {
  private top = new Node3();
  private sky: SkyData | null = null;
  private readonly scene = new Scene();
  /** As things stand before any clip moves them, so that a strip shows how they move. */
  private readonly sizes = new Map<Node3, Box3>();

  async open(file: ArrayBuffer): Promise<Subject[]> {
    const { nodes, sky } = await readModel(file);
    this.top = new Node3();
    for (const node of nodes) this.top.add(node);
    this.sky = sky;
    this.sizes.clear();
    this.scene.clear();
    this.scene.add(makeSky(), this.top.object);
    this.scene.updateMatrixWorld();
    return this.subjects();
  }

  /** One thing alone, at a moment of its clip. As PNG, in a data address. */
  shoot({ path, view, clip, moment = 0, width, height }: Shot): string {
    const node = path.reduce<Node3>((at, place) => at.child(place)!, this.top);
    const showAll = isolate(node, this.top);
    if (!this.sizes.has(node)) this.sizes.set(node, new Box3().setFromObject(node.object, true));
    if (clip) {
      node.get(Animator)!.play(clip, { fade: 0, from: moment });
      node.get(Animator)!.advance(0);
    }
    this.scene.updateMatrixWorld();
    this.light([]);
    const picture = this.take(
      around(node, this.sizes.get(node)!, view, width / height),
      BACKDROP,
      width,
      height,
    );
    showAll();
    return picture;
  }

  /** The place as a whole, seen on a flight over it. */
  fly(stops: number, width: number, height: number): string[] {
    const lights = [...this.top.all()].flatMap((node) => node.get(Light) ?? []);
    return flight(this.top, stops, width / height).map((lens) => {
      this.light(lights, lens);
      return this.take(lens, this.sky ?? BACKDROP, width, height);
    });
  }

  private take(lens: Lens, sky: SkyData, width: number, height: number): string {
    const { three } = gpu;
    three.setSize(width, height, false);
    setAir(sky, new Vector3(0, 1 / height, 0));
    three.clear();
    three.render(this.scene, lens);
    return gpu.canvas.toDataURL('image/png');
  }

  /** Everything worth a picture: what has clips, and what stands at the top of the file without holding such things. */
  private subjects(): Subject[] {
    const holds = (node: Node3) => [...node.all()].some((one) => one !== node && one.get(Animator));
    const found = [...this.top.all()]
      .filter((node) => node.get(Animator) || (node.parent === this.top && !holds(node)))
      .filter((node) => !new Box3().setFromObject(node.object).isEmpty())
      .map((node) => ({
        name: node.name,
        path: pathOf(node, this.top),
        triangles: trianglesOf(node),
        clips: node.get(Animator)?.clips ?? [],
      }));
    // A row of twenty coins is seen when one of them is.
    const kinds = new Map(found.map((one) => [JSON.stringify([one.name, one.triangles, one.clips]), one]));
    return [...kinds.values()];
  }

  /** The place's own lights, or those of the studio. */
  private light(own: Light[], lens?: Lens): void {
    for (const node of this.top.all()) node.get(Light)?.onDisable();
    for (const light of own) light.shine(this.scene, lens!);
    if (own.length) for (const light of ALONE) light.removeFromParent();
    else this.scene.add(...ALONE);
  }
}

const pathOf = (node: Node3, top: Node3): number[] =>
  node === top ? [] : [...pathOf(node.parent!, top), node.parent!.children.indexOf(node)];

const trianglesOf = (node: Node3): number =>
  [...node.all()]
    .flatMap((one) => one.meshes)
    .reduce((sum, { geometry }) => sum + geometry.index!.count / 3, 0);

/** Shows one node alone, even if it or something above is switched off. Returns the way back. */
function isolate(node: Node3, top: Node3): () => void {
  const before = new Map<Object3D, boolean>();
  const show = ({ object }: Node3, visible: boolean) => {
    before.set(object, object.visible);
    object.visible = visible;
  };
  for (let at = node; at !== top; at = at.parent!) {
    for (const sibling of at.parent!.children) show(sibling, sibling === at);
  }
  return () => {
    for (const [object, visible] of before) object.visible = visible;
  };
}

function around({ object }: Node3, box: Box3, view: keyof typeof VIEWS, aspect: number): Lens {
  const middle = box.getCenter(new Vector3());
  const size = box.getSize(new Vector3());
  const half = Math.max(size.y, Math.hypot(size.x, size.z) / Math.max(aspect, 0.8)) * 0.62;
  const lens = new OrthographicCamera(-half * aspect, half * aspect, half, -half, 0.01, half * 20);
  const way = new Vector3(...VIEWS[view]).transformDirection(object.matrixWorld);
  lens.position.copy(middle).addScaledVector(way, half * 8);
  lens.lookAt(middle);
  lens.updateMatrixWorld();
  return lens;
}

/** Cameras behind and above what there is, from one end of a place to the other; none for a handful of templates. */
function flight(top: Node3, stops: number, aspect: number): Lens[] {
  const places = [...top.all()].filter((node) => node.meshes.length).map((node) => node.worldPosition);
  const { min, max } = new Box3().setFromPoints(places);
  const axis = max.x - min.x > max.z - min.z ? 'x' : 'z';
  if (max[axis] - min[axis] < 40) return [];
  const step = (max[axis] - min[axis]) / stops;
  const ahead = new Vector3().setComponent(axis === 'x' ? 0 : 2, 1);
  return Array.from({ length: stops }, (_, i) => {
    const from = min[axis] + i * step;
    const near = places.filter((place) => place[axis] >= from && place[axis] <= from + step);
    const middle = near.reduce((sum, place) => sum.add(place), new Vector3()).divideScalar(near.length || 1);
    const lens = new PerspectiveCamera(50, aspect, 0.3, 300);
    lens.position
      .copy(middle)
      .addScaledVector(ahead, -14)
      .add(new Vector3(0, 12, 0));
    lens.lookAt(middle.addScaledVector(ahead, 6));
    lens.updateMatrixWorld();
    return lens;
  });
}

const open = async (): Promise<Studio> => {
  gpu.canvas = document.createElement('canvas');
  await gpu.start();
  gpu.three.shadowMap.enabled = true;
  return new Studio();
};
Object.assign(window, { studio: open() });

export type { Studio };
