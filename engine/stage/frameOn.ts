import type { Point } from '../node/Transform2D';
import type { StageOptions } from './stage';

/** Part of the design's height that always shows. */
const LEAST_HEIGHT = 0.75;

/** The part of the page that the picture takes, in the page's points. */
interface Frame {
  /** A landscape game on a phone that is held upright. */
  turned: boolean;
  width: number;
  height: number;
  /** What stays free at the left and at the right, at the top and at the bottom. */
  edges: Point;
}

/** All of the page, unless a "fixedwidth" picture would become too flat: then there are edges at its sides. */
export function frameOn(
  page: { width: number; height: number },
  { width: designWidth, height: designHeight, scaleMode = 'fixedwidth', landscape = false }: StageOptions,
): Frame {
  const turned = landscape && page.height > page.width;
  const [across, down] = turned ? [page.height, page.width] : [page.width, page.height];
  const widest =
    scaleMode === 'fixedwidth'
      ? (down * designWidth) / (LEAST_HEIGHT * designHeight)
      : Number.POSITIVE_INFINITY;
  const kept = Math.min(across, widest);
  const [width, height] = turned ? [down, kept] : [kept, down];
  return { turned, width, height, edges: { x: (page.width - width) / 2, y: (page.height - height) / 2 } };
}
