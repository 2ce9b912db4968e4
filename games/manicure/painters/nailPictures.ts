import { FOR_SURE, loader, loadTexture, type Texture } from '#engine';

const loaded = new Set<string>();

/** A picture of nails, stencils or polish: work waits until it comes. It stays at hand until the level ends. */
export function nailPicture(path: string): Promise<Texture | null> {
  loaded.add(path);
  return loadTexture(path, FOR_SURE);
}

/** The nails that showed them are gone. */
export function freeNailPictures(): void {
  for (const path of loaded) loader.free(path);
  loaded.clear();
}
