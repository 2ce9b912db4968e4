import type { Svg } from '#content/picture';
import { at, down, shape } from '../nails/motifs';

/** Fingertips of a right hand, thumb to little finger: place, turn, size. */
const FINGERS = [
  [-148, 74, -27, 0.92],
  [-80, -18, -12, 0.95],
  [-4, -46, -1, 1],
  [72, -20, 10, 0.95],
  [140, 46, 21, 0.82],
];

/** Five finished nails on their fingertips, 450 × 330. */
export function handful(tips: Svg[]): Svg {
  const order = [0, 4, 1, 3, 2];
  return order
    .map((i) => {
      const [x, y, turn, size] = FINGERS[i];
      const finger = shape('M-122 700V40C-122 -60 -96 -112 0 -112C96 -112 122 -60 122 40V700Z', {
        fill: down(['#ffd9c2', 1, 0], ['#ffc4ac', 1, 0.4], ['#ffb09c', 1, 1]),
        stroke: '#b4566b',
        strokeWidth: 7,
      });
      return at(x, y, at(0, 90, finger) + tips[i], size * 0.37, turn);
    })
    .join('');
}
