import { loader } from '../load/loader';
import { layoutPath, loadLayout } from './files';
import type { PackageFile } from './schema';

/**
 * Fetches a folder of layouts in one file, with all that they show. From then on they are there by their own paths:
 * "ui/Main" brings "ui/Main/Shop". false = the package could not be loaded.
 */
export async function loadPackage(path: string, onProgress?: (fraction: number) => void): Promise<boolean> {
  const file = await loader.load<PackageFile>(`${path}.json`, { tries: 3 });
  if (!file) return false;
  const layouts = Object.entries(file.layouts);
  for (const [name, layout] of layouts) loader.preload(layoutPath(`${path}/${name}`), layout);
  // Labels are built with their fonts.
  await loader.load(file.fonts ?? []);
  let done = 0;
  await Promise.all(
    layouts.map(async ([name]) => {
      await loadLayout(`${path}/${name}`);
      onProgress?.(++done / layouts.length);
    }),
  );
  return true;
}
