import { afterAll, beforeAll, it } from 'vitest';
import { DeviceLab } from '../DeviceLab';
import { wins } from './wins';

let lab: DeviceLab;
beforeAll(async () => {
  lab = await DeviceLab.open();
});
afterAll(() => lab.close());

// The longest levels, side by side: first enough has to be broken for these to come.
it.concurrent.each([
  [5, 'four sheep'],
  [7, 'three bears'],
  [9, 'three rabbits'],
])('level %i: all the trouble there is, and %s', { timeout: 900_000 }, (level) =>
  wins(lab, level, ({ player, trouble }) => player.rampage(trouble, Number.POSITIVE_INFINITY)),
);
