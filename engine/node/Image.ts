import { PictureNode } from './PictureNode';
import { PictureView } from './PictureView';

/** A picture. Without a size of its own it is as large as the picture. Emits 'loaded' when a new one is shown. */
export class Image extends PictureNode {
  constructor(skin = '') {
    const view = new PictureView();
    super(view);
    this.useNodePicture(view);
    if (skin) this.skin = skin;
  }
}
