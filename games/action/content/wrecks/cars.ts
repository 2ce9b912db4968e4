import { ball, join, thinTo } from '#content/model';
import type { Triple } from '#engine/scene/schema';
import { CARS } from '../cast/carList';
import { type Car, wheel } from '../cast/cars';
import { chunk, type Fragment } from './fragments';

const GLASS = '#8fd8ff';

/** Bonnet, boot, doors, roof; the wheels run off, the eyes look after them. */
function carFragments({
  paint,
  deep,
  size,
  wheel: radius,
  axles,
  hub = '#fff0cf',
  lamp = 0.23,
}: Car): Fragment[] {
  const [wide, high, long] = size;
  const deck = radius * 0.75 + high;
  const round = thinTo(wheel(radius, hub), 120);
  const at = (x: number, y: number, z: number): Triple => [x, y, z];
  return [
    { shape: chunk(wide, high * 0.6, long * 0.3, paint), at: at(0, deck * 0.7, long * 0.34) },
    { shape: chunk(wide, high * 0.6, long * 0.26, deep), at: at(0, deck * 0.7, -long * 0.36) },
    ...[-1, 1].map(
      (side): Fragment => ({
        shape: join(
          chunk(0.16, high * 0.8, long * 0.36, paint),
          chunk(0.1, 0.5, long * 0.3, GLASS).at(0, high * 0.66, 0),
        ),
        at: at(side * wide * 0.45, deck * 0.7, 0),
      }),
    ),
    { shape: chunk(wide * 0.8, 0.14, long * 0.42, paint), at: at(0, deck + 0.8, -0.1) },
    { shape: chunk(wide * 0.9, 0.22, 0.26, '#fffaf2'), at: at(0, radius, long / 2) },
    ...[-1, 1].map(
      (side): Fragment => ({
        shape: join(
          ball([lamp, lamp, 0.12], 10).paint('#fffdf0').gloss(0.9),
          ball([lamp * 0.5, lamp * 0.5, 0.06], 8)
            .at(0, 0, 0.1)
            .paint('#33263d'),
        ),
        at: at(side * wide * 0.31, deck * 0.8, long / 2),
      }),
    ),
    ...[axles[0], -axles[1]].flatMap((z) =>
      [-1, 1].map(
        (side): Fragment => ({
          shape: side > 0 ? round : round.turn(0, 180, 0),
          at: at(side * wide * 0.48, radius, z),
        }),
      ),
    ),
  ];
}

const SCOOTER: Fragment[] = [
  { shape: chunk(0.66, 0.9, 0.2, '#35d0b0'), at: [0, 1, 0.6] },
  { shape: chunk(0.5, 0.5, 0.8, '#35d0b0'), at: [0, 0.7, -0.5] },
  { shape: chunk(0.5, 0.2, 0.9, '#ff8f4a'), at: [0, 1.1, -0.4] },
  { shape: chunk(1.1, 0.08, 0.08, '#cfc6ea'), at: [0, 1.5, 0.5] },
  { shape: ball([0.24, 0.24, 0.16], 10).paint('#fffdf0').gloss(0.9), at: [0, 1.4, 0.7] },
  ...[0.96, -0.74].map((z): Fragment => ({ shape: thinTo(wheel(0.38, '#fff0cf'), 120), at: [0, 0.38, z] })),
];

export const CAR_WRECKS: Record<string, Fragment[]> = {
  ...Object.fromEntries(Object.entries(CARS).map(([name, plan]) => [`${name}Break`, carFragments(plan)])),
  ScooterBreak: SCOOTER,
};
