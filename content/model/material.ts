import type { MaterialExtras } from '#engine/scene/schema';

/**
 * Nearly everything is made of one stuff, the engine's toy vinyl, coloured at its vertices. Name a material only for
 * a surface with a picture on it or one that can be seen through.
 */
export interface Material extends MaterialExtras {
  name: string;
  /** PNG. Its colours multiply those of the vertices. */
  picture?: Uint8Array;
  /** The picture repeats beyond its edges. */
  tiled?: boolean;
  /** 0..1; below 1, or with a picture that has clear spots, what lies behind shows through. */
  opacity?: number;
  clear?: boolean;
  /** Keeps its own colours, whatever the light. */
  unlit?: boolean;
  doubleSided?: boolean;
}
