import { SRGBColorSpace, Texture } from 'three';
import { addFileKind } from '../../load/kinds';
import { type LoadOptions, loader } from '../../load/loader';

/** An image file as a texture for models. */
addFileKind<Texture>('texture', [], {
  open: async (response) => {
    const texture = new Texture(await decode(await response.blob()));
    texture.flipY = false; // as glTF counts
    texture.colorSpace = SRGBColorSpace;
    texture.anisotropy = 4;
    texture.needsUpdate = true;
    return texture;
  },
  free: (texture) => texture.dispose(),
});

/** Through an element: WebKit's `createImageBitmap` turns transparent pixels black, which filtering smears into the edges. */
async function decode(file: Blob): Promise<HTMLImageElement> {
  const image = document.createElement('img');
  image.src = URL.createObjectURL(file);
  try {
    await image.decode();
  } finally {
    URL.revokeObjectURL(image.src);
  }
  return image;
}

/** For `material.map`. Null when it cannot be had; the log then tells why. */
export function loadTexture(path: string, options?: LoadOptions): Promise<Texture | null> {
  return loader.load<Texture>(path, { ...options, type: 'texture' });
}

/** A copy of its pixels: red, green, blue, alpha, row after row from the top. */
export function pixelsOf(texture: Texture): Uint8Array<ArrayBuffer> {
  const image = texture.image as HTMLImageElement;
  const { width, height } = image;
  const canvas = Object.assign(document.createElement('canvas'), { width, height });
  const context = canvas.getContext('2d', { willReadFrequently: true })!;
  context.drawImage(image, 0, 0);
  return new Uint8Array(context.getImageData(0, 0, width, height).data.buffer);
}
