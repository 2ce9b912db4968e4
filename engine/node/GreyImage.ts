import { loader } from '../load/loader';
import { type Picture, pictureFrom } from '../load/pictures';
import { Node } from './Node';

/** Shows a picture without its colours, in the size that the node is given. It draws a copy of its own, so it is not meant for long lists. */
export class GreyImage extends Node {
  #copy: Picture | undefined;

  constructor(skin: string) {
    super();
    void loader.load<Picture>(skin).then((picture) => {
      if (!picture || this.destroyed) return;
      this.#copy = greyCopy(picture);
      this.setPicture(this.#copy);
    });
  }

  override onDestroy(): void {
    this.#copy?.destroy(true);
  }
}

function greyCopy({ source, frame, trim, orig }: Picture): Picture {
  const pixels = (units = 0): number => Math.round(units * source.resolution);
  const [width, height] = [pixels(frame.width), pixels(frame.height)];
  const canvas = document.createElement('canvas');
  Object.assign(canvas, { width: pixels(orig.width), height: pixels(orig.height) });
  const context = canvas.getContext('2d')!;
  context.drawImage(
    source.resource,
    pixels(frame.x),
    pixels(frame.y),
    width,
    height,
    pixels(trim?.x),
    pixels(trim?.y),
    width,
    height,
  );
  // Safari's canvas has no `filter`.
  const image = context.getImageData(0, 0, canvas.width, canvas.height);
  const { data } = image;
  for (let i = 0; i < data.length; i += 4)
    data.fill(0.299 * data[i] + 0.587 * data[i + 1] + 0.114 * data[i + 2], i, i + 3);
  context.putImageData(image, 0, 0);
  return pictureFrom(canvas);
}
