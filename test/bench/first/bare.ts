import type { Mesh } from 'three';
import { gunzipSync } from 'three/examples/jsm/libs/fflate.module.js';
import { MeshoptDecoder } from 'three/examples/jsm/libs/meshopt_decoder.module.js';
import { GLTFLoader } from 'three/examples/jsm/loaders/GLTFLoader.js';
import { bareVersion } from '../bare';
import { BOXES } from '../scene';
import { showFirst } from './showFirst';

/** The same file as the engine's, read the shortest way. */
async function boxShape() {
  const file = new Uint8Array(await (await fetch(BOXES)).arrayBuffer());
  const loader = new GLTFLoader().setMeshoptDecoder(MeshoptDecoder);
  const { scene } = await loader.parseAsync(gunzipSync(file).slice().buffer, '');
  return (scene.getObjectByName('Seen') as Mesh).geometry;
}

void showFirst((parent) => bareVersion(parent, boxShape()));
