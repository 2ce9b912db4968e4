import { FOR_SURE, loader, loadTexture, type Node3, type Texture, ToyMaterial } from '#engine';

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

/** Gives one nail a picture of its own, under clear varnish. */
export function dressNail(nail: Node3 | null, picture: Texture): void {
  if (!nail || nail.destroyed) return;
  const look = new ToyMaterial({ map: picture });
  look.coat = 1;
  nail.material = look;
}
