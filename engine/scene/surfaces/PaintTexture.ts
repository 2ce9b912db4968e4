import { Box2, DataTexture, LinearFilter, LinearMipmapLinearFilter, SRGBColorSpace, Vector2 } from 'three';
import { gpu } from '../../stage/gpu';

/**
 * A picture for a model that is painted pixel by pixel: `node.material!.map = paint`. Write into `pixels`, then tell
 * which rectangle has `changed`: all that changed between two drawn pictures goes to the GPU in one piece.
 */
export class PaintTexture extends DataTexture {
  /** Never shown: as long as three has not uploaded it, copying from it reads the bytes in memory. */
  private readonly memory: DataTexture;
  private readonly dirty = new Box2().makeEmpty();
  private waiting: (() => void) | null = null;

  constructor(
    /** Red, green, blue, alpha, row after row from the top. */
    readonly pixels: Uint8Array<ArrayBuffer>,
    readonly size: number,
  ) {
    super(pixels, size, size);
    this.colorSpace = SRGBColorSpace;
    this.magFilter = this.minFilter = LinearFilter;
    this.needsUpdate = true;
    this.memory = new DataTexture(pixels, size, size);
  }

  changed(x: number, y: number, width: number, height: number): void {
    this.dirty.expandByPoint(new Vector2(x, y)).expandByPoint(new Vector2(x + width, y + height));
    this.waiting ??= gpu.beforeDraw(() => this.upload());
  }

  /** Done painting: smaller copies are made, so that it doesn't flicker when seen from afar. */
  finish(): void {
    this.dispose();
    this.generateMipmaps = true;
    this.minFilter = LinearMipmapLinearFilter;
    this.anisotropy = 4;
    this.needsUpdate = true;
  }

  /** A copy is painted apart from this one. */
  override clone(): this {
    return new PaintTexture(Uint8Array.from(this.pixels), this.size) as this;
  }

  override dispose(): void {
    this.rest();
    super.dispose();
  }

  private upload(): void {
    const { dirty } = this;
    gpu.three.copyTextureToTexture(this.memory, this, dirty, dirty.min);
    this.rest();
  }

  private rest(): void {
    this.dirty.makeEmpty();
    this.waiting?.();
    this.waiting = null;
  }
}
