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
import { loader } from '../../load/loader';
import { gpu } from '../../stage/gpu';
import { ParticleMesh } from '../effects/ParticleMesh';
import { makeSky } from '../surfaces/air';
import { ToyMaterial } from '../surfaces/ToyMaterial';
import { Batch } from './Batch';

/** Still to be made ready, the most common first. */
const unready = [
  batched,
  makeSky,
  textured,
  skinned,
  particles,
  single,
  () => skinned(new ToyMaterial({ opacity: 0.5, transparent: true })),
  () => batched(fading()),
  () => skinned(fading()),
];
/** Between two shaders, so that the page can go on with its files. */
const PAUSE_MS = 100;
let busy = false;

/**
 * Makes the shaders of worlds ready while files are still on the way: the first frame would stand still for half a
 * second. Whoever has all files at once waits for nothing that may not be needed, unless he wants `all`. To be called
 * whenever 3D is loaded.
 */
export async function prepareShaders(all = false): Promise<void> {
  if (busy) return;
  busy = true;
  await gpu.started;
  for (let thing = unready.shift(); thing; thing = all || loader.isBusy ? unready.shift() : undefined) {
    await makeReady(thing());
    await new Promise((done) => setTimeout(done, PAUSE_MS));
  }
  busy = false;
}

async function makeReady(thing: Mesh): Promise<void> {
  // Lit as worlds are: the shaders depend on it.
  const sun = new DirectionalLight();
  sun.castShadow = true;
  const scene = new Scene().add(thing, sun, new HemisphereLight());
  const camera = new PerspectiveCamera();
  camera.position.z = 1;
  const { three } = gpu;
  const compiled: Promise<unknown>[] = [];
  gpu.useThree(() => {
    compiled.push(three.compileAsync(scene, camera));
    if (thing.castShadow) compiled.push(compileShadow(thing, scene, camera));
  });
  await Promise.all(compiled);
  // GPUs put off half of the work until a shader is drawn with. There is nothing to see: its triangle has no size.
  gpu.drawUnseen(() => {
    three.setRenderTarget(null);
    three.setScissor(0, 0, 1, 1);
    three.setScissorTest(true);
    three.render(scene, camera);
    three.setScissorTest(false);
  });
  sun.dispose();
  thing.geometry.dispose();
}

/** Shadows are drawn from behind, into a picture. */
function compileShadow(thing: Mesh, scene: Scene, camera: PerspectiveCamera): Promise<unknown> {
  const { three } = gpu;
  const look = thing.material as ToyMaterial;
  thing.material = new MeshDepthMaterial({ side: BackSide, map: look.map });
  three.setRenderTarget(shadowPicture);
  const compiled = three.compileAsync(scene, camera);
  three.setRenderTarget(null);
  thing.material = look;
  return compiled;
}
const shadowPicture = new WebGLRenderTarget(1, 1);

const fading = (): ToyMaterial => Object.assign(new ToyMaterial(), { fadesNear: true });

function batched(material = new ToyMaterial()): Mesh {
  const mesh = new Mesh(triangle(), material);
  const batch = new Batch({ instances: 1, vertices: 3, indices: 3 }, mesh.material);
  batch.put(mesh, 0);
  return inSight(batch);
}

function single(): Mesh {
  return inSight(new Mesh(triangle(), new ToyMaterial()));
}

function textured(): Mesh {
  const mesh = new Mesh(triangle(), new ToyMaterial({ map: new DataTexture(new Uint8Array(4), 1, 1) }));
  mesh.geometry.setAttribute('uv', new BufferAttribute(new Float32Array(6), 2));
  return inSight(mesh);
}

function skinned(material = new ToyMaterial()): Mesh {
  const mesh = new SkinnedMesh(triangle(), material);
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
