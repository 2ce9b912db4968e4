import { afterAll, beforeAll, expect, it } from 'vitest';
import { DeviceLab } from '../DeviceLab';
import { BallPhone } from './BallPhone';
import { lines } from './lines';

let lab: DeviceLab;
beforeAll(async () => {
  lab = await DeviceLab.open(process.env.WEB_ROOT);
});
afterAll(() => lab?.close());

it('leads a new player from the first screen to the second scene', async () => {
  const game = await BallPhone.open(lab);
  const gold = () => game.saved('Gold');

  // The sign-in covers the start view until it is claimed or closed.
  await game.screen('Sign');
  await game.tap('btn_putonglingqu');
  await game.screen('GameRun');
  expect(await gold()).toBe(100);

  // The controls wait a second; then the first touch offers a skin, and declining starts the run.
  await game.startView();
  await game.touch(360, 800);
  await game.screen('Push');
  await game.tap('btn_nothank');
  await game.until(({ GameGlobals }) => GameGlobals.curLevelManager!.isPlaying);
  // The guide stays until the ball has set off.
  const isGuided = () => game.ask(({ UIManager }) => UIManager.gameUI!.gameGuide.visible);
  await game.run(300);
  expect(await isGuided()).toBe(true);
  await game.playByHand(lines[0]);
  expect(await isGuided()).toBe(false);

  await game.screen('Win');
  expect(await game.saved('GuanQia')).toBe(2);
  const beforeWheel = await gold();
  await game.tap('btn_duobeilingqu');
  await game.screen('GameRun');
  const won = (await gold()) - beforeWheel;
  expect([200, 300, 400, 500]).toContain(won);

  // Level 2 goes on where level 1 ended, in the same scene.
  await game.start();
  await game.play(lines[1]);
  await game.tap('btn_putonglingqu');
  await game.screen('GameRun');
  await game.start();
  await game.play(lines[2]);

  await game.screen('Box');
  const beforeChests = await gold();
  await game.tap('BoxBtn1');
  await game.tap('BoxBtn5');
  expect((await gold()) - beforeChests).toBeGreaterThanOrEqual(50);
  await game.tap('btn_close');
  await game.screen('Win');
  await game.tap('btn_putonglingqu');

  await game.until(({ GameUserData }) => GameUserData.levelSceneId === 1);
  await game.start();
  expect(await game.saved('GuanQia')).toBe(4);

  const kept = await game.saved();
  await game.reload();
  await game.screen('GameRun');
  expect(await game.saved()).toEqual(kept);
  expect(game.phone.troubles).toEqual([]);
});
