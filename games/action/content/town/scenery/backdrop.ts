import { ball, dice, join, type Material, type Part, part, Shape } from '#content/model';
import { facets } from '../kit/bits';
import { GROUND, WATER } from '../kit/palette';
import { GROUND_LEVEL, REACH, WATER_LEVEL } from '../plan/Plan';

const HAZY: Material = { name: 'hills', fog: 0.62 };
/** A little below the town's own ground, which hides their edges. */
const [LAND, SEA] = [GROUND_LEVEL - 0.12, WATER_LEVEL - 0.08];

/** What lies around the town: hills behind the land, the sea to the horizon. */
export function backdrop(): Part[] {
  return [
    part('Hills', aboveLand(hills()), HAZY),
    part('Plain', join(plain(), sea())),
    part('Isles', isles(), HAZY),
  ].map((one) => one.shadow(false, false));
}

function hills(): Shape {
  const roll = dice(3);
  return join(
    Array.from({ length: 26 }, (_, i) => {
      const angle = Math.PI * (0.5 + (i / 25) * 1.06) - 0.06;
      const [x, z] = [Math.cos(angle), Math.sin(angle)];
      // Two rows, one behind the other: neighbours of a row would cut each other.
      const back = i % 2;
      const [wide, high, deep] = [roll(70, 95), roll(44, 66) + back * 34, roll(66, 90)].map(
        (v) => v * (1 + back * 0.6),
      );
      // The map is square: hills keep off its corners, too.
      const away =
        (REACH + Math.max(wide, deep) * roll(1, 1.15) + back * 110) / Math.max(Math.abs(x), Math.abs(z));
      return ball([wide, high, deep], 16)
        .at(x * away, -high * 0.6, z * away)
        .paint(['#9fd97f', '#8fd39a', '#b0e08c', '#bfaeea'][i % 4])
        .fade('#cfeaa0', 30, -2);
    }),
  );
}

/** Most of each ball lies in the ground, where nobody sees it. */
const aboveLand = ({ vertices, index }: Shape): Shape => {
  const isSeen = (corner: number): boolean => vertices.position[index[corner] * 3 + 1] > LAND;
  return new Shape(
    vertices,
    index.filter((_, i) => [0, 1, 2].some((corner) => isSeen(i - (i % 3) + corner))),
  );
};

const sheet = (x1: number, z1: number, x2: number, z2: number, y: number): Shape =>
  facets([
    [
      [x1, y, z2],
      [x2, y, z2],
      [x2, y, z1],
      [x1, y, z1],
    ],
  ]);

const plain = (): Shape =>
  join(
    sheet(-1200, -1200, -222, 1200, LAND),
    sheet(-225, -1200, 192, -222, LAND),
    sheet(-225, 222, 215, 1200, LAND),
  ).paint(GROUND.lawn);

const sea = (): Shape =>
  join(sheet(221, -1400, 1600, 1400, SEA), sheet(192, -1400, 225, -222, SEA), sheet(215, 222, 225, 1400, SEA))
    .paint(WATER)
    .gloss(0.6);

const isles = (): Shape =>
  join(
    [
      [330, -120, 18],
      [390, 60, 26],
      [350, 190, 15],
    ].map(([x, z, size]) =>
      join(
        ball([size * 1.5, size * 0.5, size], 14)
          .at(x, -3, z)
          .paint('#9cdc84')
          .fade('#ffe9b8', 3, -1),
        ball([size * 0.7, size, size * 0.6], 12)
          .at(x + size * 0.3, -3, z)
          .paint('#8fd3a0'),
      ),
    ),
  );
