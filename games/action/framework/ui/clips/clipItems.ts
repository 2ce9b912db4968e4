import { loader, type Picture } from '#engine';

/**
 * A clip package is one sheet of pictures with its list, which lie side by side. Pictures that share a folder of the list are
 * the frames of one clip, in the list's order.
 */
const listOf = (packageName: string): string => `res/ani/${packageName}.fui`;

/** False when the package could not be loaded. */
export const loadClips = async (packageName: string): Promise<boolean> =>
  (await loader.load(listOf(packageName), { type: 'atlas', tries: 3 })) !== null;

export const hasClips = (packageName: string): boolean => loader.get(listOf(packageName)) !== null;

export const freeClips = (packageName: string): void => loader.free(listOf(packageName));

/** Nothing for an item that isn't there. */
export function framesOf(packageName: string, item: string): Picture[] {
  const pictures = loader.get<Map<string, Picture>>(listOf(packageName)) ?? [];
  return [...pictures].flatMap(([path, picture]) => (itemOf(path) === item ? [picture] : []));
}

/** Its folder, or its own name without the ending. */
const itemOf = (path: string): string => path.replace(/(\/[^/]*|\.\w+)$/, '');
