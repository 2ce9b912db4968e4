import { type Biped, ball, box, egg, figure, limb, type Part, part, type Table } from '#content/model';
import { nose, PET_FACE, pet } from './pets/pet';
import { hammer, saw } from './tools';

const STANDING = { footL: [0.04, 0, 0.02, 0], footR: [0.04, 0, -0.04, 0] };

/** The hammer up, and down on the plank. */
// biome-ignore format: one row, one moment
const fix: Table = { seconds: 0.56, loop: true, rows: [
  [0.00, { ...STANDING, armR: [4, 0, 118], handR: [0, 0, 14], armL: [-20, 0, 16], chest: [-12, -14, 0],
           head: [4, 8, 0], shift: [0, -0.02, 0], squash: [0.05], tail: [0, 0, 0] }],
  [0.42, { armR: [-58, 0, -4], handR: [-6, 0, 0], armL: [20, 0, 30], chest: [24, 8, 0],
           head: [-8, 0, 0], shift: [0, -0.09, 0.03], squash: [-0.07], tail: [-30, 0, 0] }, 'in'],
  [0.54, { armR: [-52, 0, -4], chest: [20, 8, 0], shift: [0, -0.08, 0.03] }],
] };

/** Back and forth with the saw. */
// biome-ignore format: one row, one moment
const sawing: Table = { seconds: 0.5, loop: true, rows: [
  [0.0, { ...STANDING, armR: [-50, 0, -10], handR: [-10, 0, 0], armL: [-52, 0, 8], chest: [12, -16, 0],
          head: [6, 12, 0], shift: [0, -0.05, -0.05], tail: [0, 18, 0] }],
  [0.5, { armR: [-84, 0, -10], handR: [-4, 0, 0], armL: [-72, 0, 8], chest: [22, 14, 0],
          head: [4, -8, 0], shift: [0, -0.07, 0.05], tail: [0, -18, 0] }],
] };

/** The beaver from the planks' own workshop. */
export function fixer(): Part {
  const coat = '#a8684a';
  const one: Biped = pet({
    coat,
    belly: '#f2cfa4',
    feet: '#e8945a',
    girth: 1.1,
    tail: [0, 0.3, -0.3],
    muzzle: [egg([0, -0.16, 0.41], [0.24, 0.15, 0.13], '#f2cfa4')],
  });
  one.clay(
    [-1, 1].map((side) =>
      egg([side * 0.44, 0.3, -0.02], [0.12, 0.12, 0.07], coat, { bone: side > 0 ? 'earL' : 'earR' }),
    ),
  );
  one.face({ ...PET_FACE, eyes: [0.235, 0.02], mouth: [0, -0.19] });
  one.wear(
    ...nose(one, -0.08, 1.15),
    ...[-1, 1].map((side) =>
      box(0.07, 0.11, 0.03, { round: 0.012 })
        .at(side * 0.037, -0.27, 0.5)
        .paint('#fffdf4'),
    ),
    ball([0.47, 0.34, 0.46], 20).at(0, 0.32, -0.03).paint('#ffc928').gloss(0.3),
    ball([0.52, 0.05, 0.56], 20).at(0, 0.32, 0.05).paint('#f0a81e').gloss(0.3),
  );
  one.body.bend(
    [
      limb([0, 0.3, -0.3], [0, 0.16, -0.46], 0.12, 0.1, '#7a4a3f', { bone: 'tail' }),
      egg([0, 0.14, -0.72], [0.2, 0.05, 0.32], '#7a4a3f', { bone: 'tail', melt: 0.05 }),
    ],
    0.032,
  );
  const made = figure('FixRole', {
    frame: one.frame,
    layers: { fixer: one.body.finish(4200) },
    clips: { fix, saw: sawing },
    scale: 0.5,
  });
  const chips = {
    loop: true,
    duration: 1,
    life: [0.3, 0.6] as [number, number],
    speed: [1, 2.4] as [number, number],
    gravity: 7,
    colors: ['#f5bd7c', '#e09a52', '#fff0c8'],
  };
  made.find('handR')!.add(
    part('FxChuizi', hammer().turn(0, 90, 0))
      .at(-0.16, -0.12, 0.05)
      .turn(165, 0, 0)
      .add(
        part('Sparks')
          .at(0, 0.78, 0.3)
          .particles({ ...chips, rate: 14, spread: 70, size: [0.05, 0.11], look: 'star', spin: [-2, 2] }),
      ),
    part('FxSaw', saw().turn(0, 0, -90).turn(0, -90, 0))
      .at(-0.16, -0.1, 0.05)
      .turn(0, -90, 0)
      .add(
        part('Sawdust')
          .at(0, -0.5, 0)
          .particles({ ...chips, rate: 40, spread: 60, size: [0.03, 0.07], look: 'dot' }),
      ),
  );
  return made.off();
}
