import { Color } from 'three';
import {
  block,
  clay,
  cut,
  dice,
  egg,
  type Material,
  type Part,
  part,
  type Shape,
  soft,
  thin,
} from '#content/model';

const CLOUD: Material = { name: 'cloud', fog: 0.25 };

/** Flat below, heaped above. */
function cloud(seed: number): Shape {
  const puff = dice(seed);
  const lumps = [
    egg([0, 0, 0], [9, 4.4, 6], '#ffffff'),
    ...Array.from({ length: 10 }, () => {
      const x = puff(-15, 15);
      const size = 5 - Math.abs(x) * 0.16 + puff(0, 2);
      return egg([x, puff(0, 2.4), puff(-4, 4)], [size, size * 0.85, size], '#ffffff', { melt: 1 });
    }),
    cut(block([0, -8, 0], [40, 6, 30], '#ffffff', { melt: 2 })),
  ];
  const shade = new Color('#dfe6ff');
  return thin(
    clay(lumps, 1.3, (p, n, c) => void c.set('#ffffff').lerp(shade, 1 - soft(-1.5, 3, p.y + n.y))),
    0.25,
  ).glow(0.5);
}

export function clouds(): Part[] {
  const shapes = [1, 2, 3].map(cloud);
  return Array.from({ length: 15 }, (_, i) =>
    part(`cloud${i}`, shapes[i % 3], CLOUD)
      .at(
        Math.cos(i * 2.4) * (230 + (i % 5) * 55),
        95 + (i % 4) * 22,
        Math.sin(i * 2.4) * (170 + (i % 5) * 45),
      )
      .turn(0, i * 50, 0)
      .scale(2.1 + (i % 3) * 0.6)
      .shadow(false, false)
      .layer(1),
  );
}
