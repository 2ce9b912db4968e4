import { ball, clip, drum, extrude, join, type Key, type Part, part } from '#content/model';

const POLE = 1.3;
const RED = '#ff4f5f';
const WAVE = 1.6;

/** The cloth is three pieces, hinged one on another: how far each reaches from its hinge, and its height there. */
const PIECES = [
  { long: 0.27, high: 0.42 },
  { long: 0.23, high: 0.4 },
  { long: 0.26, high: 0.38 },
] as const;

/** Flies where a region begins. Whoever gets there is cheered with paper. */
export function flag(): Part {
  const pole = join(
    drum(0.034, POLE, { facets: 10, round: 0.01 }).paint('#a9623f').fade('#7d3f3a'),
    drum(0.1, 0.05, { facets: 12, round: 0.02 }).paint('#fff0d8'),
    ball(0.062, 10).at(0, POLE, 0).paint('#ffc63a').gloss(0.5),
  );
  const paper = part('FlagPaper')
    .at(0, POLE, 0)
    .particles({
      playOnAwake: false,
      duration: 0.5,
      burst: 30,
      rate: 50,
      life: [1.1, 1.9],
      speed: [4, 7.5],
      spread: 26,
      size: [0.16, 0.28],
      growth: [1, 1, 1, 0.4],
      colors: ['#ff5f8f', '#ffc21f', '#35b8ff', '#7ed957', '#ffffff'],
      look: 'confetti',
      gravity: 6,
      drag: 1.5,
      spin: [-1.6, 1.6],
    });
  return part('Flag')
    .add(part('FlagPole', pole), cloth().at(0.03, POLE - 0.27, 0), paper)
    .animate([
      clip('flag_wave', WAVE, waving(1, 16), { loop: true }),
      clip('flag_cheer', WAVE * 2, {
        ...waving(6, 26),
        Flag: {
          scale: [
            [0, [1, 1, 1]],
            [0.12, [1.15, 0.8, 1.15], 'out'],
            [0.3, [0.9, 1.22, 0.9]],
            [0.46, [1.05, 0.94, 1.05]],
            [0.6, [1, 1, 1]],
          ],
        },
      }),
    ]);
}

/** Each piece hangs on the one before. */
const cloth = (i = 0): Part => {
  const { long, high } = PIECES[i];
  const next = PIECES[i + 1];
  const end = (next?.high ?? high) / 2;
  const notch: [number, number][] = next ? [] : [[long - 0.13, 0]];
  const outline: [number, number][] = [[0, -high / 2], [long, -end], ...notch, [long, end], [0, high / 2]];
  const piece = part(`FlagCloth${i + 1}`, extrude(outline, 0.035, { bevel: 0.008, steps: 1 }).paint(RED));
  return next ? piece.add(cloth(i + 1).at(long, 0, 0)) : piece;
};

/** The wave runs out along the cloth, so many times in a clip. */
function waving(waves: number, degrees: number): Record<string, { turn: Key[] }> {
  const seconds = waves > 1 ? WAVE * 2 : WAVE;
  const moments = waves * 4;
  const sway = (piece: number): Key[] =>
    Array.from({ length: moments + 1 }, (_, i) => [
      (i / moments) * seconds,
      [0, Math.sin((i / 4 - piece / 4) * 2 * Math.PI) * degrees, 0],
    ]);
  return Object.fromEntries(PIECES.map((_, i) => [`FlagCloth${i + 1}`, { turn: sway(i) }]));
}
