import { loadPrefab, type Node } from '#engine';

/** A new node tree from one of the SDK's prefabs; null when its file is missing, of which the engine tells. */
export async function createFromPrefab(path: string): Promise<Node | null> {
  const prefab = await loadPrefab(path);
  return prefab?.create() ?? null;
}
