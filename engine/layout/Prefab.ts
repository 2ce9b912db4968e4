import type { LoadOptions } from '../load/loader';
import type { Node } from '../node/Node';
import { buildLayout } from './build';
import { loadLayout } from './files';
import type { LayoutFile } from './schema';

/** A loaded widget, of which any number can be made. */
export class Prefab {
  constructor(private readonly file: LayoutFile) {}

  /** Set what its scripts need before you add it: they wake when it gets onto the stage. */
  create(): Node {
    return buildLayout(this.file);
  }
}

/** null = it could not be loaded. */
export async function loadPrefab(path: string, options?: LoadOptions): Promise<Prefab | null> {
  const file = await loadLayout(path, options);
  return file && new Prefab(file);
}
