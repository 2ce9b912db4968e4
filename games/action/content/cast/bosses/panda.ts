/*
 * Builds a panda on the ready-made Biped instead of a hand-written skeleton. It dresses the body,
 * shapes the skull and ears, sets the face, and then adds the pieces that sit on the skin or ride
 * on bones. Markings are painted by brushes that test a point's position, so they depend on the
 * proportions used here.
 */
import { Color } from 'three';
import { Biped, ball, bothSides, box, egg, INK, ring } from '#content/model';

/** In the town, and when it falls to pieces. */
export const PANDA_SIZE = 2.3;

/** 熊猫: would rather sleep. Wakes up in a bad mood, and it shines out of his eyes. */
export function panda(): Biped {
  const white = '#fffaf2';
  const dark = '#4a3d5c';
  const ink = new Color(dark);
  const one = new Biped({ ear: [0.38, 0.4, -0.02] }).dress({
    torso: white,
    arms: dark,
    legs: dark,
    feet: dark,
    girth: 1.3,
    // Lays a dark band over the white torso above y 0.86: a point at y 1 turns dark, one at 0.7
    // stays as it was.
    brush: (p, _n, c) => void (p.y > 0.86 && Math.abs(p.x) < 0.5 && c.copy(ink)),
  });
  // The brush draws both eye patches at once by taking the absolute x. Their centre line leans
  // outwards as it goes down, from x 0.205 at y 0.12 to 0.304 at y -0.1, so the patches droop. The
  // z test keeps them off the back of the head.
  one.skull(
    [
      egg([0, 0.05, 0], [0.56, 0.47, 0.47], white),
      egg([0, -0.12, 0.03], [0.63, 0.34, 0.46], white, { melt: 0.2 }),
      egg([0, -0.16, 0.42], [0.2, 0.13, 0.12], white, { melt: 0.06 }),
    ],
    undefined,
    (p, _n, c) => {
      if (p.z > 0 && Math.hypot((Math.abs(p.x) - 0.25 + (p.y - 0.02) * 0.45) / 0.17, (p.y - 0.0) / 0.2) < 1)
        c.copy(ink);
    },
  );
  one.clay(bothSides(egg([0.42, 0.44, -0.04], [0.19, 0.19, 0.1], dark, { bone: 'earL' })));
  one.face({ eyes: [0.235, 0.02], eyeSize: 0.5, mouth: null, cheeks: [0.45, -0.18] });
  const skin = one.skin();
  // The glowing discs share the x and y given to face for the eyes. The pale one has a lift of
  // 0.06 against 0.02, so it stays visible in front of the red.
  one.wear(
    skin
      .stick(ball([0.08, 0.055, 0.05], 10), [0, -0.1], { lift: 0.01 })
      .paint(INK)
      .gloss(0.9),
    skin
      .line(
        [
          [-0.1, -0.27],
          [-0.05, -0.235],
          [0, -0.225],
          [0.05, -0.235],
          [0.1, -0.27],
        ],
        0.016,
      )
      .paint(INK),
    ...[-1, 1].flatMap((s) => [
      skin
        .stick(ball([0.125, 0.125, 0.05], 14), [s * 0.235, 0.02], { lift: 0.02 })
        .paint('#ff2f5a')
        .glow(1),
      skin
        .stick(ball([0.07, 0.07, 0.03], 10), [s * 0.235, 0.02], { lift: 0.06 })
        .paint('#fff2a8')
        .glow(1),
      // Lids half down: no blink needed to see the mood.
      skin
        .stick(box(0.33, 0.1, 0.1, { round: 0.04 }).turn(0, 0, s * 22), [s * 0.23, 0.16], { lift: 0.03 })
        .paint(dark),
    ]),
  );
  one.body.ride('tail', ball(0.13, 10).at(0, 0.46, -0.42).paint(dark));
  one.body.ride(
    'chest',
    ring(0.27, 0.09, { steps: 20, facets: 7 }).scale(1.2, 1, 1).at(0, 1.02, 0).paint('#ff5f5a'),
    ...[0, 1].map((i) =>
      box(0.2, 0.46, 0.07, { round: 0.03 })
        .turn(12 + i * 6, 0, i ? 16 : -14)
        .at(i ? 0.1 : -0.1, 0.84, -0.4)
        .paint('#ff5f5a')
        .fade('#c9305f'),
    ),
  );
  return one;
}
