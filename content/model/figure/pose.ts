import { MathUtils } from 'three';
import type { ClipData } from '#engine/scene/schema';
import { EASES, type Ease } from '../clip';
import { otherSide } from './skeleton';

/**
 * What each part does at a moment: a bone [nod, turn, lean] in degrees; `shift` [x, y, z] moves the hips; `fall`
 * [x, y, z] the whole figure; `grow` [amount] makes it larger; `squash` [amount] fattens or stretches; `blink` [0..1]; a foot [x, y, z, toe-down degrees]
 * leaves the spot where it stands. All of it on top of the stance, all written for the left side.
 */
export type Pose = Record<string, number[]>;

/** A part that a row leaves out travels on to its next value. "home" sends all parts back to the stance. */
export type Row = [at: number, pose: Pose | 'home', ease?: Ease, event?: string];

export interface Gait {
  /** How far a foot travels back under the body while it stands. */
  stride: number;
  /** Share of the cycle that a foot stands: above 0.5 is a walk, below a run. */
  ground: number;
  lift: number;
  /** Degrees of push-off and of heel strike. */
  toe: number;
  heel: number;
  /** When each foot lands; one that is left out is posed by the rows alone. */
  starts: Record<string, number>;
}

/** A clip as a table: moments from 0 to 1, each with the parts that matter then. */
export interface Table extends Omit<ClipData, 'name'> {
  seconds: number;
  /** Only half the cycle is written; the other half swaps left and right. */
  mirrored?: boolean;
  gait?: Gait;
  rows: Row[];
}

const REST = [0, 0, 0, 0];

/** All rows of a table, the mirrored half written out. */
export function fullRows({ rows, mirrored }: Table): Row[] {
  return mirrored ? [...rows, ...rows.map(otherHalf)] : rows;
}

function otherHalf([at, pose, ease, event]: Row): Row {
  if (pose === 'home') return [at + 0.5, pose, ease, event];
  const swapped = Object.entries(pose).map(([part, values]): [string, number[]] => {
    const [a, b, c] = values;
    if (/[LR]$/.test(part)) return [otherSide(part), values];
    if (part === 'squash' || part === 'blink' || part === 'grow') return [part, values];
    if (part === 'shift' || part === 'fall') return [part, [-a, b, c]];
    return [part, [a, -b, -c]];
  });
  return [at + 0.5, Object.fromEntries(swapped), ease, event];
}

/** What one part does at a moment. With `step`, a foot that changes its spot is lifted by that share of the way. */
export function partAt(rows: Row[], loop: boolean, part: string, moment: number, step = 0): number[] {
  const keys = rows.flatMap(([at, pose, ease = 'soft']) => {
    const value = pose === 'home' ? REST : pose[part];
    return value ? [{ at: loop ? at % 1 : at, value, ease }] : [];
  });
  if (!keys.length) return REST;
  keys.sort((a, b) => a.at - b.at);
  const [first, last] = [keys[0], keys[keys.length - 1]];
  keys.unshift(loop ? { ...last, at: last.at - 1 } : { at: -1e-6, value: REST, ease: 'soft' });
  keys.push({ ...(loop ? first : last), at: loop ? first.at + 1 : 2 });
  const next = keys.findIndex((key) => key.at > moment);
  const [from, to] = [keys[next - 1], keys[next]];
  const way = EASES[to.ease]((moment - from.at) / (to.at - from.at));
  const now = REST.map((_, i) => MathUtils.lerp(from.value[i] ?? 0, to.value[i] ?? 0, way));
  now[1] +=
    step * Math.sin(Math.PI * way) * Math.hypot(to.value[0] - from.value[0], to.value[2] - from.value[2]);
  return now;
}

/** Where a walking foot is: on the ground it runs back at the walker's own speed, in the air it swings forward. */
export function stepOf(
  { stride, ground, lift, toe, heel, starts }: Gait,
  foot: string,
  moment: number,
): number[] {
  const phase = (moment - starts[foot] + 1) % 1;
  if (phase < ground) {
    const share = phase / ground;
    const landing = Math.max(0, 1 - share / 0.16);
    const leaving = Math.max(0, (share - 0.6) / 0.4) ** 1.6;
    return [0, 0, stride * (0.5 - share), toe * leaving - heel * landing];
  }
  const share = (phase - ground) / (1 - ground);
  // It leaves and meets the ground at the ground's own speed, or it would skid as it lands.
  const drag = (1 - ground) / ground;
  const reach = share * share * (3 - 2 * share) - drag * share * (1 - share) * (1 - 2 * share);
  return [
    0,
    lift * Math.sin(Math.PI * share ** 0.8),
    stride * (reach - 0.5),
    MathUtils.lerp(toe, -heel, EASES.soft(share)),
  ];
}
