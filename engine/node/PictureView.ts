import { type BoundsData, NineSliceSprite, Texture } from 'pixi.js';

/** What stays unstretched when the picture is enlarged. */
export interface Borders {
  top: number;
  right: number;
  bottom: number;
  left: number;
}

/**
 * A picture of a given size, with or without borders. pixi's sprite sizes itself by scaling, which would scale its
 * children too; this one keeps its size to itself, so that child nodes can hang on it. Without borders it takes the
 * sprites' quick way through the renderer.
 */
export class PictureView extends NineSliceSprite {
  private readonly quad: BoundsData = { minX: 0, minY: 0, maxX: 0, maxY: 0 };

  constructor() {
    super({ texture: Texture.EMPTY, width: 0, height: 0 });
    this.allowChildren = true;
    this.takeWay('sprite');
  }

  show(texture: Texture, width: number, height: number, borders: Borders | undefined): void {
    this.takeWay(borders ? 'nineSliceSprite' : 'sprite');
    if (borders) {
      this.topHeight = borders.top;
      this.rightWidth = borders.right;
      this.bottomHeight = borders.bottom;
      this.leftWidth = borders.left;
    }
    this.texture = texture;
    this.setSize(width, height);
  }

  private takeWay(pipe: string): void {
    if (pipe === this.renderPipeId) return;
    this.unload();
    (this as { renderPipeId: string }).renderPipeId = pipe; // read-only for those who don't clean up before
    const group = this.parentRenderGroup;
    if (group) group.structureDidChange = true;
  }

  /** Asked by the sprites' way: where the visible part of the picture lies, its empty edges cut off. */
  get visualBounds(): BoundsData {
    const { trim, orig } = this.texture;
    const scaleX = this.width / (orig.width || 1);
    const scaleY = this.height / (orig.height || 1);
    const { x, y, width, height } = trim ?? orig;
    this.quad.minX = trim ? x * scaleX : 0;
    this.quad.minY = trim ? y * scaleY : 0;
    this.quad.maxX = this.quad.minX + width * scaleX;
    this.quad.maxY = this.quad.minY + height * scaleY;
    return this.quad;
  }
}
