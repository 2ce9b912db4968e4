/*
 * Builds `course.ls` out of parts: a road along +z, eight coins, a swinging hammer, a gate with a
 * finish, the ball, lights and a camera. Each builder returns its parts and `make` puts them into
 * one file. `course.ts` finds nodes by the names given here (`ball`, `Camera`, `Coin_Flat`), so a
 * new name has to be changed in both places.
 */
import type { Make } from '#content/make';
import { ball, box, clip, drum, gltf, join, type Part, part, ring } from '#content/model';
import type { SceneExtras } from '#engine/scene/schema';

/**
 * Four colors go with four stops, which rise from first to last.
 */
const SKY: SceneExtras['sky'] = {
  colors: ['#3f9fe6', '#a5e4f8', '#fff3e6', '#8fd0f5'],
  stops: [-0.8, -0.26, -0.04, 0.2],
  fog: { near: 34, far: 95, max: 0.85 },
  haze: { from: -5, to: -26, max: 0.75 },
};

/**
 * The tile color is picked by `(row + i) % 2`, which makes a checkerboard: row 0 starts with the
 * first color, row 1 with the second.
 */
const TILES = ['#fff6e6', '#ffd9ae'];

function road(): Part[] {
  const pieces: Part[] = [];
  for (let row = 0; row < 24; row++) {
    // Four tiles at x = -1.8, -0.6, 0.6 and 1.8. They are 1.18 wide at steps of 1.2, which leaves
    // a thin seam of 0.02.
    const tiles = [0, 1, 2, 3].map((i) =>
      box(1.18, 0.2, 1.18)
        .at(i * 1.2 - 1.8, -0.1, 0)
        .paint(TILES[(row + i) % 2]),
    );
    const body = box(4.8, 0.9, 1.2, { round: 0.05 }).at(0, -0.65, 0).paint('#ff8a5c').fade('#e2557a');
    // One plain box stands in for tiles and body together, from y = 0 down to -1.1. It is as deep
    // as the step between rows, so the ball rolls over no gaps where the seams are seen.
    pieces.push(
      part('Level', join(...tiles, body))
        .at(0, 0, row * 1.2)
        .solid({ kind: 'box', size: [4.8, 1.1, 1.2], center: [0, -0.55, 0] }, { friction: 1 }),
    );
    // Curbs on both sides, up to y = 0.36. Without friction they don't slow a ball that slides
    // along them.
    for (const side of [-1, 1]) {
      const color = row % 2 ? '#ff5f6d' : '#fffaf2';
      pieces.push(
        part('Lan', box(0.36, 0.42, 1.1, { round: 0.12 }).paint(color))
          .at(side * 2.3, 0.15, row * 1.2)
          .solid('box', { friction: 0 }),
      );
    }
  }
  return pieces;
}

function coins(): Part[] {
  const face = join(drum(0.45, 0.14).turn(90, 0, 0), ball(0.14).at(0, 0, 0.06))
    .paint('#ffc21f')
    .gloss(0.7);
  // The trigger sits on the outer part and the clip turns only the inner `coin`. The offsets 0,
  // 0.125 up to 0.875 keep the coins from spinning in step.
  return [0, 1, 2, 3, 4, 5, 6, 7].map((i) =>
    part('Coin_Flat')
      .at(Math.sin(i) * 1.2, 0.9, 6 + i * 1.5)
      .trigger({ kind: 'sphere', radius: 0.6 })
      .add(part('coin', face))
      .animate(
        [
          clip(
            'spin',
            2,
            {
              coin: {
                turn: [
                  [0, [0, 0, 0]],
                  [2, [0, 360, 0], 'even'],
                ],
              },
            },
            { loop: true },
          ),
        ],
        {
          play: 'spin',
          offset: i / 8,
        },
      ),
  );
}

