import {
  BackSide,
  Bone,
  BufferAttribute,
  BufferGeometry,
  DataTexture,
  DirectionalLight,
  HemisphereLight,
  type Material,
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

/**
 * Compiles the shaders of worlds while files are still on the way: the first frame would stand still for half a
 * second. Whoever has all files at once waits for nothing that may not be needed. To be called whenever 3D is loaded.
 */
export async function prepareShaders(): Promise<void> {
  if (busy || !gpu.three) return;
  busy = true;
  do {
    const things = uncompiled.shift()?.() ?? [];
    await compiled(things);
    const solid = things.filter((one) => one.castShadow);
    for (const one of solid) one.material = shadeOf(one);
    await compiled(solid, shadowPicture);
  } while (uncompiled.length > 0 && loader.isBusy);
  busy = false;
}

/** Shadows are drawn from behind, into a picture. */
const shadeOf = ({ material }: Mesh): Material =>
  new MeshDepthMaterial({ side: BackSide, map: (material as ToyMaterial).map });
const shadowPicture = new WebGLRenderTarget(1, 1);

function compiled(things: Mesh[], into: WebGLRenderTarget | null = null): Promise<unknown> {
  if (things.length === 0) return Promise.resolve();
  const sun = new DirectionalLight();
  sun.castShadow = true;
  const scene = new Scene().add(...things, sun, new HemisphereLight());
  return new Promise((ready) => {
    gpu.useThree(() => {
      gpu.three.setRenderTarget(into);
      void gpu.three.compileAsync(scene, new PerspectiveCamera()).then(ready);
      gpu.three.setRenderTarget(null);
    });
  });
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

function triangle(): BufferGeometry {
  const geometry = new BufferGeometry().setIndex([0, 1, 2]);
  for (const [name, size] of Object.entries({ position: 3, normal: 3, color: 3, _fx: 2 }))
    geometry.setAttribute(name, new BufferAttribute(new Float32Array(3 * size), size));
  return geometry;
}
