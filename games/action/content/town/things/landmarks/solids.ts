import type { ShapeData } from '#engine/scene/schema';
import { cone, stands, tapered } from '../forms';
import { KEEP, spireOf, TERRACE, TOWERS } from './castle';
import { WHEEL } from './ferrisWheel';

/**
 * The colliders of landmarks follow their roofs, or the deer would stand inside them. A roof that is too steep to stand on
 * has a gallery or terrace at its foot.
 */
export const LANDMARK_SOLIDS: Record<string, ShapeData[]> = {
  ClockTower: [
    stands(9, 1, 9),
    stands(7.6, 4.5, 7.6),
    stands(6.2, 20.5, 6.2),
    stands(7, 6.3, 7, [0, 20.2, 0]),
    stands(10, 0.7, 10, [0, 26.5, 0]),
    tapered([6, 6], [0.3, 0.3], 8.6, [0, 27.1, 0]),
  ],
  Lighthouse: [
    cone(6, 5.2, 1.4),
    cone(3.3, 1.9, 21, [0, 1.3, 0]),
    cone(3.7, 3.7, 0.5, [0, 22.2, 0]),
    cone(1.4, 1.4, 2.6, [0, 22.7, 0]),
    cone(2, 0.1, 1.9, [0, 25.2, 0]),
  ],
  FerrisWheel: [
    stands(17, 0.8, 9),
    ...[-1, 1].flatMap((z) =>
      [-1, 1].map((x) => tapered([1, 1], [1, 1], WHEEL.high, [x * 7.5, 0, z * 3.4], [0, z * 2])),
    ),
    stands(2.2, 2.6, 5, [0, WHEEL.high - 1.3, 0]),
  ],
  Windmill: [cone(4, 2.7, 10.5), cone(3.2, 3.2, 0.5, [0, 10.3, 0]), cone(3.1, 0.3, 2.8, [0, 10.7, 0])],
  Castle: [
    stands(TERRACE.width + 0.5, TERRACE.height, TERRACE.depth + 0.5, [0, 0, TERRACE.z]),
    stands(KEEP.width, KEEP.height, KEEP.depth, [0, 0, KEEP.z]),
    tapered([KEEP.width + 1, KEEP.depth + 1], [KEEP.width - 6.6, 0.3], KEEP.roof, [0, KEEP.height, KEEP.z]),
    ...TOWERS.flatMap(({ x, z, radius, height }) => {
      const spire = spireOf(radius);
      return [
        cone(radius, radius, height, [x, 0, z]),
        cone(spire.radius, 0.06, spire.height, [x, height, z]),
      ];
    }),
  ],
  BigTop: [cone(8, 8, 4.3), cone(8.8, 4.2, 2.9, [0, 4.3, 0]), cone(4.2, 0.3, 3.6, [0, 7.2, 0])],
  Carousel: [
    cone(5, 5, 0.7),
    cone(1, 1, 4.6),
    cone(5.3, 5.3, 0.9, [0, 4.3, 0]),
    cone(5.7, 0.2, 2.5, [0, 5.35, 0]),
  ],
  LaunchPad: [stands(14, 0.12, 14)],
  Police: [stands(12, 0.7, 20, [16, 0, 0]), stands(10, 8, 18, [16, 0, 0]), stands(4, 11.4, 7.4, [12, 0, 0])],
  Barn: [
    stands(10, 4.4, 13),
    tapered([11.2, 14.6], [7.4, 14.6], 3.5, [0, 4.4, 0]),
    tapered([7.4, 14.6], [0.2, 14.6], 2, [0, 7.9, 0]),
    cone(2.2, 2.2, 10.1, [8.4, 0, -3]),
    cone(2.1, 0.8, 1.1, [8.4, 10.1, -3]),
  ],
  TownHall: [
    stands(22, 1, 14),
    stands(20, 10.9, 11, [0, 0, -0.6]),
    tapered([20.5, 11.6], [12.3, 3.5], 4.2, [0, 10.7, -0.6]),
    tapered([13.2, 2.4], [0.2, 2.4], 3.2, [0, 8.5, 5.6]),
    cone(2.7, 2.7, 3.6, [0, 14, -0.6]),
    cone(2.7, 1, 1.6, [0, 17.6, -0.6]),
  ],
  Pavilion: [cone(3.4, 3.4, 0.5), cone(4, 0.15, 2.2, [0, 3.3, 0])],
};