function hammer(): Part {
  // Handle and head hang below the part's origin, so that a turn of the part swings them around
  // the handle's upper end. With the pivot at y = 4.6 the head's middle passes at 1.2, low enough
  // to hit the ball.
  const head = drum(0.7, 1.8, { round: 0.2 }).turn(0, 0, 90).at(0, -3.4, 0).paint('#ff4f74').fade('#a93a7c');
  const handle = box(0.25, 3, 0.25).at(0, -1.5, 0).paint('#ffe2b8');
  // The first and the last key are the same, so the loop has no jump. The key `Hammer` has to
  // match the name of the part below.
  const swing = clip(
    'swing',
    2.4,
    {
      Hammer: {
        turn: [
          [0, [0, 0, -65]],
          [1.2, [0, 0, 65]],
          [2.4, [0, 0, -65]],
        ],
      },
    },
    { loop: true },
  );
  return part('HammerSwing')
    .at(0, 4.6, 14)
    .add(part('Hammer', join(handle, head)).solid('box', { moving: true }))
    .animate([swing], { play: 'swing' });
}

function gate(): Part {
  const post = drum(0.3, 5).paint('#5a63c9').fade('#3a3f9e');
  const bar = drum(0.25, 6).turn(0, 0, 90).at(3, 0, 0).paint('#5a63c9');
  const knob = ball(0.5).paint('#ffc21f');
  const looks = join(
    post.at(-3, 2, 0),
    post.at(3, 2, 0),
    bar.at(0, 4.6, 0),
    knob.at(-3, 4.7, 0),
    knob.at(3, 4.7, 0),
  );
  // The gate is only looks. `Finish` lies 8 further on, at z = 22, and its confetti waits until
  // `course.ts` plays it when the ball enters the trigger.
  return part('Gate', looks)
    .at(0, 0, 14)
    .add(
      part('Finish')
        .at(0, 1, 8)
        .trigger({ kind: 'box', size: [5, 3, 0.5] })
        .particles({
          playOnAwake: false,
          duration: 0.1,
          burst: 40,
          life: [0.8, 1.6],
          speed: [4, 9],
          spread: 50,
          size: [0.3, 0.5],
          growth: [1, 1, 0.6],
          colors: ['#ff5f6d', '#ffc21f', '#35d0b0', '#a06bf0'],
          gravity: 12,
          spin: [-2, 2],
          look: 'confetti',
        }),
    );
}

/**
 * Starts 0.1 above the road and drops onto it. The two crossed rings let one see it roll.
 */
const player = (): Part =>
  part(
    'ball',
    join(
      ball(0.5, 32).paint('#ff9a3c'),
      ...[0, 90].map((turn) => ring(0.47, 0.07).turn(90, turn, 0).paint('#fff6e6')),
    ).gloss(0.5),
  )
    .at(0, 0.6, 1)
    .solid({ kind: 'sphere', radius: 0.5 }, { friction: 100.2 })
    .body({
      mass: 1.9,
      gravity: [0, -25, 0],
      linearDamping: 0.4,
      angularDamping: 0.01,
      rollingFriction: 0.004,
    });

const light = part('Sun').turn(-60, -150, 0);
// The result is dropped here, so this counts on `light()` changing the part itself.
light.light({ kind: 'sun', color: '#fff0d2', intensity: 2.6, shadow: { distance: 40, size: 20 } });
const sky = part('Sky').light({ kind: 'sky', color: '#d8ecff', ground: '#ffc9b0', intensity: 1.1 });
/**
 * Stands 7 behind the ball's start at z = 1, the same distance that `course.ts` keeps while it
 * follows.
 */
const camera = part('Camera').at(0, 7, -6).turn(-28, 180, 0).camera({ fov: 50, far: 300 });

/** A short course with one of everything. */
const make: Make = async (out) => {
  const parts = [...road(), ...coins(), hammer(), gate(), player(), light, sky, camera];
  await out.write('course.ls', await gltf(parts, { sky: SKY }));
};
export default make;
