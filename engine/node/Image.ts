import { PictureView } from './PictureView';
import { Skinned } from './Skinned';

/** A picture. Without a size of its own it is as large as the picture. Emits 'loaded' when a new one is shown. */
export class Image extends Skinned {
  constructor(skin = '') {
    const view = new PictureView();
    super(view);
    this.wear(view);
    if (skin) this.skin = skin;
  }
}
