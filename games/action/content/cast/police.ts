import {
  Biped,
  ball,
  bothSides,
  box,
  drum,
  egg,
  extrude,
  INK,
  join,
  limb,
  ring,
  type Shape,
  star,
  woolly,
} from '#content/model';
import type { Triple } from '#engine/scene/schema';
import { hair, person } from './townsfolk/person';

/** The force. One blue, one gold, one star, so that trouble is seen from afar; what each carries says what it does. */
export const BLUE = '#3b62d0';
const NAVY = '#263f96';
export const GOLD = '#ffd24a';

/** The peaked cap: `wide` is the radius of the head below it. Stands on the middle of its band. */
export const policeCap = (wide: number): Shape[] => [
  drum(wide * 1.02, 0.26 * wide * 2, { top: wide * 1.34, round: 0.07, facets: 24 })
    .at(0, 0.03, 0)
    .paint(BLUE)
    .fade(NAVY),
  drum(wide * 1.05, 0.12, { round: 0.03, facets: 24 })
    .at(0, -0.05, 0)
    .paint('#1f2c66'),
  drum(wide * 0.92, 0.05, { top: wide * 0.84, round: 0.02, facets: 20 })
    .scale(1, 1, 0.9)
    .turn(14, 0, 0)
    .at(0, -0.05, wide * 0.52)
    .paint('#2a2748')
    .gloss(0.6),
  extrude(star(0.3 * wide), 0.07, { steps: 1 })
    .turn(-16, 0, 0)
    .at(0, 0.25 * wide + 0.03, wide * 1.2)
    .paint(GOLD)
    .gloss(0.6),
];

const badge = (x: number, y: number, z: number, size = 0.1): Shape =>
  extrude(star(size), 0.05, { steps: 1 })
    .turn(-12, x * 80, 0)
    .at(x, y, z)
    .paint(GOLD)
    .gloss(0.6);

/** A cloud with a truncheon as long as itself. Comes close, and swings. */
export function sheep(): Biped {
  const one = woolly({
    wool: '#fffaf0',
    shade: '#dcb4cc',
    skin: '#f3b394',
    legs: '#5f4a66',
    feet: '#4a3852',
    curl: 1.2,
    grain: 0.045,
    armed: true,
  });
  one.face({ eyes: [0.19, 0], cheeks: [0.3, -0.14], blush: '#ff8f86', mouth: [0, -0.22], eyeSize: 1.05 });
  one.wear(
    one
      .skin()
      .stick(ball([0.06, 0.045, 0.04], 10), [0, -0.12], { lift: 0.01 })
      .paint('#c9655f')
      .gloss(0.9),
    ...policeCap(0.4).map((shape) => shape.turn(-8, 0, 6).at(0, 0.46, 0)),
  );
  return one;
}

/** Points forward out of the fist; white and red, to be seen coming. */
export const baton = (): Shape =>
  join(
    drum(0.06, 0.26, { round: 0.03, facets: 10 }).at(0, -0.16, 0).paint('#2a2748'),
    drum(0.09, 0.05, { round: 0.02, facets: 10 }).at(0, 0.09, 0).paint(GOLD),
    ...['#ff4f5f', '#fffaf2', '#ff4f5f', '#fffaf2'].map((color, i) =>
      drum(0.085 + i * 0.008, 0.21, { top: 0.093 + i * 0.008, round: i === 3 ? 0.08 : 0.01, facets: 12 })
        .at(0, 0.13 + i * 0.2, 0)
        .paint(color)
        .gloss(0.4),
    ),
  ).turn(90, 0, 0);

/** The chief: moustache, belly, dark glasses, and a pistol that looks small on him. */
export function officer(): Biped {
  const one = person({
    outfit: { torso: BLUE, legs: NAVY, feet: INK, girth: 1.2, waist: 0.5 },
    head: [0.88, 0.84],
    jaw: 1.16,
    armed: true,
    face: { brows: '#8a4a2a', cheeks: null, mouth: null, eyes: [0.16, 0] },
  });
  hair(one, '#8a4a2a', [], { wide: 0.89, high: 0.84 });
  const skin = one.skin();
  one.wear(
    ...[-1, 1].flatMap((s) => [
      skin
        .stick(ball([0.15, 0.11, 0.05], 12), [s * 0.155, 0.02], { lift: 0.04 })
        .paint('#2a2748')
        .gloss(1),
      skin
        .stick(ball([0.17, 0.075, 0.07], 12).turn(0, 0, s * -18), [s * 0.12, -0.19], { lift: 0.03 })
        .paint('#8a4a2a'),
    ]),
    box(0.1, 0.04, 0.04, { round: 0.015 }).at(0, 0.03, 0.44).paint(GOLD),
    ...policeCap(0.42).map((shape) => shape.turn(-8, 0, 0).at(0, 0.28, -0.02)),
  );
  one.body.ride(
    'chest',
    badge(0.2, 0.84, 0.33, 0.1),
    box(0.1, 0.3, 0.05, { round: 0.02 }).turn(-14, 0, 0).at(0, 0.84, 0.36).paint('#ff5f6d'),
    ...[-1, 1].map((s) =>
      box(0.2, 0.05, 0.2, { round: 0.02 })
        .turn(0, 0, -s * 22)
        .at(s * 0.27, 1.03, 0.02)
        .paint(GOLD),
    ),
  );
  one.body.ride(
    'hips',
    ring(0.435, 0.05, { steps: 22, facets: 6 }).scale(1, 1.2, 0.88).at(0, 0.54, 0.005).paint(INK),
    box(0.16, 0.13, 0.06, { round: 0.02 }).at(0, 0.54, 0.41).paint(GOLD).gloss(0.6),
  );
  one.body.ride('toolR', ...pistol([-0.61, 0.76, 0.12]));
  return one;
}

