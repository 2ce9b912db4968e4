import { Color } from 'three';
import { dice, type Material, type Paint, Shape } from '#content/model';
import { packPng, picture, toPixels } from '#content/picture/picture';

/** Metres of lawn on the picture, which repeats: a tile of the ground holds a whole number of them. */
const REPEATS = 5;
const SIZE = 512;
/** The picture can only darken, so all but its lightest tufts are a little grey. */
const GREY = 0.92;

const grey = (bright: number): string => `hsl(0, 0%, ${(bright * 100).toFixed(1)}%)`;

/** The lawn's own colour where the picture lies on it: together they look as the lawn does from afar. */
export const underTurf = (paint: Paint): Paint =>
  `#${new Color(paint).multiplyScalar(1 / new Color(grey(GREY)).r).getHexString()}`;

/** Tufts as a brush would dab them, some in the light and some in the shade. */
function tufts(): string {
  const roll = dice(23);
  const half = SIZE / 2;
  const strokes = Array.from({ length: 230 }, (_, i) => {
    const [x, y, lean] = [roll(-half, half), roll(-half, half), roll(-5, 5)];
    const blades = [-7, 0, 7].map((to) => `M${to / 3} 0q${to * 0.3} -8 ${to + lean} ${roll(-21, -13)}`);
    const paint = grey(i % 2 ? roll(0.95, 1) : roll(0.8, 0.88));
    return `<path transform="translate(${x} ${y})" d="${blades.join('')}" stroke="${paint}"/>`;
  });
  // Whatever leaves on one side comes in on the other.
  const sides = [-SIZE, 0, SIZE];
  const copies = sides.flatMap((x) => sides.map((y) => `<use href="#tufts" x="${x}" y="${y}"/>`));
  return `<rect x="${-half}" y="${-half}" width="${SIZE}" height="${SIZE}" fill="${grey(GREY)}"/>
    <defs><g id="tufts" fill="none" stroke-width="3.4" stroke-linecap="round">${strokes.join('')}</g></defs>
    ${copies.join('')}`;
}

/** The picture on it, from above. */
export const turfed = ({ vertices, index }: Shape): Shape =>
  new Shape(
    { ...vertices, uv: vertices.position.filter((_, i) => i % 3 !== 1).map((metres) => metres / REPEATS) },
    index,
  );

export const turf = async (): Promise<Material> => ({
  name: 'turf',
  picture: await packPng(await toPixels(picture(SIZE, SIZE, tufts()), 1)),
  tiled: true,
});
