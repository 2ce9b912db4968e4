import { Color } from 'three';
import { type Material, type Part, part, plate, Shape, soft } from '#content/model';
import { packPng } from '#content/picture/picture';

/** What goes along with the camera, high above the road: nobody ever comes nearer to it. */
const shine = (name: string, picture: Uint8Array): Material => ({
  name,
  picture,
  clear: true,
  unlit: true,
  doubleSided: true,
  fog: 0,
});

/** Paints a picture of light: a colour and how much of the sky behind it is covered, for each place from 0 to 1. */
function light(
  width: number,
  height: number,
  at: (x: number, y: number, color: Color) => number,
): Promise<Uint8Array> {
  const data = Buffer.alloc(width * height * 4);
  const color = new Color();
  for (let y = 0; y < height; y++) {
    for (let x = 0; x < width; x++) {
      const cover = at((x + 0.5) / width, (y + 0.5) / height, color);
      const { r, g, b } = color.clone().convertLinearToSRGB();
      data.set(
        [r, g, b, cover].map((value) => Math.round(Math.min(1, Math.max(0, value)) * 255)),
        (y * width + x) * 4,
      );
    }
  }
  return packPng({ width, height, data });
}

const BANDS = ['#ff6f8a', '#ffab5e', '#ffe370', '#7fe08f', '#6fc4fa', '#b08cf8'];

const RAINBOW = shine(
  'rainbow',
  await light(64, 64, (x, y, color) => {
    const place = y * BANDS.length - 0.5;
    const band = Math.min(BANDS.length - 2, Math.max(0, Math.floor(place)));
    color.set(BANDS[band]).lerp(new Color(BANDS[band + 1]), soft(0.25, 0.75, place - band));
    const edge = soft(0, 0.1, y) * soft(1, 0.9, y);
    // It comes out of the mist on the left, and goes into it on the right.
    return 0.7 * edge * soft(0.02, 0.28, x) * soft(0.98, 0.72, x);
  }),
);

/** An arch with its feet in the clouds; the radius is that of its outer edge. */
export function rainbow(radius: number, width: number): Part {
  const steps = 48;
  const position: number[] = [];
  const uv: number[] = [];
  const index: number[] = [];
  for (let i = 0; i <= steps; i++) {
    const angle = (i / steps) * Math.PI;
    for (const inner of [0, 1]) {
      const away = radius - inner * width;
      position.push(Math.cos(angle) * away, Math.sin(angle) * away, 0);
      uv.push(i / steps, inner);
    }
    if (i < steps) index.push(i * 2, i * 2 + 2, i * 2 + 1, i * 2 + 1, i * 2 + 2, i * 2 + 3);
  }
  const normal = position.map((_, i) => (i % 3 === 2 ? 1 : 0));
  const color = position.map(() => 1);
  return part('Rainbow', Shape.of({ position, normal, color, uv }, index), RAINBOW).shadow(false, false);
}

const SUN = shine(
  'sun',
  await light(128, 128, (x, y, color) => {
    const away = Math.hypot(x - 0.5, y - 0.5) * 2;
    color.set('#ffe2b4').lerp(new Color('#ff7088'), soft(0.3, 0.7, y));
    const disc = soft(0.51, 0.47, away);
    return Math.max(disc, 0.6 * (1 - soft(0.42, 1, away)) ** 2);
  }),
);

/** A low sun in its own haze; the size is that of the haze. */
export const eveningSun = (size: number): Part => part('Sun', plate(size, size), SUN).shadow(false, false);

/** A rocket bursts every so many seconds. */
export const firework = (every: number, colors: string[]): Part =>
  part('Firework').particles({
    duration: every,
    loop: true,
    burst: 60,
    life: [1.1, 1.7],
    speed: [10, 13],
    spread: 180,
    size: [0.8, 1.3],
    growth: [1, 0.9, 0.2],
    colors,
    fade: [1, 0.9, 0],
    gravity: 3.5,
    drag: 0.7,
    look: 'dot',
  });
