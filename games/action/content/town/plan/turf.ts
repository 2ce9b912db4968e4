import { Color } from 'three';
import { dice, type Material, type Paint, Shape } from '#content/model';
import { packPng, picture, toPixels } from '#content/picture/picture';

/** Metres of lawn on the picture, which repeats: a tile of the ground holds a whole number of them. */
const REPEATS = 5;
const SIZE = 512;
/** The picture can only darken, so all but its lightest tufts are a little grey. */
const GREY = 0.92;

const grey = (bright: number): string =>
  `rgb(${Array(3)
    .fill(Math.round(bright * 255))
    .join()})`;

/** The lawn's own colour where the picture lies on it: together they look as the lawn does from afar. */
export const underTurf = (paint: Paint): Paint =>
  `#${new Color(paint).multiplyScalar(1 / new Color(grey(GREY)).r).getHexString()}`;

/** Tufts as a brush would dab them, some in the light and some in the shade. */
function tufts(): string {
  const roll = dice(23);
  const strokes: string[] = [];
  for (let i = 0; i < 230; i++) {
    const [x, y, lean] = [roll(0, SIZE), roll(0, SIZE), roll(-5, 5)];
    const paint = grey(i % 2 ? roll(0.95, 1) : roll(0.8, 0.88));
    const blades = [-7, 0, 7]
      .map((to) => `M${to / 3} 0q${to * 0.3} -8 ${to + lean} ${roll(-21, -13)}`)
      .join('');
    // Whatever leaves on one side comes in on the other.
    for (const dx of [-SIZE, 0, SIZE])
      for (const dy of [-SIZE, 0, SIZE])
        if (Math.abs(x + dx - SIZE / 2) < SIZE / 2 + 30 && Math.abs(y + dy - SIZE / 2) < SIZE / 2 + 30)
          strokes.push(
            `<path transform="translate(${x + dx - SIZE / 2} ${y + dy - SIZE / 2})" d="${blades}" fill="none" stroke="${paint}" stroke-width="3.4" stroke-linecap="round"/>`,
          );
  }
  return `<rect x="${-SIZE / 2}" y="${-SIZE / 2}" width="${SIZE}" height="${SIZE}" fill="${grey(GREY)}"/>${strokes.join('')}`;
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
