import {
  BackSide,
  Bone,
  BufferAttribute,
  BufferGeometry,
  DataTexture,
  DirectionalLight,
  HemisphereLight,
  Mesh,
  MeshDepthMaterial,
  PerspectiveCamera,
  Scene,
  Skeleton,
  SkinnedMesh,
  WebGLRenderTarget,
} from 'three';
import { loader } from '../load/loader';
import { gpu } from '../stage/gpu';
import { makeSky } from './air';
import { Batch } from './Batch';
import { ParticleMesh } from './ParticleMesh';
import { ToyMaterial } from './ToyMaterial';

/** Still to be compiled: first what every world shows, then what many do. */
const uncompiled = [batched, () => [single(), textured(), skinned(), skinned(0.5), particles()]];
let busy = false;
/** In ms. A page whose files are there at once has better things to do. */
const PAUSE = 300;

/**
 * Makes the shaders of worlds ready while files are still on the way: the first frame would stand still for half a
 * second. Whoever has all files at once waits for nothing that may not be needed. To be called whenever 3D is loaded.
 */
export async function prepareShaders(): Promise<void> {
  if (busy || uncompiled.length === 0) return;
  busy = true;
  await gpu.started;
  do {
    const things = uncompiled.shift()!();
    await Promise.all([compile(things), compileShadows(things)]);
    if (things.some((one) => one instanceof Batch)) useOnce(things);
    await new Promise((done) => setTimeout(done, PAUSE));
  } while (uncompiled.length > 0 && loader.isBusy);
  busy = false;
}

function compile(things: Mesh[], into: WebGLRenderTarget | null = null): Promise<unknown> {
  const { scene, camera } = studio(things);
  let compiled: Promise<unknown> | undefined;
  gpu.useThree(() => {
    gpu.three.setRenderTarget(into);
    compiled = gpu.three.compileAsync(scene, camera);
    gpu.three.setRenderTarget(null);
  });
  return compiled!;
}

/** Shadows are drawn from behind, into a picture. */
const shadowPicture = new WebGLRenderTarget(1, 1);

function compileShadows(things: Mesh[]): Promise<unknown> {
  const solid = things.filter((one) => one.castShadow);
  const looks = solid.map(({ material }) => material as ToyMaterial);
  solid.forEach((one, i) => {
    one.material = new MeshDepthMaterial({ side: BackSide, map: looks[i]!.map });
  });
  const compiled = compile(solid, shadowPicture);
  solid.forEach((one, i) => {
    one.material = looks[i]!;
  });
  return compiled;
}

/** GPUs put off a good part of the work until a shader draws for the first time: here it draws nothing that could be seen. */
function useOnce(things: Mesh[]): void {
  const { scene, camera, sun } = studio(things);
  gpu.drawUnseen(() => {
    const { three } = gpu;
    three.setRenderTarget(null);
    three.setScissor(0, 0, 1, 1);
    three.setScissorTest(true);
    three.render(scene, camera);
    three.setScissorTest(false);
    sun.dispose();
  });
}

/** Lit as worlds are: the shaders depend on it. */
function studio(things: Mesh[]): { scene: Scene; camera: PerspectiveCamera; sun: DirectionalLight } {
  const sun = new DirectionalLight();
  sun.castShadow = true;
  const camera = new PerspectiveCamera();
  camera.position.z = 1;
  return { scene: new Scene().add(...things, sun, new HemisphereLight()), camera, sun };
}

function batched(): Mesh[] {
  const mesh = new Mesh(triangle(), new ToyMaterial());
  const batch = new Batch({ instances: 1, vertices: 3, indices: 3 }, mesh.material);
  batch.put(mesh, 0);
  return [makeSky(), inSight(batch)];
}

const single = (): Mesh => inSight(new Mesh(triangle(), new ToyMaterial()));

function textured(): Mesh {
  const mesh = new Mesh(triangle(), new ToyMaterial({ map: new DataTexture(new Uint8Array(4), 1, 1) }));
  mesh.geometry.setAttribute('uv', new BufferAttribute(new Float32Array(6), 2));
  return inSight(mesh);
}

/** Solid, or one that is seen through. */
function skinned(opacity = 1): Mesh {
  const mesh = new SkinnedMesh(triangle(), new ToyMaterial({ opacity, transparent: opacity < 1 }));
  mesh.geometry.setAttribute('skinIndex', new BufferAttribute(new Uint8Array(12), 4));
  mesh.geometry.setAttribute('skinWeight', new BufferAttribute(new Float32Array(12), 4));
  mesh.bind(new Skeleton([new Bone()]));
  return inSight(mesh);
}

function particles(): Mesh {
  const puff = new ParticleMesh(
    {
      type: 'particles',
      duration: 1,
      life: [1, 1],
      speed: [0, 0],
      spread: 0,
      size: [0, 0],
      colors: ['#ffffff'],
      look: 'dot',
    },
    1,
  );
  puff.geometry.instanceCount = 1;
  return puff;
}

function inSight(mesh: Mesh): Mesh {
  mesh.castShadow = mesh.receiveShadow = true;
  mesh.frustumCulled = false;
  return mesh;
}

/** With its numbers stored as models have them: that, too, makes a difference to the GPU. */
function triangle(): BufferGeometry {
  return new BufferGeometry()
    .setIndex([0, 1, 2])
    .setAttribute('position', new BufferAttribute(new Float32Array(9), 3))
    .setAttribute('normal', new BufferAttribute(new Int8Array(9), 3, true))
    .setAttribute('color', new BufferAttribute(new Uint16Array(9), 3, true))
    .setAttribute('_fx', new BufferAttribute(new Uint8Array(6), 2, true));
}
