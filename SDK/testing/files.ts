import { sdkPictures } from '../content/pictures';
import makePrefabs from '../content/prefabs.make';

/** The SDK's files as a game's folder holds them, by path. An image is only its size, as JSON. */
export const files: Record<string, string> = {};

await makePrefabs({
  async write(path, content) {
    files[path] = String(content);
  },
});
for (const [path, { width, height }] of Object.entries(sdkPictures))
  files[path] = JSON.stringify({ width, height });
