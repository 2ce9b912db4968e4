import { box, drum, join, type Paint, type Shape } from '#content/model';
import { angryFace } from './angryFace';
import { BLOCK, HAMMER_HEAD } from './props';

const [HEAD_WIDTH, HEAD_HEIGHT, HEAD_DEPTH] = HAMMER_HEAD;
const [BLOCK_WIDTH, BLOCK_HEIGHT, BLOCK_DEPTH] = BLOCK;

/** Their fronts lie in shade, and would look dull. */
const GLOW = 0.28;

/** Looks at the player, who comes from -z and from above. */
const face = (depth: number, size: number): Shape =>
  angryFace(0)
    .scale(size)
    .turn(0, 180, 0)
    .at(0, 0, -depth / 2);

/** A slice of a hammer's head around `x`, `size` times as thick as the head. */
export const headBand = (x: number, width: number, size = 1): Shape =>
  drum((HEAD_HEIGHT / 2) * size, width, { facets: 20, round: Math.min(0.16, width / 2) })
    .at(0, -width / 2, 0)
    .turn(0, 0, 90)
    .scale(1, 1, HEAD_DEPTH / HEAD_HEIGHT)
    .at(x, 0, 0)
    .gloss(0.35)
    .glow(GLOW);

/** A hammer's head with its face and a cap at each end; each world adds its own ornaments. */
export const hammerHead = (body: Paint, shade: Paint, cap: Shape): Shape =>
  join(
    headBand(0, HEAD_WIDTH - 0.6, 0.92)
      .paint(body)
      .fade(shade, -0.1, -1)
      .glow(GLOW),
    cap.at(HEAD_WIDTH / 2 - 0.21, 0, 0),
    cap.at(HEAD_WIDTH / 2 - 0.21, 0, 0).mirror(),
    face(HEAD_DEPTH * 0.9, 1.15).at(0, 0.08, 0),
  );

/** The block of a piston with its face; each world adds its own ornaments. */
export const block = (body: Paint, shade: Paint): Shape =>
  join(
    box(BLOCK_WIDTH, BLOCK_HEIGHT, BLOCK_DEPTH, { round: 0.32, steps: 2 })
      .paint(body)
      .fade(shade, 0.2, -0.9)
      .gloss(0.3)
      .glow(GLOW),
    face(BLOCK_DEPTH, 1.3),
  ).at(0, BLOCK_HEIGHT / 2 + 0.04, 0);
