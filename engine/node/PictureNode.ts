import { Node } from './Node';

/** A node whose picture is named by its path. */
export class PictureNode extends Node {
  /** Path of the picture; loads by itself. */
  get skin(): string {
    return this.useNodePicture().path;
  }
  set skin(path: string) {
    this.useNodePicture().show(path);
  }

  /** Borders that stay unstretched: "top,right,bottom,left". Atlases may know them already. */
  get sizeGrid(): string {
    return this.useNodePicture().grid;
  }
  set sizeGrid(grid: string) {
    this.useNodePicture().grid = grid;
  }
}
