import { type Node3, pixelsOf, type Texture, ToyMaterial } from '#engine';
import { nailPicture } from '../painters/nailPictures';

/** Flakes in the varnish, by colour: the precious ones glitter, each in its way. */
const GLITTER = [0, 0, 0, 0, 0, 0, 0.6, 0.4, 0.5, 1, 0.5, 0.7, 0.6] as const;
/** Finger 1 to 5 as children of a node of nails. */
const FINGERS = [2, 4, 6, 8, 10] as const;

/**
 * The look that strokes, nails and bottles of a level have in common: when another colour is picked, all of them change
 * at once.
 */
export class Polish {
  private readonly look = new ToyMaterial();
  /** The one that was chosen last, from 1. */
  number = 1;
  /** Of its texture: patterns and prints are laid over them. */
  pixels = new Uint8Array();

  constructor() {
    this.look.coat = 1;
  }

  /** By number from 1. Its picture is there before it shows anywhere. */
  async choose(number: number): Promise<void> {
    const picture = await nailPicture(`res/image/NailColour_${number}.png`);
    if (!picture) return;
    this.number = number;
    this.pixels = pixelsOf(picture);
    this.look.map = picture;
    this.look.glitter = GLITTER[number - 1];
    this.look.needsUpdate = true;
  }

  /** A new material with the same varnish and glitter, and another texture. */
  with(texture: Texture): ToyMaterial {
    const look = new ToyMaterial().copy(this.look);
    look.map = texture;
    return look;
  }

  /** All five of a hand. */
  dressNails(all: Node3): void {
    this.putOn(...FINGERS.map((child) => all.child(child)));
  }

  putOn(...nodes: (Node3 | null)[]): void {
    for (const node of nodes) if (node) node.sharedMaterial = this.look;
  }
}
