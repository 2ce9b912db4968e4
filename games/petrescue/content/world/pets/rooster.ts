import { Biped, bothSides, egg, limb } from '#content/model';
import { PET_FACE } from './pet';

/** 鸡: early, loud, proud. */
export function rooster(): Biped {
  const coat = '#fffaf0';
  const red = '#f2505a';
  const beak = '#ffa93d';
  const one = new Biped({ ear: [0, 0.5, 0], tail: [0, 0.6, -0.3] });
  one.body.bend(
    [
      egg([0, 0.66, -0.03], [0.45, 0.4, 0.43], coat, { bone: 'hips' }),
      egg([0, 0.92, 0.02], [0.3, 0.28, 0.28], coat, { bone: 'chest', melt: 0.15 }),
      ...bothSides(
        limb([0.17, 0.42, 0], [0.17, 0.31, 0.01], 0.075, 0.06, beak, { bone: 'thighL', melt: 0.02 }),
        limb([0.17, 0.31, 0.01], [0.17, 0.12, 0], 0.06, 0.055, beak, { bone: 'shinL', melt: 0.02 }),
        egg([0.17, 0.07, 0.07], [0.13, 0.07, 0.18], beak, { bone: 'footL', melt: 0.03 }),
        egg([0.46, 0.82, 0], [0.1, 0.2, 0.2], '#ffe0b0', { bone: 'armL', turn: [0, 0, 50], melt: 0.03 }),
        egg([0.58, 0.72, -0.02], [0.08, 0.17, 0.15], '#ffc98a', {
          bone: 'handL',
          turn: [0, 0, 40],
          melt: 0.03,
        }),
      ),
    ],
    0.036,
  );
  one.skull([
    egg([0, 0.03, 0], [0.46, 0.43, 0.42], coat),
    egg([0, -0.12, 0.02], [0.5, 0.3, 0.41], coat, { melt: 0.2 }),
  ]);
  one.clay(
    [
      egg([0, 0.5, 0.2], [0.075, 0.13, 0.12], red),
      egg([0, 0.58, 0.02], [0.08, 0.17, 0.13], red, { melt: 0.05 }),
      egg([0, 0.52, -0.17], [0.075, 0.14, 0.12], red, { melt: 0.05 }),
      ...[-1, 1].map((s) => egg([s * 0.075, -0.33, 0.42], [0.07, 0.11, 0.06], red, { melt: 0.03 })),
    ],
    0.026,
  );
  one.clay(
    [
      egg([0, -0.09, 0.44], [0.13, 0.06, 0.15], beak),
      egg([0, -0.155, 0.42], [0.1, 0.05, 0.11], '#f0883a', { melt: 0.01, blur: 0.01 }),
    ],
    0.02,
  );
  one.face({ ...PET_FACE, eyes: [0.2, 0.05], mouth: null, cheeks: [0.34, -0.1] });
  const feathers: [number, number, string][] = [
    [-34, 0.5, '#59b7e8'],
    [-12, 0.62, '#ff7f6a'],
    [12, 0.62, '#ffc93f'],
    [34, 0.5, '#5fc97a'],
  ];
  one.body.bend(
    feathers.map(([lean, length, color]) =>
      egg(
        [-Math.sin((lean / 180) * Math.PI) * length * 0.6, 0.62 + length * 0.45, -0.5],
        [0.1, length * 0.55, 0.08],
        color,
        { turn: [-28, 0, lean], bone: 'tail', melt: 0.01, blur: 0.01 },
      ),
    ),
    0.032,
  );
  return one;
}
