import { afterAll, beforeAll, expect, it } from 'vitest';
import { PhoneShop } from '../phone';
import { lines } from './lines';
import { BallPhone, signedToday } from './openGame';

let shop: PhoneShop;
beforeAll(async () => {
  shop = await PhoneShop.open(process.env.WEB_ROOT);
});
afterAll(() => shop?.close());

/** Level 3 begins with a jump: who dawdles falls short of it. */
const dawdle = lines[2].map((point) => ({ ...point, pace: 3 }));

it('takes a ball for a fall, carries on by video, and fills up again when all are gone', async () => {
  const game = await BallPhone.open(shop, { GuanQia: 3, Blood: 2, ...signedToday });
  await game.start();

  await game.play(dawdle);
  await game.screen('Fail');
  expect(await game.saved('Blood')).toBe(1);

  // The video carries the ball to the first checkpoint, which gives the ball back.
  await game.tap('getBtn');
  await game.until(({ GameGlobals }) => GameGlobals.curPlayerControl?.fuhuodianNum === 0);
  await game.run(60);
  expect(await game.saved('Blood')).toBe(2);
  expect(
    await game.ask(({ GameGlobals }) => GameGlobals.curLevelManager!.playerRigidbody.velocity.length()),
  ).toBeLessThan(2);

  // Back to the jump, twice.
  for (const left of [1, 0]) {
    await game.phone.view.evaluate('game.GameGlobals.curPlayerControl.loseBall()');
    await game.screen('Fail');
    expect(await game.saved('Blood')).toBe(left);
    if (left > 0) await game.tap('btn_nothank');
  }
  await game.tap('getBtn2');
  await game.screen('GameRun');
  expect(await game.saved('Blood')).toBe(4);
  expect(await game.ask(({ GameGlobals }) => GameGlobals.curLevelManager!.isPlaying)).toBe(true);
  expect(game.phone.troubles).toEqual([]);
});
