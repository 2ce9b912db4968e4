import { MathUtils, type Quaternion, Vector3 } from 'three';
import { type Clip, degrees, type Part, part, type Track } from '#content/model';
import type { Triple } from '#engine/scene/schema';
import { SPOT } from '../hand/anatomy';

interface View {
  at: Vector3;
  turn: Quaternion;
}

const camera = (at: Triple, to: Triple): { part: Part; view: View } => {
  const one = part('Main Camera')
    .at(...at)
    .aim(...to);
  return { part: one, view: { at: new Vector3(...at), turn: degrees(one.euler) } };
};

/**
 * Straight over the work spot, 18° from the plumb line: the stage is 0.18 wide there, so that a tool follows the finger
 * exactly. The angle counts across, because phones differ in height only.
 */
const ACROSS = 24.37;
const WORK = camera([0.07, 0.55, 0.535], [0.07, 0.15, 0.402]);
const HAND = camera([0.064, 1.02, 0.9], [0.064, 0, 0.41]).view;
/** A little to the side, to see the edge that is filed. */
const EDGE = camera([0.084, 0.545, 0.515], [0.071, 0.15, 0.392]).view;

const SECONDS = 0.9;
const RATE = 30;

function move(name: string, from: View, to: View): Clip {
  const times = Array.from({ length: Math.round(SECONDS * RATE) + 1 }, (_, i) => i / RATE);
  return {
    name,
    tracks: (rig): Track[] => {
      const lens = rig.find('Main Camera')!;
      const ways = times.map((time) => MathUtils.smootherstep(time / SECONDS, 0, 1));
      return [
        {
          part: lens,
          path: 'translation',
          times,
          values: ways.flatMap((way) => from.at.clone().lerp(to.at, way).toArray()),
        },
        {
          part: lens,
          path: 'rotation',
          times,
          values: ways.flatMap((way) => from.turn.clone().slerp(to.turn, way).toArray()),
        },
      ];
    },
  };
}

/** The camera of the table with what travels along: hints, and the shower at the end. */
export function cameraRig(hint: Part): Part {
  const lens = WORK.part.camera({ fov: 1, across: ACROSS, near: 0.05, far: 20 });
  const work = WORK.view;
  return part('CameraAll')
    .add(lens, shower(), hint, twinkle())
    .animate([
      move('idle', work, work),
      move('mozhijia', work, EDGE),
      move('mozhijiaBack', EDGE, work),
      move('ShowAll', work, HAND),
      move('Show', HAND, work),
      move('ShowBack', work, HAND),
    ]);
}

/** A few stars over the worked nail: this step is done. */
const twinkle = (): Part =>
  part('Twinkle')
    .at(SPOT.x, SPOT.y + 0.02, SPOT.z - 0.02)
    .particles({
      playOnAwake: false,
      duration: 0.3,
      burst: 9,
      rate: 24,
      life: [0.45, 0.9],
      speed: [0.02, 0.09],
      spread: 180,
      radius: 0.028,
      size: [0.006, 0.017],
      growth: [0.2, 1, 0],
      colors: ['#ffffff', '#fff3c4', '#ffd9ea'],
      fade: [1, 1, 0],
      drag: 2.5,
      spin: [-0.6, 0.6],
      look: 'star',
      glow: true,
    });

const shower = (): Part =>
  part('Particle')
    .at(0.07, 0.3, 0.36)
    .add(
      part('Confetti').particles({
        duration: 1.6,
        burst: 26,
        rate: 26,
        life: [1.3, 2.2],
        speed: [0.02, 0.14],
        spread: 180,
        radius: 0.13,
        size: [0.004, 0.009],
        growth: [1, 1, 0.8],
        colors: ['#ff6fa3', '#ffd23d', '#5fd0ff', '#86e04a', '#b18cff', '#ffffff'],
        fade: [1, 1, 0],
        gravity: -0.12,
        drag: 1,
        spin: [-1.5, 1.5],
        look: 'confetti',
      }),
      part('Hearts').particles({
        duration: 1.4,
        burst: 8,
        rate: 10,
        life: [1, 1.8],
        speed: [0.03, 0.1],
        spread: 180,
        radius: 0.1,
        size: [0.008, 0.016],
        growth: [0.4, 1, 0.9],
        colors: ['#ff6f98', '#ffb3cc', '#ffffff'],
        fade: [1, 1, 0],
        gravity: 0.02,
        drag: 1,
        look: 'heart',
      }),
    )
    .off();
