import { afterAll, beforeAll, expect, it } from 'vitest';
import { DeviceLab } from '../DeviceLab';
import { BallPhone, signedToday } from './BallPhone';
import { lines } from './lines';

let lab: DeviceLab;
let game: BallPhone;
beforeAll(async () => {
  lab = await DeviceLab.open(process.env.WEB_ROOT);
  game = await BallPhone.open(lab, signedToday);
});
afterAll(() => lab?.close());

it.each(lines.map((line, i) => [i + 1, line] as const))(
  'level %i can be finished by swipes',
  async (level, line) => {
    await game.reload({ GuanQia: level, ...signedToday });
    await game.start();
    let ticks = await game.play(line);
    for (let falls = 0; (await game.top()) === 'Fail'; falls++) {
      if (falls === 12) throw new Error('The course-runner falls again and again');
      await game.goOn();
      // Whoever has just missed a ferry waits a little longer for the next one.
      await game.run(40 * falls);
      ticks += await game.play(line);
    }
    console.log(`level ${level}: ${(ticks / 60).toFixed(0)} s`);
    expect(await game.top()).toBe(level % 3 === 0 ? 'Box' : 'Win');
  },
);
