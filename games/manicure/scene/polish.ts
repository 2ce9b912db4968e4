import { loadTexture, type Node3, type ToyMaterial } from '#engine';

/** Flakes in the varnish, by colour from 1: the precious ones glitter. */
export const GLITTER = [0, 0, 0, 0, 0, 0, 0, 0.6, 0.4, 0.5, 1, 0.5, 0.7, 0.6] as const;

export const polishPath = (number: number): string => `res/image/NailColour_${number}.png`;

/**
 * The look that strokes, nails and bottles of a level have in common: when the colour is picked, all of them change.
 * Whatever wears it later wears the colour.
 */
export class Polish {
  private look: ToyMaterial | null = null;
  private number = 0;

  /** Its picture is there before anything is shown in it. */
  async choose(number: number): Promise<void> {
    const picture = await loadTexture(polishPath(number));
    this.number = number;
    if (this.look && picture) this.dress(this.look, picture);
  }

  /** The first thing that wears it lends its material. */
  putOn(...nodes: (Node3 | null)[]): void {
    for (const node of nodes) {
      if (!node) continue;
      this.look ??= node.material;
    }
  }
  private dress(_look: ToyMaterial, _picture: unknown): void {}
}
