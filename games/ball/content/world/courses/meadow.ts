import {
  arrows,
  at,
  bend,
  box,
  bricks,
  bump,
  type Course,
  checkpoint,
  coins,
  drift,
  gap,
  hammer,
  hill,
  post,
  pushBall,
  road,
  trampoline,
} from '../course/pieces';

/** Rails on both sides all the way: everyone gets home at the first try, and has knocked something over. */
export const firstRoll: Course = {
  name: 'First Roll',
  ground: { width: 5, left: 'rail', right: 'rail', tint: 0 },
  pieces: [
    road(32, {}, arrows(9), coins(15, 29, 6)),
    bend(45, { tint: 1 }, coins(2, 8, 3)),
    road(32, {}, bricks(24), coins(3, 19, 6, 0, 0)),
    bend(-45, { tint: 1 }),
    hill(24, -3, { tint: 3 }, arrows(4), coins(9, 21, 4)),
    road(24, {}, ...skittles(15), coins(2, 11, 4)),
    road(16, { tint: 2 }, checkpoint(8)),
    bend(-45, { tint: 1 }, coins(2, 8, 3, 1)),
    road(24, {}, coins(2, 12, 4, 1, -1), coins(13, 22, 4, -1, 1)),
    bend(90, { tint: 1 }, coins(3, 16, 5, 1)),
    road(32, {}, pushBall(12, -0.8), pushBall(17, 0.9), pushBall(22, -0.2), coins(2, 9, 3)),
    bend(-45, { tint: 1 }),
    hill(16, 2, { tint: 3 }),
    road(16, { tint: 2 }, checkpoint(8)),
    road(24, {}, bump(8), bump(12), bump(16), coins(6, 18, 4, 0, 0, 0.6)),
    hill(24, -2, { tint: 3 }, coins(4, 20, 5)),
    road(48, {}, bricks(26, 72), coins(4, 20, 5), arrows(32)),
  ],
};

function skittles(from: number) {
  return [
    [0, 0],
    [1.1, -0.6],
    [1.1, 0.6],
    [2.2, -1.2],
    [2.2, 0],
    [2.2, 1.2],
  ].map(([at, x]) => box(from + at, x, 'PushBox7'));
}

/** Kerbs take over from rails, posts stand in the way, and the first hammer swings, slowly. */
export const orchardLane: Course = {
  name: 'Orchard Lane',
  ground: { width: 4.8, left: 'kerb', right: 'kerb', tint: 1 },
  pieces: [
    road(24, {}, arrows(8), coins(13, 22, 4)),
    road(
      40,
      {},
      post(6, 0.9),
      post(14, -0.9),
      post(22, 0.9),
      post(30, -0.9),
      coins(3, 11, 3, -0.9),
      coins(12, 18, 2, 0.9),
      coins(20, 26, 2, -0.9),
      coins(28, 36, 3, 0.9),
    ),
    bend(-45, { tint: 2 }, coins(2, 8, 3)),
    road(24, {}, box(10, -1), box(10, 0.2), box(10, 1.4), box(10.6, -0.4), coins(16, 22, 3)),
    bend(45, { tint: 2 }),
    road(16, { tint: 0 }, checkpoint(8)),
    at(9, road(32, {}, hammer(16, { seconds: 4.6 }), arrows(4), coins(20, 30, 4))),
    hill(16, -2.4, { edge: 'rail', tint: 3 }, coins(3, 14, 4)),
    bend(90, { edge: 'rail', tint: 2 }, coins(3, 16, 5, -1)),
    road(24, {}, coins(2, 22, 6, 0, 0), pushBall(12, 0)),
    bend(-90, { edge: 'rail', tint: 2 }, coins(3, 16, 5, 1)),
    road(16, { tint: 0 }, checkpoint(8)),
    at(
      8,
      road(32, {}, hammer(9, { seconds: 4.2 }), hammer(20, { seconds: 4.2, phase: 0.5 }), coins(12, 17, 3)),
    ),
    hill(16, 2.4, { edge: 'rail', tint: 3 }),
    road(24, { width: 4 }, coins(3, 21, 6, -0.8, 0.8)),
    bend(45, { tint: 2 }),
    road(16, {}, bricks(10)),
    bend(-45, { tint: 2 }),
    road(40, {}, bump(6), bump(9), coins(12, 26, 5)),
  ],
};

/** Up into the clouds by trampoline, over a ferry, and down again. */
export const cloudHopper: Course = {
  name: 'Cloud Hopper',
  ground: { width: 4.6, left: 'kerb', right: 'kerb', tint: 3 },
  pieces: [
    road(24, {}, arrows(8), coins(13, 22, 4)),
    bend(45, { tint: 2 }),
    at(7, road(16, { width: 3.8, edge: 'rail' }, coins(2, 11, 4), trampoline(14.2))),
    ...jump(3),
    road(16, { tint: 0 }, checkpoint(8)),
    bend(-45, { tint: 2 }, coins(2, 8, 3)),
    road(24, {}, hammer(12, { seconds: 3.8 }), coins(15, 22, 3)),
    at(7, drift(7, { seconds: 6, reach: 1.6, width: 4.4 })),
    road(16, {}, coins(3, 13, 4)),
    at(7, drift(7, { seconds: 6, reach: 1.6, width: 4.4, phase: 0.5 })),
    road(16, { tint: 0 }, checkpoint(8)),
    hill(24, -3, { edge: 'rail', tint: 1 }, coins(4, 20, 6)),
    bend(-45, { edge: 'rail', tint: 2 }),
    road(32, {}, ...skittles(14), post(24, -1), post(24, 1), coins(2, 11, 4), coins(22, 28, 3)),
    bend(45, { tint: 2 }),
    at(7, road(16, { width: 3.8, edge: 'rail' }, coins(2, 11, 4), trampoline(14.2))),
    ...jump(3),
    road(16, { tint: 0 }, checkpoint(8)),
    hill(24, -3, { edge: 'rail', tint: 1 }, coins(4, 20, 6)),
    road(40, {}, bricks(20, 72), coins(4, 16, 4)),
  ],
};

/** From a trampoline onto a higher road, along an arch of coins. */
function jump(height: number) {
  return [gap(1.4, height), road(24, { edge: 'rail', tint: 1 }, coins(0, 9, 5, 0, 0, 4.5), arrows(16))];
}
