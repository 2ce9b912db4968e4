import {
  ball,
  box,
  drum,
  extrude,
  join,
  lathe,
  type Paint,
  pipe,
  ring,
  type Shape,
  thin,
} from '#content/model';

const pole = (height: number, radius: number, paint: Paint): Shape =>
  lathe(
    [
      [radius, -0.7],
      [radius, height],
    ],
    { sharp: true, facets: 8 },
  ).paint(paint);

/** How they are held: a bracket at the road's edge. */
const foot = (paint: Paint): Shape =>
  box(0.5, 0.3, 0.5, { round: 0.1, steps: 1 }).at(0, -0.45, 0).paint(paint);

/** A pinwheel on a stick. */
export const pinwheel = (): Shape =>
  join(
    foot('#ffc233'),
    pole(1.9, 0.06, '#ffffff'),
    Array.from({ length: 6 }, (_, i) =>
      extrude(
        [
          [0, 0],
          [0.2, 0.16],
          [0.16, 0.62],
          [0, 0.66],
        ],
        0.05,
        { bevel: 0 },
      )
        .turn(0, 16, 0)
        .turn(0, 0, i * 60)
        .at(0, 1.9, -0.12)
        .paint(['#ff5f6d', '#ffc42e', '#35c4b0', '#59b7e8', '#a57bf2', '#ff9ab8'][i]),
    ),
    ball(0.1, 8).at(0, 1.9, -0.16).paint('#fffaf2').gloss(0.6),
  );

/** Three bulbs on a curled post. */
export const fairLamp = (): Shape =>
  join(
    foot('#ffc42e'),
    pole(1.9, 0.07, '#5a3fc0'),
    ring(0.28, 0.05, { steps: 14, facets: 5 }).turn(90, 0, 0).at(0, 1.55, 0).paint('#ffc42e'),
    [-0.34, 0, 0.34].map((x, i) =>
      ball(i === 1 ? 0.2 : 0.15, 9)
        .at(x, i === 1 ? 2.08 : 1.85, 0)
        .paint(['#ff9ab8', '#fff0a8', '#8ff0e8'][i])
        .glow(0.85),
    ),
  );

/** A sugar stick with a lantern. */
export const candyCane = (): Shape => {
  const cane = pipe(
    [
      [0, -0.6, 0],
      [0, 0.9, 0],
      [0, 1.7, 0],
      [0.1, 2.05, 0],
      [0.36, 2.15, 0],
      [0.58, 1.95, 0],
    ],
    0.085,
    { steps: 22, facets: 8 },
  ).paint((point, _normal, color) => {
    color.set(Math.sin((point.y + point.x) * 11) > 0 ? '#ff5f78' : '#ffffff');
  });
  return join(
    foot('#4a86e8'),
    cane.gloss(0.5),
    drum(0.13, 0.28, { top: 0.16, facets: 8, round: 0.03 }).at(0.58, 1.5, 0).paint('#ffe9a0').glow(0.8),
    drum(0.19, 0.1, { top: 0.04, facets: 8, round: 0.02 }).at(0.58, 1.78, 0).paint('#4a5fc8'),
  );
};

/** A slim mast with rings of light. */
export const beacon = (): Shape =>
  join(
    foot('#6f78f0'),
    thin(drum(0.13, 2.1, { top: 0.04, facets: 8, round: 0.03 }).at(0, -0.3, 0), 0.01).paint('#4a3fc0'),
    [0.5, 1, 1.45].map((y, i) =>
      ring(0.27 - i * 0.06, 0.045, { steps: 14, facets: 5 })
        .at(0, y, 0)
        .paint(i % 2 ? '#ff7ad0' : '#5ff0f0')
        .glow(0.9),
    ),
    ball(0.13, 8).at(0, 1.88, 0).paint('#fff6c8').glow(),
  );
