import { type Biped, ball, bothSides, egg, extrude, limb } from '#content/model';
import { ears, PET_FACE, pet } from './pet';

/** 龙: breathes warm air, at best. */
export function dragon(): Biped {
  const coat = '#45c9a4';
  const gold = '#ffd060';
  const one = pet({
    coat,
    belly: '#fff0b8',
    girth: 1.05,
    ear: [0.46, 0.16, -0.06],
    muzzle: [egg([0, -0.17, 0.36], [0.33, 0.17, 0.2], '#7fe0bd')],
  });
  const [frill] = ears(
    [
      limb([0.46, 0.16, -0.04], [0.78, 0.34, -0.08], 0.07, 0.025, '#ff9f5a'),
      limb([0.46, 0.08, -0.04], [0.82, 0.12, -0.08], 0.07, 0.025, '#ff9f5a', { melt: 0.08 }),
      limb([0.46, 0, -0.04], [0.74, -0.08, -0.08], 0.06, 0.025, '#ff9f5a', { melt: 0.08 }),
    ],
    [],
  );
  one.clay(frill, 0.024);
  one.clay(
    bothSides(
      limb([0.18, 0.42, -0.06], [0.26, 0.62, -0.14], 0.07, 0.06, gold),
      limb([0.26, 0.62, -0.14], [0.22, 0.82, -0.16], 0.06, 0.025, gold, { melt: 0.04 }),
    ),
    0.024,
  );
  const spike = (size: number) => ball([0.05, 0.14, 0.13], 10).scale(size).paint('#ff8a5c').fade('#ffc860');
  one.wear(
    ...[
      [0.5, 0.1, 1],
      [0.44, -0.22, 1.05],
      [0.2, -0.43, 1],
    ].map(([y, z, size]) =>
      spike(size)
        .turn(-z * 110 - 12, 0, 0)
        .at(0, y, z),
    ),
  );
  one.face({
    ...PET_FACE,
    eyes: [0.24, 0.07],
    mouth: [0, -0.25],
    smile: 'smile',
    mouthSize: 1.5,
    cheeks: [0.43, -0.06],
  });
  const skin = one.skin();
  one.wear(
    ...[-1, 1].map((s) => skin.stick(ball([0.03, 0.022, 0.012], 8), [s * 0.1, -0.1]).paint('#2a8f78')),
  );
  one.wear(
    ...[-1, 1].map((s) =>
      ball([0.03, 0.05, 0.025], 8)
        .at(s * 0.17, -0.285, 0.5)
        .paint('#ffffff'),
    ),
  );
  one.body.bend(
    [
      limb([0, 0.42, -0.22], [0, 0.22, -0.55], 0.2, 0.12, coat, { bone: 'tail' }),
      limb([0, 0.22, -0.55], [0.06, 0.32, -0.84], 0.12, 0.05, coat, { bone: 'tail', melt: 0.05 }),
    ],
    0.036,
  );
  one.body.ride(
    'tail',
    extrude(
      [
        [0, 0.2],
        [-0.14, 0],
        [0, -0.05],
        [0.14, 0],
      ],
      0.07,
      { bevel: 0.025 },
    )
      .turn(-50, 0, 0)
      .at(0.06, 0.34, -0.85)
      .paint('#ff9f5a'),
  );
  const wing = extrude(
    [
      [0, 0],
      [0.16, 0.3],
      [0.46, 0.36],
      [0.4, 0.16],
      [0.28, 0.12],
      [0.24, -0.04],
      [0.1, -0.04],
    ],
    0.06,
    { bevel: 0.02 },
  );
  for (const s of [-1, 1]) {
    const one2 = wing.turn(0, 28, 0).at(0.08, 0.78, -0.28).paint('#ffc860').fade('#ff8a5c');
    one.body.ride('chest', s < 0 ? one2.mirror() : one2);
  }
  return one;
}
