import { arrows, bend, bricks, type Course, checkpoint, coins, hill, road } from '../course/pieces';

/** Rails on both sides all the way: everyone gets home at the first try. */
export const firstRoll: Course = {
  name: 'First Roll',
  ground: { width: 5, left: 'rail', right: 'rail', tint: 0 },
  pieces: [
    road(32, {}, arrows(8), coins(14, 28, 5)),
    bend(45, { tint: 1 }, coins(2, 8, 3)),
    road(24, {}, coins(4, 20, 5, 0, 1)),
    bend(-45, { tint: 1 }),
    hill(24, -3, {}, arrows(3)),
    road(32, {}, bricks(22), coins(4, 16, 4), coins(25, 30, 2)),
    checkpoint_(),
    bend(-45, { tint: 1 }),
    road(16, {}, coins(2, 14, 4, -1, 1)),
    bend(90, { tint: 1 }),
    road(16, {}, coins(2, 14, 4, 1, -1)),
    bend(-45, { tint: 1 }),
    hill(16, 2),
    road(40, {}, bricks(20), coins(4, 16, 4)),
  ],
};

function checkpoint_() {
  return road(16, { tint: 2 }, checkpoint(8));
}
