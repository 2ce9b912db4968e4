import {
  ball,
  box,
  clay,
  clip,
  cut,
  drum,
  join,
  limb,
  type Part,
  part,
  pipe,
  ring,
  type Shape,
  Surface,
  shade,
  thin,
} from '#content/model';

/** What waits on some pillars: a cage with somebody in it, or a chest. */

const GOLD = '#ffc63a';
const RADIUS = 0.44;
const HEIGHT = 1.18;

/** The dome lifts off and is gone; the pet is not in a mood to wait. */
export function cage(): Part {
  const bars = Array.from({ length: 9 }, (_, i) => {
    const angle = ((i + 0.5) / 9) * Math.PI * 2;
    const [x, z] = [Math.cos(angle) * RADIUS, Math.sin(angle) * RADIUS];
    return pipe(
      [
        [x, 0.07, z],
        [x, HEIGHT * 0.7, z],
        [x * 0.8, HEIGHT * 0.9, z * 0.8],
        [x * 0.4, HEIGHT * 1.04, z * 0.4],
        [0, HEIGHT * 1.07, 0],
      ],
      0.019,
      { steps: 12, facets: 6 },
    );
  });
  const lock = join(
    box(0.17, 0.16, 0.08, { round: 0.04 }).paint('#ff5f6d'),
    ring(0.05, 0.016, { steps: 12, facets: 6 }).turn(90, 0, 0).at(0, 0.09, 0).paint('#e8ecf5').gloss(0.8),
  );
  const dome = join(
    [0.12, HEIGHT * 0.7].map((y) => ring(RADIUS, 0.032, { steps: 30, facets: 8 }).at(0, y, 0)),
    bars,
    ball(0.065, 10).at(0, HEIGHT * 1.08, 0),
    ring(0.075, 0.02, { steps: 14, facets: 6 })
      .turn(90, 0, 0)
      .at(0, HEIGHT * 1.2, 0),
  )
    .paint(GOLD)
    .gloss(0.5);
  const floor = drum(RADIUS + 0.08, 0.1, { top: RADIUS + 0.05, round: 0.04, facets: 28 })
    .paint('#c07a4c')
    .fade('#8f4f4a');

  return part('Cage')
    .add(
      part('CageFloor', baked(floor)),
      part('CageDome', baked(join(dome, lock.turn(0, 135, 0).at(0.33, 0.22, -0.33)))),
    )
    .animate([
      clip(
        'cage_idle',
        2.6,
        {
          CageDome: {
            turn: [
              [0, [0, 0, 0]],
              [0.65, [1.2, 0, 1.6]],
              [1.3, [0, 0, 0]],
              [1.95, [-1.2, 0, -1.6]],
              [2.6, [0, 0, 0]],
            ],
          },
        },
        { loop: true },
      ),
      clip('cage_die', 0.8, {
        CageDome: {
          at: [
            [0, [0, 0, 0]],
            [0.12, [0, -0.03, 0], 'out'],
            [0.5, [0, 1.5, 0], 'out'],
            [0.8, [0, 1.9, 0]],
          ],
          turn: [
            [0.12, [0, 0, 0]],
            [0.8, [24, 190, 18]],
          ],
          scale: [
            [0, [1, 1, 1]],
            [0.12, [1.08, 0.9, 1.08], 'out'],
            [0.3, [0.96, 1.1, 0.96]],
            [0.5, [1, 1, 1]],
            [0.8, [0.01, 0.01, 0.01], 'in'],
          ],
        },
        CageFloor: {
          scale: [
            [0.35, [1, 1, 1]],
            [0.75, [0.01, 0.01, 0.01], 'in'],
          ],
        },
      }),
    ]);
}

/** Rattles while it waits; what comes out of it shines. */
export function chest(): Part {
  const [wood, dark] = ['#d08247', '#a6563a'];
  const body = join(
    box(0.58, 0.3, 0.4, { round: 0.05, split: [3, 2, 2] })
      .at(0, 0.155, 0)
      .paint(wood)
      .fade(dark),
    [-0.2, 0.2].map((x) => box(0.08, 0.32, 0.43, { round: 0.025 }).at(x, 0.155, 0).paint(GOLD).gloss(0.45)),
    box(0.6, 0.05, 0.42, { round: 0.02 }).at(0, 0.3, 0).paint(GOLD).gloss(0.45),
    box(0.5, 0.04, 0.32, { round: 0.01 }).at(0, 0.32, 0).paint('#fff0a0').glow(),
  );
  const lid = join(
    clay(
      [
        limb([-0.16, 0, 0.2], [0.16, 0, 0.2], 0.2, 0.2, wood),
        cut(limb([0, -1.02, 0.2], [0, -1.02, 0.21], 1, 1, wood, { melt: 0.01 })),
      ],
      0.035,
    ),
    [-0.16, 0.16].map((x) =>
      ring(0.2, 0.032, { sweep: 180, steps: 16, facets: 6 })
        .turn(90, 90, 0)
        .at(x, 0, 0.2)
        .paint(GOLD)
        .gloss(0.45),
    ),
    box(0.14, 0.15, 0.06, { round: 0.025 }).at(0, -0.01, 0.41).paint('#ffe28a').gloss(0.5),
    ball(0.025, 8).at(0, -0.01, 0.445).paint('#6a3a3a'),
  );
  const shine = part('ChestShine')
    .at(0, 0.34, 0)
    .particles({
      playOnAwake: false,
      duration: 0.7,
      burst: 8,
      rate: 26,
      life: [0.5, 1],
      speed: [1, 2.2],
      spread: 28,
      radius: 0.16,
      size: [0.08, 0.17],
      colors: ['#fff6b0', '#ffd24a', '#ffffff'],
      look: 'star',
      gravity: 1.6,
      spin: [-1, 1],
      glow: true,
    });
  return part('Box')
    .add(part('ChestBody', baked(body)), part('ChestLid', baked(lid)).at(0, 0.325, -0.2), shine)
    .animate([
      clip(
        'box_InGameIdle01',
        2.2,
        {
          ChestBody: {
            turn: [
              [1.2, [0, 0, 0]],
              [1.32, [0, 0, 4]],
              [1.44, [0, 0, -4]],
              [1.56, [0, 0, 3]],
              [1.7, [0, 0, 0]],
            ],
          },
          ChestLid: {
            turn: [
              [1.2, [0, 0, 0]],
              [1.3, [-12, 0, 4]],
              [1.42, [0, 0, -4]],
              [1.52, [-14, 0, 3]],
              [1.68, [0, 0, 0]],
            ],
          },
        },
        { loop: true },
      ),
      clip('box_InGameIdle02', 0.9, {
        ChestBody: {
          scale: [
            [0, [1, 1, 1]],
            [0.14, [1.08, 0.86, 1.08], 'out'],
            [0.3, [0.95, 1.08, 0.95]],
            [0.5, [1, 1, 1]],
          ],
        },
        ChestLid: {
          turn: [
            [0.14, [0, 0, 0]],
            [0.36, [-125, 0, 0], 'out'],
            [0.52, [-98, 0, 0]],
            [0.66, [-108, 0, 0]],
          ],
        },
      }),
    ]);
}

const baked = (shape: Shape): Shape =>
  thin(shade(shape, { by: new Surface(shape), tint: '#a03f7a', reach: 0.35, rays: 20 }), 0.0015);