const pistol = ([x, y, z]: Triple): Shape[] => [
  box(0.1, 0.13, 0.42, { round: 0.04 })
    .at(x, y + 0.08, z + 0.14)
    .paint('#4a4668')
    .gloss(0.5),
  box(0.09, 0.2, 0.11, { round: 0.03 })
    .at(x, y - 0.04, z)
    .paint('#ff8a3a'),
  ring(0.05, 0.022, { steps: 12, facets: 5 })
    .turn(90, 0, 0)
    .at(x, y + 0.08, z + 0.36)
    .paint('#ff8a3a'),
];

/** Thin, nervous, one eye shut, and a rifle twice its length. Stays far away. */
export function rabbit(): Biped {
  const coat = '#fff1ee';
  const one = new Biped({ ear: [0.2, 0.36, -0.02], armed: true }).dress({
    torso: BLUE,
    hands: coat,
    legs: NAVY,
    feet: coat,
    girth: 0.76,
    waist: 0.5,
  });
  one.skull([
    egg([0, 0.02, 0], [0.42, 0.42, 0.4], coat),
    egg([0, -0.14, 0.04], [0.46, 0.27, 0.38], coat, { melt: 0.2 }),
    egg([0, -0.15, 0.36], [0.15, 0.1, 0.1], '#ffffff', { melt: 0.04 }),
  ]);
  one.clay(
    bothSides(
      limb([0.17, 0.32, -0.02], [0.26, 0.98, -0.08], 0.11, 0.15, coat, { bone: 'earL' }),
      limb([0.26, 0.98, -0.08], [0.32, 1.2, -0.1], 0.15, 0.08, coat, { bone: 'earL', melt: 0.05 }),
    ),
    0.04,
    (p, n, c) => void (n.z > 0.55 && p.y > 0.5 && p.y < 1.16 && c.set('#ff9fb4')),
  );
  one.face({
    eyes: [0.18, 0],
    eyeSize: 1.1,
    mouth: [0, -0.2],
    mouthSize: 0.75,
    cheeks: [0.31, -0.14],
    blush: '#ff9fae',
  });
  const skin = one.skin();
  one.wear(
    skin
      .stick(ball([0.055, 0.04, 0.035], 10), [0, -0.11], { lift: 0.01 })
      .paint('#f27a8a')
      .gloss(0.9),
    skin.stick(box(0.1, 0.11, 0.03, { round: 0.02 }), [0, -0.265], { lift: 0.01 }).paint('#fffdf8'),
    // Headset, and the green glass through which it looks at you.
    ring(0.45, 0.045, { sweep: 180, steps: 16, facets: 6 }).turn(90, 0, 0).at(0, 0.02, 0).paint(NAVY),
    ...[-1, 1].map((s) =>
      drum(0.12, 0.1, { round: 0.03, facets: 12 })
        .turn(0, 0, -s * 90)
        .at(s * 0.42, 0, 0)
        .paint(NAVY),
    ),
    skin
      .stick(drum(0.12, 0.12, { top: 0.14, round: 0.03, facets: 14 }).turn(90, 0, 0), [-0.18, 0], {
        lift: 0.03,
      })
      .paint('#2a2748'),
    skin
      .stick(ball([0.105, 0.105, 0.03], 12), [-0.18, 0], { lift: 0.15 })
      .paint('#5fffa0')
      .glow(0.9),
  );
  one.body.ride('tail', ball(0.16, 10).at(0, 0.5, -0.33).paint('#ffffff'));
  one.body.ride(
    'chest',
    badge(0.14, 0.86, 0.25, 0.09),
    ring(0.2, 0.05, { steps: 16, facets: 6 }).scale(1.1, 1, 1).at(0, 1, 0).paint(GOLD),
  );
  return one;
}

/** Held in the right fist, the barrel ahead. */
export const rifle = (): Shape =>
  join(
    box(0.11, 0.17, 0.62, { round: 0.05 }).at(0, 0.05, -0.14).paint('#e08a4a').fade('#a8583c'),
    box(0.1, 0.14, 0.66, { round: 0.04 }).at(0, 0.1, 0.34).paint('#4a4668'),
    drum(0.042, 1.15, { facets: 8 }).turn(90, 0, 0).at(0, 0.12, 0.6).paint('#6a6490').gloss(0.5),
    drum(0.075, 0.18, { round: 0.03, facets: 10 }).turn(90, 0, 0).at(0, 0.12, 1.7).paint('#ff5f4a'),
    drum(0.06, 0.42, { top: 0.085, round: 0.02, facets: 10 })
      .turn(90, 0, 0)
      .at(0, 0.27, 0.06)
      .paint('#2a2748'),
    ball([0.07, 0.07, 0.02], 10).at(0, 0.27, 0.48).paint('#5fffa0').glow(0.8),
  );
