import { Node } from './Node';

/** A node whose picture is named by its path. */
export class Skinned extends Node {
  /** Path of the picture; loads by itself. */
  get skin(): string {
    return this.wear().path;
  }
  set skin(path: string) {
    this.wear().show(path);
  }

  /** Borders that stay unstretched: "top,right,bottom,left". Atlases may know them already. */
  get sizeGrid(): string {
    return this.wear().grid;
  }
  set sizeGrid(grid: string) {
    this.wear().grid = grid;
  }
}
