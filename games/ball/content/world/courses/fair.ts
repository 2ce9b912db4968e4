import {
  arrows,
  at,
  bend,
  box,
  bricks,
  type Course,
  checkpoint,
  coins,
  gap,
  hammer,
  hill,
  hoop,
  piston,
  post,
  pushBall,
  road,
  seesaw,
  skittles,
  slalom,
  spin,
  sweeper,
  type Thing,
} from '../course/pieces';

/** Up and down and up again, and once across nothing at all: speed is what carries you. */
export const bigDipper: Course = {
  name: 'Big Dipper',
  ground: { width: 4.4, left: 'kerb', right: 'kerb', tint: 0 },
  pieces: [
    // Over the edge with the first push.
    road(8, {}, arrows(4)),
    at(13, hill(20, -4, { edge: 'rail', tint: 1 }, ...hoop(9))),
    at(13, road(16, { tint: 1 }, ...skittles(4), ...hoop(14))),
    at(12, hill(20, 3.2, { tint: 2 }, ...slalom(8, 9, 0.9), coins(13, 18, 3))),
    at(12, road(16, {}, pushBall(4, 0.6), ...hoop(13))),
    at(13, hill(20, -4, { tint: 1 }, ...slalom(6, 9, -0.9), ...hoop(16))),
    at(13, road(16, {}, bricks(9, 72))),
    bend(45, { tint: 2 }, ...slalom(4, 10, 0.9, -0.9), ...hoop(24)),
    road(16, { tint: 3 }, checkpoint(4), ...skittles(12)),
    at(9, road(16, {}, piston(8, 'left', { seconds: 3.6 }), coins(10, 14, 2))),
    at(9, road(24, {}, ...slalom(2, 9, 0.9), piston(12, 'right', { seconds: 3.4, phase: 0.5 }), ...hoop(21))),
    bend(-45, { tint: 2 }, ...slalom(5, 9, -0.9), pushBall(14, 0.4), ...hoop(24)),
    hill(24, 4, { tint: 1 }, ...slalom(6, 9, 0.9, -0.9), coins(19, 22, 2)),
    road(16, { tint: 3 }, checkpoint(4), ...hoop(13)),
    at(15, hill(20, -4, { edge: 'rail', tint: 1 }, arrows(2), ...hoop(14))),
    at(15, road(8, { edge: 'rail' }, arrows(3))),
    at(13, gap(2, -1.2)),
    at(11, road(24, { width: 5.6, edge: 'rail', tint: 2 }, ...skittles(11), ...hoop(21))),
    hill(24, 4, { tint: 1 }, ...slalom(6, 9, 0.9, -0.9)),
    at(9, road(24, {}, box(2, 0, 'PushBox13'), hammer(11, { seconds: 3.6 }), ...hoop(20))),
    bend(-22.5, { tint: 2 }, ...slalom(6, 9, -0.9)),
    bend(22.5, { tint: 2 }, ...slalom(1, 9, 0.9), ...hoop(10)),
    road(48, {}, ...slalom(5, 9, -0.9), ...hoop(15), bricks(26, 72)),
  ],
};

/** Round tables turn under the ball, angry blocks dart out, and a slide winds down past the lighthouse. */
export const merryGoRound: Course = {
  name: 'Merry-Go-Round',
  ground: { width: 4.4, left: 'kerb', right: 'kerb', tint: 2 },
  pieces: [
    // Straight onto the first table.
    road(12, { edge: 'rail' }, arrows(5)),
    at(8, spin(12, { seconds: 13 }, coins(2, 10, 4))),
    road(16, { edge: 'rail' }, ...skittles(4), ...hoop(13)),
    at(8, spin(12, { seconds: -12 }, coins(2, 10, 4))),
    road(16, { tint: 0 }, checkpoint(6), pushBall(14, 0.5)),
    bend(-22.5, { tint: 1, edge: 'rail' }, ...hoop(8)),
    // No rail on the piston's side: it would dart out through it.
    at(8, road(16, { right: 'rail' }, piston(4, 'left', { seconds: 3.8 }), ...slalom(13, 8, 0.9))),
    at(
      8,
      road(
        24,
        {},
        piston(6, 'right', { seconds: 3.8, phase: 0.33 }),
        coins(8, 11, 2),
        piston(15, 'left', { seconds: 3.8, phase: 0.66 }),
      ),
    ),
    bend(22.5, { tint: 1 }, ...hoop(1), ...slalom(10, 9, -0.9)),
    road(16, { tint: 0 }, checkpoint(5), ...skittles(13)),
    // The slide.
    bend(45, { height: -3, edge: 'rail', tint: 3 }, ...hoop(8), ...slalom(18, 9, 0.9), ...hoop(27)),
    bend(
      -67.5,
      { height: -4.5, edge: 'rail', tint: 3 },
      ...slalom(5, 10, -0.9, 0.9),
      ...hoop(25),
      ...slalom(34, 9, -0.9),
      ...hoop(43),
    ),
    bend(22.5, { height: -1.5, tint: 3 }, ...slalom(6, 9, 0.9), coins(9, 14, 3)),
    at(
      7,
      road(
        24,
        { width: 6.2, edge: 'rail' },
        sweeper(9, { arm: 2, seconds: 5.4 }),
        coins(2, 16, 4, 2, 2),
        ...hoop(20),
      ),
    ),
    road(16, { tint: 0 }, checkpoint(7)),
    at(8, spin(16, { seconds: 15 }, post(8, 0), coins(3, 13, 4, -2.2))),
    road(16, {}, ...hoop(4), pushBall(13, -0.4)),
    at(8, road(24, {}, hammer(6, { seconds: 4 }), ...slalom(14, 8, 0.9), ...hoop(22))),
    hill(16, 2.4, { edge: 'rail', tint: 3 }, ...slalom(8, 8, -0.9)),
    // Nothing loose before a seesaw: it would roll to the far end and hold that down.
    road(16, { tint: 0 }, checkpoint(4), ...hoop(12)),
    // The plank rises by 0.12 a metre towards its far end. Coins behind its middle would lie in the wood.
    at(
      7,
      seesaw(
        10,
        { width: 4.6 },
        ...[1.5, 3.2, 4.9].map((at): Thing => ({ kind: 'coin', at, height: 0.62 + 0.12 * at })),
      ),
    ),
    road(16, { edge: 'rail' }, ...hoop(4), box(12, -0.9), box(12, 0.6)),
    at(7, spin(12, { seconds: 12 }, coins(2, 10, 4))),
    road(48, { edge: 'rail' }, ...hoop(5), pushBall(13, 0.8), pushBall(15, -0.6), bricks(26, 72)),
  ],
};
