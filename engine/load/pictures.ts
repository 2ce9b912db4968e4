import { ImageSource, Rectangle, Texture } from 'pixi.js';
import { addFileKind } from './kinds';
import { loader } from './loader';
import type { AtlasFile, AtlasPicture } from './schema';

/** A picture ready to be shown. Games pass it on and never look inside. */
export type Picture = Texture;

/** Freed pictures leave the GPU. Whoever still shows one keeps it, and it goes back there by itself. */
addFileKind<Texture>('picture', ['png', 'jpg', 'jpeg', 'webp'], {
  open: async (response) => new Texture({ source: await readSheet(response, 1) }),
  free: (texture) => texture.source.unload(),
});

addFileKind<Map<string, Texture>>('atlas', ['atlas'], {
  async open(response, path) {
    const file = (await response.json()) as AtlasFile;
    const source = await loadSheet(path, file.image, file.scale);
    return new Map(Object.entries(file.pictures).map(([name, place]) => [name, cut(source, place)]));
  },
  free(pictures) {
    const [first] = pictures.values();
    first?.source.unload();
  },
});

/** The picture that lies beside an atlas or font file. */
export async function loadSheet(path: string, image: string, scale: number): Promise<ImageSource> {
  return readSheet(await loader.read(path.replace(/[^/]*$/, image)), scale);
}

async function readSheet(response: Response, scale: number): Promise<ImageSource> {
  const resource = await createImageBitmap(await response.blob());
  return new ImageSource({ resource, resolution: scale, alphaMode: 'premultiply-alpha-on-upload' });
}

function cut(source: ImageSource, { frame, full, offset, borders }: AtlasPicture): Texture {
  const scale = source.resolution;
  const [x, y, width, height] = frame.map((n) => n / scale) as AtlasPicture['frame'];
  const [fullWidth, fullHeight] = full ?? [frame[2], frame[3]];
  const [top, right, bottom, left] = borders ?? [0, 0, 0, 0];
  return new Texture({
    source,
    frame: new Rectangle(x, y, width, height),
    orig: new Rectangle(0, 0, fullWidth / scale, fullHeight / scale),
    ...(offset && { trim: new Rectangle(offset[0] / scale, offset[1] / scale, width, height) }),
    ...(borders && { defaultBorders: { top, right, bottom, left } }),
  });
}

/** A picture from a canvas or pixels that the game drew itself. */
export function pictureFrom(canvas: HTMLCanvasElement | ImageBitmap): Picture {
  return new Texture({ source: new ImageSource({ resource: canvas as HTMLCanvasElement }) });
}
