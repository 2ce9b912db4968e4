import { at, box, disc, oval, type Svg, shape } from '#content/picture';

const HEART = 'M0 30C-46 -2 -30 -34 -8 -26Q-2 -23 0 -16Q2 -23 8 -26C30 -34 46 -2 0 30Z';
const flower = (r: number): Svg =>
  Array.from({ length: 5 }, (_, i) =>
    at(0, 0, oval(0, -r * 0.62, r * 0.42, r * 0.52, { fill: '#f2f2f2' }), 1, i * 72),
  ).join('') + disc(0, 0, r * 0.3, { fill: '#ffffff' });

/** A repeat of the mat, 256 × 256: flowers, hearts and dots in greys, because the mat is dyed anew for every game. */
export const cloth: Svg =
  box(0, 0, 256, 256, 0, { fill: '#dadada' }) +
  at(-64, -64, flower(27), 1, 12) +
  at(64, 64, flower(27), 1, 40) +
  at(64, -66, shape(HEART, { fill: '#eeeeee' }), 0.5, 10) +
  at(-64, 62, shape(HEART, { fill: '#eeeeee' }), 0.5, -10) +
  [-128, 0, 128]
    .flatMap((x) => [-128, 0, 128].map((y) => [x, y]))
    .map(([x, y]) => disc(x, y, 6, { fill: '#fafafa' }))
    .join('');
