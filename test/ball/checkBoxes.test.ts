import { afterAll, beforeAll, expect, it } from 'vitest';
import { DeviceLab } from '../DeviceLab';
import { BallPhone } from './BallPhone';

let lab: DeviceLab;
beforeAll(async () => {
  lab = await DeviceLab.open(process.env.WEB_ROOT);
});
afterAll(() => lab?.close());

it('with a ticked check box, the small link below claims what the large video button does', async () => {
  const record = { GuanQia: 2, UnlockHat: { 1: 1, 2: 1, 3: 1, 4: 1, 5: 1 }, signNum: 2 };
  const game = await BallPhone.open(lab, record, { online: 'strengthened' });
  // The online parameters arrive beside the game.
  await expect.poll(() => game.phone.view.evaluate('quvoSdk.isStrengthen()')).toBe(true);
  await game.screen('Sign');
  await game.tap('btn_close');
  await game.startView();

  await game.tap('signBtn');
  await game.screen('Sign');
  await game.tap('btn_lingqu');
  await game.screen('GameRun');
  expect(await game.saved()).toMatchObject({ Gold: 400, isSign: true, signNum: 3 });

  await game.touch(360, 800);
  await game.screen('Push');
  // A finger that comes down a little low still means the box.
  await game.run(60);
  const box = (await game.ask((page) => page.middleOf('checkBox')))!;
  for (const ticked of [false, true]) {
    await game.touch(box.x, box.y + 28);
    expect(await game.ask((page) => page.middleOf('checkMark') !== null)).toBe(ticked);
  }
  await game.tap('btn_lingqu');
  await game.until(({ GameGlobals }) => GameGlobals.curLevelManager!.isPlaying);
  expect(await game.ask(({ GameUserData }) => GameUserData.levelShowSkinId)).toBe(6);

  await game.ask(({ GameGlobals }) => GameGlobals.curPlayerControl!.loseBall());
  await game.screen('Fail');
  await game.tap('btn_lingqu');
  await game.until(({ GameGlobals }) => GameGlobals.curPlayerControl!.fuhuodianNum === 0);
  expect(await game.top()).toBe('GameRun');
});
