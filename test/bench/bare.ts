import 'pixi.js/unsafe-eval';
import { Container, WebGLRenderer as PixiRenderer, Sprite, Texture } from 'pixi.js';
import {
  type BufferGeometry,
  DirectionalLight,
  HemisphereLight,
  Mesh,
  MeshStandardMaterial,
  PerspectiveCamera,
  Scene,
  WebGLRenderer as ThreeRenderer,
} from 'three';
import {
  ActiveEvents,
  CoefficientCombineRule,
  ColliderDesc,
  EventQueue,
  loadRapier,
  type RigidBody,
  RigidBodyDesc,
  World,
} from '#engine/physics/rapier';
import {
  BODIES,
  dot,
  drain,
  flight,
  HOP,
  hops,
  MESHES,
  PICTURES,
  place,
  SIZE,
  TRAY,
  type Version,
} from './scene';

/** The same written straight on three, pixi and Rapier. */
export async function bareVersion(
  parent: HTMLElement,
  shape: BufferGeometry | Promise<BufferGeometry>,
): Promise<Version> {
  const files = Promise.all([shape, loadRapier()]);
  const canvas = document.createElement('canvas');
  parent.append(canvas);
  const { clientWidth, clientHeight } = parent;
  const three = new ThreeRenderer({ canvas, antialias: true, stencil: true });
  three.setSize(clientWidth, clientHeight, false);
  three.autoClear = false;
  three.shadowMap.enabled = true;
  const pixi = new PixiRenderer();
  await pixi.init({
    canvas,
    context: three.getContext() as WebGL2RenderingContext,
    width: SIZE.width,
    height: SIZE.height,
    resolution: clientWidth / SIZE.width,
    clearBeforeRender: false,
    skipExtensionImports: true,
  });

  const [geometry] = await files;
  const physics = new World({ x: 0, y: -10, z: 0 });
  physics.timestep = 1 / 120;
  const events = new EventQueue(true);
  const scene = new Scene();
  const camera = new PerspectiveCamera(50, clientWidth / clientHeight, 0.1, 100);
  camera.position.set(0, 18, 30);
  camera.lookAt(0, 0, 0);
  const sun = new DirectionalLight('#ffffff', 2);
  sun.position.set(4, 10, 6);
  sun.castShadow = true;
  sun.shadow.mapSize.set(2048, 2048);
  scene.add(sun, new HemisphereLight('#ffffff', '#888888', 1));

  const material = new MeshStandardMaterial({ vertexColors: geometry.hasAttribute('color') });
  const wall = (x: number, y: number, z: number, width: number, height: number, depth: number): void => {
    const shape = ColliderDesc.cuboid(width / 2, height / 2, depth / 2).setTranslation(x, y, z);
    physics.createCollider(shape.setFrictionCombineRule(CoefficientCombineRule.Multiply));
  };
  wall(0, -0.5, 0, TRAY * 2, 1, TRAY * 2);
  for (const side of [-1, 1]) {
    wall(side * TRAY, 10, 0, 1, 22, TRAY * 2);
    wall(0, 10, side * TRAY, TRAY * 2, 22, 1);
  }

  let touches = 0;
  const told = new Map<number, () => void>();
  const bodies: RigidBody[] = [];
  const meshes: Mesh[] = [];
  for (let i = 0; i < BODIES; i++) {
    const body = physics.createRigidBody(RigidBodyDesc.dynamic().setTranslation(...place(i)));
    const shape = ColliderDesc.cuboid(0.35, 0.35, 0.35)
      .setMass(1)
      .setFrictionCombineRule(CoefficientCombineRule.Multiply)
      .setActiveEvents(ActiveEvents.COLLISION_EVENTS);
    told.set(physics.createCollider(shape, body).handle, () => touches++);
    bodies.push(body);
    if (i >= MESHES) continue;
    const mesh = new Mesh(geometry, material);
    mesh.castShadow = mesh.receiveShadow = true;
    scene.add(mesh);
    meshes.push(mesh);
  }

  const stage = new Container();
  const texture = Texture.from(dot());
  const sprites = Array.from({ length: PICTURES }, () => stage.addChild(new Sprite(texture)));

  let frame = 0;
  return {
    frame: () => {
      frame++;
      sprites.forEach((sprite, i) => {
        const { x, y, turn } = flight(i, frame);
        sprite.position.set(x, y);
        sprite.angle = turn;
      });
      bodies.forEach((body, i) => {
        if (hops(i, frame)) body.applyImpulse(HOP, true);
      });
      for (let step = 0; step < 2; step++) {
        physics.step(events);
        events.drainCollisionEvents((a, b, started) => {
          if (!started) return;
          told.get(a)?.();
          told.get(b)?.();
        });
      }
      meshes.forEach((mesh, i) => {
        mesh.position.copy(bodies[i].translation());
        mesh.quaternion.copy(bodies[i].rotation());
      });
      three.resetState();
      three.clear();
      three.render(scene, camera);
      pixi.resetState();
      pixi.render({ container: stage });
    },
    settle: () => drain(canvas),
    touches: () => touches,
  };
}
