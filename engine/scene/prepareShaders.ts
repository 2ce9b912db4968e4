import {
  Bone,
  BufferAttribute,
  BufferGeometry,
  DataTexture,
  DirectionalLight,
  HemisphereLight,
  Mesh,
  PerspectiveCamera,
  Scene,
  Skeleton,
  SkinnedMesh,
} from 'three';
import { gpu } from '../stage/gpu';
import { makeSky } from './air';
import { Batch } from './Batch';
import { ParticleMesh } from './ParticleMesh';
import { ToyMaterial } from './ToyMaterial';

let sample: Scene | null = null;

/**
 * Translates what all worlds are drawn with, while their files are still on the way: the first picture would stand still
 * for half a second. To be called as soon as it is clear that there will be 3D; only the first call does anything.
 */
export function prepareShaders(): void {
  if (sample || !gpu.three) return;
  const scene = makeSample();
  sample = scene; // shaders live as long as somebody uses them
  const camera = new PerspectiveCamera();
  gpu.useThree(() => {
    void gpu.three.compileAsync(scene, camera).then(() => {
      // Those of the shadows come only with a picture. One pixel of it is enough, and the stage is drawn over that.
      const end = gpu.beforeDraw(() => {
        end();
        gpu.three.setRenderTarget(null);
        gpu.three.setScissor(0, 0, 1, 1);
        gpu.three.setScissorTest(true);
        gpu.three.render(scene, camera);
        gpu.three.setScissorTest(false);
      });
    });
  });
}

/** One of each: things drawn together and alone, with a picture, with bones; particles, the sky; a sun that throws shadows. */
function makeSample(): Scene {
  const still = new Mesh(triangle(), new ToyMaterial());
  const batch = new Batch({ instances: 1, vertices: 3, indices: 3 }, still.material);
  batch.put(still, 0);

  const figure = new SkinnedMesh(triangle(), new ToyMaterial());
  figure.geometry.setAttribute('skinIndex', new BufferAttribute(new Uint8Array(12), 4));
  figure.geometry.setAttribute('skinWeight', new BufferAttribute(new Float32Array(12), 4));
  figure.bind(new Skeleton([new Bone()]));

  const pictured = new Mesh(triangle(), new ToyMaterial({ map: new DataTexture(new Uint8Array(4), 1, 1) }));
  pictured.geometry.setAttribute('uv', new BufferAttribute(new Float32Array(6), 2));

  const scene = new Scene();
  for (const mesh of [batch, still, pictured, figure]) {
    mesh.castShadow = mesh.receiveShadow = true;
    mesh.frustumCulled = false;
  }
  const sun = new DirectionalLight();
  sun.castShadow = true;
  sun.shadow.mapSize.set(1, 1);
  const particle = new ParticleMesh(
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
  particle.geometry.instanceCount = 1;
  return scene.add(makeSky(), batch, still, pictured, figure, particle, sun, new HemisphereLight());
}

function triangle(): BufferGeometry {
  const geometry = new BufferGeometry().setIndex([0, 1, 2]);
  for (const [name, size] of Object.entries({ position: 3, normal: 3, color: 3, _fx: 2 }))
    geometry.setAttribute(name, new BufferAttribute(new Float32Array(3 * size), size));
  return geometry;
}
