import { Body, type Skeleton } from '#content/model';
import type { Sculpture } from '../figures';

/** For those who hang in the air: bones by hand, no feet to plant. */
export function floater(bones: Skeleton, squash: string): Sculpture {
  return { frame: { bones, legs: [], stance: {}, squash, eyes: 'eyes' }, body: new Body(bones) };
}
