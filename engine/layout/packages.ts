import { type LoadOptions, loader } from '../load/loader';
import { layoutPath, loadLayout } from './files';
import type { PackageFile } from './schema';

interface PackageOptions extends Pick<LoadOptions, 'onProgress' | 'tries'> {
  /** Names of the layouts whose pictures are needed now. The next call without them brings the others'. */
  first?: readonly string[];
}

/**
 * Fetches a folder of layouts in one file, with all that they show. From then on they are there by their own paths:
 * "ui/Main" brings "ui/Main/Shop". false = the package could not be loaded.
 */
export async function loadPackage(
  path: string,
  { onProgress, tries = 3, first }: PackageOptions = {},
): Promise<boolean> {
  const file = await loader.load<PackageFile>(`${path}.json`, { tries });
  if (!file) return false;
  for (const [name, layout] of Object.entries(file.layouts))
    loader.preload(layoutPath(`${path}/${name}`), layout);
  // Labels are built with their fonts.
  await loader.load(file.fonts ?? [], { tries });
  const names = first ?? Object.keys(file.layouts);
  let done = 0;
  await Promise.all(
    names.map(async (name) => {
      await loadLayout(`${path}/${name}`, { tries });
      onProgress?.(++done / names.length);
    }),
  );
  return true;
}
