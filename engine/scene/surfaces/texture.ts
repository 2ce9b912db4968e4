import { SRGBColorSpace, Texture } from 'three';
import { addFileKind } from '../../load/kinds';
import { type LoadOptions, loader } from '../../load/loader';

/** A picture that models can wear; its colours under clear pixels are kept. */
addFileKind<Texture>('texture', [], {
  open: async (response) => {
    const image = await createImageBitmap(await response.blob(), {
      premultiplyAlpha: 'none',
      colorSpaceConversion: 'none',
    });
    const texture = new Texture(image);
    texture.flipY = false; // as glTF counts
    texture.colorSpace = SRGBColorSpace;
    texture.anisotropy = 4;
    texture.needsUpdate = true;
    return texture;
  },
  free: (texture) => texture.dispose(),
});

/** For `material.map`. Null when it cannot be had; the log then tells why. */
export function loadTexture(path: string, options?: LoadOptions): Promise<Texture | null> {
  return loader.load<Texture>(path, { ...options, type: 'texture' });
}

/** A copy of its pixels: red, green, blue, alpha, row after row from the top. */
export function pixelsOf(texture: Texture): Uint8Array<ArrayBuffer> {
  const image = texture.image as ImageBitmap;
  const canvas = new OffscreenCanvas(image.width, image.height).getContext('2d', {
    willReadFrequently: true,
  })!;
  canvas.drawImage(image, 0, 0);
  return new Uint8Array(canvas.getImageData(0, 0, image.width, image.height).data.buffer);
}
