import { Texture } from 'pixi.js';
import { loader } from '../load/loader';
import type { Picture } from '../load/pictures';
import type { Borders, PictureView } from './PictureView';

/** Keeps the picture of a node: fetches it by path, and fits it to the node's size. */
export class NodePicture {
  path = '';
  private texture: Picture | null = null;
  private borders: Borders | undefined;
  private gridText = '';
  /** The file of `path` did not come: showing the same path again asks for it again. */
  private isLost = false;

  constructor(
    readonly view: PictureView,
    /** The picture arrived or changed, and with it the natural size. */
    private readonly onChange: () => void,
  ) {}

  get width(): number {
    return this.texture?.orig.width ?? 0;
  }

  get height(): number {
    return this.texture?.orig.height ?? 0;
  }

  show(picture: string | Picture | null): void {
    if (typeof picture !== 'string') {
      this.path = '';
      this.setTexture(picture);
      return;
    }
    if (picture === this.path && !this.isLost) return;
    this.path = picture;
    this.isLost = false;
    const ready = picture ? loader.get<Picture>(picture) : null;
    if (ready || !picture) {
      this.setTexture(ready);
      return;
    }
    // Until it is here the old one stays: an empty frame would flicker.
    void loader.load<Picture>(picture).then((loaded) => {
      if (this.path !== picture || this.view.destroyed) return;
      this.isLost = !loaded;
      this.setTexture(loaded);
    });
  }

  /** "top,right,bottom,left" in design units; empty text: as the picture's atlas says. */
  get grid(): string {
    return this.gridText;
  }
  set grid(grid: string) {
    const [top = 0, right = 0, bottom = 0, left = 0] = grid.split(',').map(Number);
    this.gridText = grid;
    this.borders = grid ? { top, right, bottom, left } : undefined;
    this.onChange();
  }

  fit(width: number, height: number): void {
    this.view.show(
      this.texture ?? Texture.EMPTY,
      width,
      height,
      this.borders ?? this.texture?.defaultBorders,
    );
  }

  private setTexture(texture: Picture | null): void {
    this.texture = texture;
    this.onChange();
  }
}
