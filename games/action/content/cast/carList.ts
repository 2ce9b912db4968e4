/*
 * Describes each car as data: colours, proportions and face settings, plus a function that returns
 * the extra pieces on top. That function receives the height deck, and most pieces are placed
 * relative to it, so they follow if the body height changes. Colours given to cabins repeat the
 * car's own paint in several entries and must be changed along with it. The footprint table at the
 * end is worked out from the sizes when the module loads, adding 0.3 to the width and 0.4 to the
 * length, so CarBug takes 2.1 by 3.6. The car2 footprint is entered by hand, since CARS has no
 * such entry.
 */
import { ball, box, drum, extrude, star } from '#content/model';
import { type Car, cabin } from './cars';
import { GOLD } from './police';

/** Their lamps are eyes, lids and brows set the mood; each carries its trade on the roof. */
export const CARS: Record<string, Car> = {
  /** Round, yellow, in love with everybody. */
  CarBug: {
    paint: '#ffd23f',
    deep: '#f0903a',
    size: [1.8, 0.74, 3.2],
    wheel: 0.42,
    axles: [0.98, 0.98],
    lids: 0.1,
    smile: 1.8,
    lamp: 0.26,
    hub: '#fffaf2',
    // The cabin is sunk 0.1 into the deck, leaving its roof at about deck + 0.88. The three spots
    // run diagonally across it, at z -0.36, -0.2 and -0.04, and the outer two sit 0.05 lower to
    // follow the curve.
    more: (deck) => [
      cabin([1.62, 0.98, 2.1], '#ffd23f', { lean: 0.6, round: 0.4, glass: 0.5 }).at(0, deck - 0.1, -0.12),
      ...[-1, 0, 1].map((x) =>
        ball([0.2, 0.06, 0.2], 10)
          .at(x * 0.34, deck + 0.87 - Math.abs(x) * 0.05, -0.2 + x * 0.16)
          .paint('#ff6f61'),
      ),
    ],
  },
  /** Family, shopping, a surfboard that has never seen a wave. */
  CarSedan: {
    paint: '#4fb3e0',
    deep: '#3a6fc0',
    size: [1.94, 0.78, 4],
    wheel: 0.44,
    axles: [1.24, 1.2],
    lids: 0.3,
    smile: 1,
    // The board rests on the two bars: its underside is at deck + 0.88 and their tops are at about
    // deck + 0.895, so they overlap slightly and no gap shows. Raise one and the other has to
    // follow.
    more: (deck) => [
      cabin([1.7, 0.9, 2.2], '#4fb3e0', { lean: 0.8, split: true, roof: '#fffaf2' }).at(0, deck - 0.08, -0.2),
      ball([0.3, 0.07, 1.35], 16)
        .at(0.1, deck + 0.95, -0.2)
        .paint('#ff8f5a')
        .fade('#ffe9a8'),
      ...[-0.7, 0.4].map((z) =>
        box(1.3, 0.07, 0.09, { round: 0.03 })
          .at(0, deck + 0.86, z)
          .paint('#4a4668'),
      ),
    ],
  },
  /** Parks wherever there are flowers. */
  CarPink: {
    paint: '#ff8fb4',
    deep: '#e0558f',
    size: [1.86, 0.76, 3.4],
    wheel: 0.42,
    axles: [1.02, 1.02],
    lids: 0.42,
    smile: 1.3,
    hub: '#ffe27a',
    // Five petals at steps of 1.257 radians fill the circle. Each flower is laid out flat around
    // the origin, then turned to face sideways, and only then moved to the door; moving it first
    // would make the turn swing it round the car. The yellow centre sits at x 0.97 against the
    // petals' 0.94, so it shows in front of them.
    more: (deck) => [
      cabin([1.64, 0.94, 1.9], '#ff8fb4', { lean: 0.74, round: 0.28, roof: '#fffaf2' }).at(
        0,
        deck - 0.08,
        -0.14,
      ),
      ...[-1, 1].flatMap((s) =>
        [0, 1, 2, 3, 4].map((i) =>
          ball([0.09, 0.09, 0.05], 8)
            .at(Math.cos(i * 1.257) * 0.13, Math.sin(i * 1.257) * 0.13, 0)
            .turn(0, s * 90, 0)
            .at(s * 0.94, deck - 0.34, -0.1)
            .paint('#fffaf2'),
        ),
      ),
      ...[-1, 1].map((s) =>
        ball([0.07, 0.09, 0.09], 8)
          .at(s * 0.97, deck - 0.34, -0.1)
          .paint('#ffd24a'),
      ),
    ],
  },
  /** Off on holiday since 1962. */
  CarMint: {
    paint: '#5ccfb0',
    deep: '#2f9a9a',
    size: [1.92, 0.78, 3.7],
    wheel: 0.43,
    axles: [1.14, 1.1],
    lids: 0.24,
    smile: 1.2,
    // Boxes are placed by their middle, so half the height is added to stand both cases on deck +
    // 0.84 whatever their size: the first, 0.36 high, is centred at deck + 1.02. The casts are
    // needed because the rows mix numbers with a colour string. The strap's height is a plain
    // number and does not follow the cases.
    more: (deck) => [
      cabin([1.68, 0.92, 2.1], '#5ccfb0', { lean: 0.8, split: true, roof: '#fff6e6' }).at(
        0,
        deck - 0.08,
        -0.2,
      ),
      ...[
        [-0.36, 0.36, '#d8835a', 0.62],
        [0.4, 0.3, '#5b7fd6', 0.5],
      ].map(([x, high, paint, wide]) =>
        box(wide as number, high as number, 0.9, { round: 0.07 })
          .at(x as number, deck + 0.84 + (high as number) / 2, -0.2)
          .paint(paint as string),
      ),
      box(1.5, 0.05, 0.12, { round: 0.02 })
        .at(0, deck + 1.1, -0.2)
        .paint('#fff0cf'),
    ],
  },
  /** Delivers parcels, mostly to the wrong door. */
  CarVan: {
    paint: '#ff7a5c',
    deep: '#d9486a',
    size: [2.06, 0.82, 4.1],
    wheel: 0.44,
    axles: [1.28, 1.24],
    lids: 0.54,
    frown: 8,
    // Panel, parcel and tape are stacked outwards on each side. Their outer faces come to x 0.98,
    // 1.02 and 1.03, so no two lie in the same plane, where they would flicker against each other.
    // Keep that order when changing a thickness.
    more: (deck) => [
      cabin([1.92, 1.34, 3.5], '#ff7a5c', {
        lean: 0.84,
        back: 0.98,
        round: 0.2,
        roof: '#fffaf2',
        glass: 0.34,
      }).at(0, deck - 0.1, -0.16),
      ...[-1, 1].flatMap((s) => [
        box(0.06, 0.76, 1.5, { round: 0.025 })
          .at(s * 0.95, deck + 0.5, -0.8)
          .paint('#fffaf2'),
        box(0.08, 0.42, 0.46, { round: 0.03 })
          .at(s * 0.98, deck + 0.5, -0.8)
          .paint('#e0a060'),
        box(0.09, 0.42, 0.1, { round: 0.02 })
          .at(s * 0.985, deck + 0.5, -0.8)
          .paint('#ff5f6d'),
      ]),
    ],
  },
  /** Knows a short cut. */
  CarTaxi: {
    paint: '#ffcb2f',
    deep: '#f0903a',
    size: [1.9, 0.78, 3.7],
    wheel: 0.42,
    axles: [1.12, 1.12],
    lids: 0.5,
    // The chequers take twelve steps of 0.2 from z -1.1 to 1.1, and odd ones drop by 0.12. Both
    // steps equal the tile's own length and height, so the tiles meet corner to corner; resize a
    // tile and the matching step must change. The red band is 0.02 deeper than the lit sign, so it
    // stands out at front and back.
    more: (deck) => [
      cabin([1.66, 0.92, 2.1], '#ffcb2f', { lean: 0.78, split: true }).at(0, deck - 0.08, -0.16),
      box(0.86, 0.3, 0.32, { round: 0.1 })
        .at(0, deck + 0.98, -0.16)
        .paint('#fffaf2')
        .glow(0.3),
      box(0.6, 0.1, 0.34, { round: 0.03 })
        .at(0, deck + 0.98, -0.16)
        .paint('#ff5f5a'),
      ...[-1, 1].flatMap((s) =>
        Array.from({ length: 12 }, (_, i) =>
          box(0.06, 0.12, 0.2, { round: 0.02 })
            .at(s * 0.94, deck - 0.3 - (i % 2) * 0.12, -1.1 + i * 0.2)
            .paint('#4a3f5e'),
        ),
      ),
    ],
  },
  /** Sells ice, plays one tune. */
  CarIcecream: {
    paint: '#ff9fc0',
    deep: '#e8608f',
    size: [2.1, 0.8, 4.1],
    wheel: 0.42,
    axles: [1.3, 1.25],
    lids: 0,
    smile: 1.6,
    hub: '#8fe0d8',
    // The awning slats are 0.29 deep and placed 0.29 apart, so they close up into one striped
    // sheet, and the sign in the turn makes the outer edge hang down on both sides. The cone leans
    // back 12 degrees, which is why the scoops and cherry step back as they rise, at z -0.49,
    // -0.53 and -0.56. Change the lean and those have to be placed anew.
    more: (deck) => [
      cabin([1.98, 1.5, 3.5], '#fff6e6', {
        lean: 0.84,
        back: 0.97,
        round: 0.26,
        roof: '#ff9fc0',
        glass: 0.46,
        split: true,
      }).at(0, deck - 0.1, -0.16),
      ...[-1, 1].flatMap((s) =>
        Array.from({ length: 6 }, (_, i) =>
          box(0.52, 0.07, 0.29, { round: 0.03 })
            .turn(0, 0, -s * 24)
            .at(s * 1.14, deck + 1.14, -1.42 + i * 0.29)
            .paint(i % 2 ? '#fffaf2' : '#ff5f8d'),
        ),
      ),
      drum(0.08, 0.85, { top: 0.42, round: 0.05, facets: 16 })
        .turn(-12, 0, 0)
        .at(0, deck + 1.3, -0.3)
        .paint('#f0b060')
        .fade('#c9783f'),
      ball([0.5, 0.36, 0.5], 16)
        .at(0, deck + 2.24, -0.49)
        .paint('#fffaf2')
        .fade('#ffd0e0'),
      ball([0.36, 0.3, 0.36], 14)
        .at(0, deck + 2.5, -0.53)
        .paint('#ff8fb4')
        .fade('#f0608f'),
      ball(0.13, 10)
        .at(0, deck + 2.84, -0.56)
        .paint('#e8303f')
        .gloss(0.9),
    ],
  },
  /** Carries half a field and loses some. */
  CarPickup: {
    paint: '#4fbf8a',
    deep: '#2f8a8a',
    size: [2, 0.86, 4.1],
    wheel: 0.52,
    axles: [1.3, 1.2],
    lids: 0.34,
    frown: -10,
    hub: '#ffd24a',
    // Each row holds x, height above the deck, z and radius; the sixth, at height 0.56, lies on
    // top of the others. The paint runs after the ball is moved, so the centre is subtracted again
    // before taking the angle, otherwise the ribs would run round the car's middle. Seven ribs go
    // round each ball, and the -0.3 threshold makes the light part wider than the dark, about 60
    // to 40. The stalk starts at 0.76 of the radius, just inside the top at 0.82.
    more: (deck) => [
      cabin([1.72, 0.94, 1.4], '#4fbf8a', { lean: 0.78, back: 0.94, roof: '#fffaf2' }).at(
        0,
        deck - 0.1,
        0.34,
      ),
      ...[-1, 1].map((s) =>
        box(0.12, 0.36, 1.6, { round: 0.05 })
          .at(s * 0.9, deck + 0.1, -1.2)
          .paint('#d8935a')
          .fade('#a8583c'),
      ),
      box(1.9, 0.36, 0.12, { round: 0.05 })
        .at(0, deck + 0.1, -1.98)
        .paint('#d8935a')
        .fade('#a8583c'),
      ...[
        [-0.45, 0.16, -0.9, 0.4],
        [0.42, 0.12, -0.84, 0.36],
        [0.02, 0.14, -1.5, 0.42],
        [-0.56, 0.08, -1.62, 0.3],
        [0.58, 0.1, -1.58, 0.3],
        [0, 0.56, -1.12, 0.34],
      ].flatMap(([x, y, z, r]) => [
        ball([r!, r! * 0.82, r!], 14)
          .at(x!, deck + y!, z!)
          .paint(
            (p, _n, c) =>
              void c.set(Math.sin(Math.atan2(p.x - x!, p.z - z!) * 7) > -0.3 ? '#ff9a3a' : '#e8702f'),
          ),
        drum(0.05, 0.14, { facets: 6 })
          .at(x!, deck + y! + r! * 0.76, z!)
          .paint('#4f9a4a'),
      ]),
    ],
  },
  /** All bonnet, no patience. */
  CarSport: {
    paint: '#ff4f5a',
    deep: '#c9265f',
    size: [2.06, 0.6, 4.1],
    wheel: 0.46,
    axles: [1.3, 1.28],
    lids: 0.62,
    frown: 16,
    smile: 0.7,
    lamp: 0.2,
    hub: '#ffd24a',
    // The stripes are split into four along their length so that they have points to bend with.
    // Most heights follow the deck, but the exhausts are set at a plain 0.44 and stay put if the
    // body grows.
    more: (deck) => [
      cabin([1.58, 0.62, 1.7], '#ff4f5a', { lean: 0.6, back: 0.7, round: 0.16 }).at(0, deck - 0.08, -0.5),
      ...[-1, 1].flatMap((s) => [
        box(0.24, 0.05, 4, { round: 0.02, split: [1, 1, 4] })
          .at(s * 0.2, deck - 0.003, 0)
          .warp((p) => {
            // Only points beyond 1.74 from the middle are lowered, so the stripes dip over nose
            // and tail: at z 2 the drop is 0.64 * 0.26 ** 1.3, about 0.11. The max with 0 is
            // essential, since a negative number raised to 1.3 gives NaN and would ruin the middle
            // points.
            p.y -= 0.64 * Math.max(0, Math.abs(p.z) - 1.74) ** 1.3;
          })
          .paint('#fffaf2'),
        box(0.09, 0.4, 0.26, { round: 0.04 })
          .at(s * 0.7, deck + 0.16, -1.78)
          .paint('#c9265f'),
        drum(0.1, 0.3, { round: 0.03, facets: 10 })
          .turn(-90, 0, 0)
          .at(s * 0.45, 0.44, -1.92)
          .paint('#cfc6ea')
          .gloss(0.6),
      ]),
      box(2.1, 0.1, 0.5, { round: 0.05 })
        .turn(10, 0, 0)
        .at(0, deck + 0.4, -1.84)
        .paint('#ff4f5a')
        .fade('#c9265f'),
      box(0.6, 0.16, 0.6, { round: 0.07 })
        .at(0, deck + 0.04, 0.95)
        .paint('#4a3f5e'),
    ],
  },
  /** Two floors of people who are late. */
  car4: {
    paint: '#3f8fe0',
    deep: '#2f5ab8',
    size: [2.4, 0.96, 6],
    wheel: 0.5,
    axles: [1.95, 1.75],
    lids: 0.56,
    smile: 1.4,
    lamp: 0.26,
    hub: '#ffd24a',
    // The white slab serves as roof below and floor above: its top is at deck + 1.24, and the
    // railings start at 1.19, sunk in so that no gap shows. The railing is centred on z -0.05,
    // hence the same shift in its end pieces, which meet the side rails near z 2.65 and -2.75.
    // Seat rows are 1.1 apart, and the row index, not the side, picks the colour, so both seats in
    // a row match.
    more: (deck) => [
      cabin([2.36, 1.3, 5.9], '#3f8fe0', { lean: 0.99, round: 0.24, glass: 0.6 }).at(0, deck - 0.14, 0),
      ...[-1, 1].flatMap((s) =>
        [-1.7, -0.6, 0.5, 1.6].map((z) =>
          box(0.12, 0.9, 0.2, { round: 0.05 })
            .at(s * 1.15, deck + 0.53, z)
            .paint('#3f8fe0'),
        ),
      ),
      box(2.4, 0.2, 5.96, { round: 0.09 })
        .at(0, deck + 1.14, 0)
        .paint('#fffaf2'),
      ...[-1, 1].flatMap((s) => [
        box(0.1, 0.46, 5.4, { round: 0.05 })
          .at(s * 1.1, deck + 1.42, -0.05)
          .paint('#ffcb3f')
          .fade('#f0903a'),
      ]),
      ...[-1, 1].map((s) =>
        box(2.2, 0.46, 0.1, { round: 0.05 })
          .at(0, deck + 1.42, s * 2.72 - 0.05)
          .paint('#ffcb3f')
          .fade('#f0903a'),
      ),
      ...[1.7, 0.6, -0.5, -1.6].flatMap((z, i) =>
        [-1, 1].map((s) =>
          box(0.76, 0.6, 0.2, { round: 0.09 })
            .turn(-8, 0, 0)
            .at(s * 0.52, deck + 1.52, z)
            .paint(i % 2 ? '#ff6f61' : '#ff8fb4'),
        ),
      ),
      box(1.4, 0.28, 0.1, { round: 0.05 })
        .at(0, deck + 1.46, 2.8)
        .paint('#fffaf2')
        .glow(0.2),
    ],
  },
  /** Arrives last, loudest. */
  CarPolice: {
    paint: '#3b62d0',
    deep: '#263f96',
    size: [1.96, 0.82, 3.9],
    wheel: 0.45,
    axles: [1.2, 1.16],
    lids: 0.4,
    frown: 14,
    smile: -1,
    hub: '#ffd24a',
    // The sign s places each pair and also chooses the lamp colour, red on positive x and blue on
    // the other. The star is cut flat, so it is turned 90 degrees to face outwards before it is
    // moved to the door. The door panel's outer face is at x 1.0 and the star is centred at 1.01,
    // which leaves it standing out from the white.
    more: (deck) => [
      cabin([1.7, 0.9, 2.1], '#fffaf2', { lean: 0.78, split: true }).at(0, deck - 0.08, -0.2),
      box(1.2, 0.12, 0.36, { round: 0.05 })
        .at(0, deck + 0.84, -0.2)
        .paint('#4a4678'),
      ...[-1, 1].flatMap((s) => [
        drum(0.23, 0.36, { top: 0.19, round: 0.13, facets: 14 })
          .at(s * 0.36, deck + 0.88, -0.2)
          .paint(s > 0 ? '#ff3f5a' : '#4fb4ff')
          .glow(0.45),
        box(0.06, 0.56, 1.5, { round: 0.025 })
          .at(s * 0.97, deck - 0.38, -0.1)
          .paint('#fffaf2'),
        extrude(star(0.24), 0.06, { steps: 1 })
          .turn(0, s * 90, 0)
          .at(s * 1.01, deck - 0.38, -0.1)
          .paint(GOLD)
          .gloss(0.6),
      ]),
    ],
  },
};

/** How much ground each takes: width and length. */
export const CAR_FEET: Record<string, [number, number]> = {
  ...Object.fromEntries(
    Object.entries(CARS).map(([name, { size }]) => [name, [size[0] + 0.3, size[2] + 0.4]]),
  ),
  car2: [1, 2.6],
};
