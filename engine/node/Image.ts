import { Node } from './Node';
import { PictureView } from './PictureView';

/** A node that is a picture. Any node can wear one (`skin`); this kind is the lightest, for when there are many. */
export class Image extends Node {
  constructor(skin = '') {
    const view = new PictureView();
    super(view);
    this.picture = this.wear(view);
    if (skin) this.skin = skin;
  }
}
