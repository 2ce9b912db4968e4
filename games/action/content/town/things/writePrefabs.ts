import type { Output } from '#content/make';
import { gltf } from '#content/model';
import { prefab } from './prefab';

/** One file for each thing, in one of the game's prefab folders. */
export async function writePrefabs(out: Output, folder: string, names: string[]): Promise<void> {
  for (const name of names) await out.write(`${folder}/Conventional/${name}.lh`, await gltf([prefab(name)]));
}
