import { type Pose as Bones, join, part, Shape, still } from '#content/model';
import { type Pose, portrait } from '#content/picture';
import { antlers, DEER, deer, HEAD, NECK } from '../../deer/deer';
import { wholeSuit } from '../../deer/suits';

const SKULL = NECK.at(-1)!;
let hero: Shape | undefined;

/** With its antlers, which follow the head. */
function withAntlers(): Shape {
  const horns = antlers().at(...HEAD);
  const head = Object.keys(DEER.bones).indexOf(SKULL);
  const joints = Float32Array.from({ length: horns.count * 4 }, () => head);
  const weights = Float32Array.from({ length: horns.count * 4 }, (_, i) => (i % 4 ? 0 : 1));
  return join(deer(9000), new Shape({ ...horns.vertices, joints, weights }, horns.index));
}

/** The hero as it is in the game, held in a pose; its neck bends by so many degrees: nod, turn, lean. */
function posed([nod, turn, lean]: [number, number, number], level: number, more: Bones): Shape {
  hero ??= withAntlers();
  const neck = NECK.slice(0, -1).map((bone) => [bone, [nod / 6, turn / 6, lean / 6]]);
  const head = [SKULL, [-nod * level, -turn * level, -lean * level]];
  return still(hero, DEER, { ...Object.fromEntries([...neck, head]), ...more });
}

const shot = (model: Shape, size: number, pose: Pose): Promise<Buffer> =>
  portrait(part('portrait', model), size, pose);

/** Curious, from the front: for the ring beside its health. */
export const heroFace = (): Promise<Buffer> =>
  shot(posed([6, 14, 16], 0.4, { earL: [0, -12, 22], earR: [0, 10, 6] }).at(0, -2.36, 0), 260, {
    reach: 0.84,
    turn: [6, -6, 0],
  });

/** Looks into the picture with a bent neck. */
export const heroPeeking = (size: number): Promise<Buffer> =>
  shot(posed([8, 16, 20], 0.5, { earL: [0, -12, 24], earR: [0, 10, 4] }).at(0, -1.62, 0), size, {
    reach: 1.72,
    turn: [4, -18, 0],
  });

/** Neck straight up, seen from the front: its middle can be stretched. */
export const heroUpright = (size: number): Promise<Buffer> =>
  shot(posed([0, 0, 0], 0, { earL: [0, 0, 14], earR: [0, 0, -14] }).at(0, -1.65, 0), size, { reach: 1.75 });

/** The whole deer in a suit, half from the side. */
export function heroInSuit(suit: 'plain' | 'fortune' | 'christmas', size: number): Promise<Buffer> {
  const worn = suit === 'plain' ? antlers().at(...HEAD) : wholeSuit(suit, DEER);
  const figure = part('portrait').add(
    [deer(9000), worn].map((shape, i) => part(`layer${i}`, shape.at(0, -1.68, 0))),
  );
  return portrait(figure, size, { reach: 1.8, turn: [6, -32, 0] });
}
