import { afterAll, beforeAll, expect, it } from 'vitest';
import type { Image } from '#engine';
import { loseFile } from '../browser';
import { DeviceLab } from '../DeviceLab';
import { SalonPhone } from './SalonPhone';

let lab: DeviceLab;
beforeAll(async () => {
  lab = await DeviceLab.open(process.env.WEB_ROOT);
});
afterAll(() => lab?.close());

/** Somebody who has played before, with some gold. */
const regular = (gold: number, more = {}) => ({
  'sevro-notfirstGameTry': 'true',
  'game-userdata': JSON.stringify({ gold }),
  ...more,
});

it('leads a new player through two levels to three free looks, and keeps them', async () => {
  const game = await SalonPhone.open(lab);
  await game.home();
  await game.tap('btnPlayer');
  await game.screen('MainLayer');
  await game.playLevel();
  await game.tap('getBtn');
  await game.home();
  expect(await game.gold()).toBe(100);

  // From the second game on an offer comes first. This one is declined.
  await game.tap('btnPlayer');
  await game.screen('TryUseDialog');
  await game.tap('passBtn');
  await game.screen('MainLayer');
  await game.playLevel();
  await game.phone.answer({ video: 'refused' });
  await game.tap('adGetBtn');
  await game.until(({ said }) => said('未完成'));
  expect([await game.gold(), await game.ask(({ screens }) => screens.at(-1))]).toEqual([100, 'ShowOffView']);
  await game.phone.answer({ video: 'watched' });
  await game.tap('adGetBtn');
  await game.screen('UnlockNewDialog');
  expect(await game.gold()).toBe(400);
  expect(JSON.parse((await game.stored('UnlockData'))!)).toMatchObject({
    4: expect.objectContaining({ 0: 1, 1: 1, 2: 0 }),
    5: expect.objectContaining({ 0: 1, 1: 0 }),
  });
  await game.tap('closeBtn');
  await game.home();

  await game.reload();
  await game.home();
  expect(await game.ask(({ ManicureSession }) => ManicureSession.nCurScene)).toBe(3);
  expect(game.phone.troubles).toEqual([]);
});

it('a palm that comes and goes stops no finger that works', async () => {
  const game = await SalonPhone.open(lab, { CurScene: '3' });
  const step = () => game.ask(({ ManicureSession }) => ManicureSession.nSteps);
  await game.home();
  await game.tap('btnPlayer');
  await game.screen('MainLayer');
  while ((await step()) < 3) await game.playLevel(10);
  await game.fingers.press(400, 700);
  await game.fingers.press(600, 1000, 1);
  await game.run(5);
  await game.fingers.lift(1);
  await game.until(({ ManicureSession }) => ManicureSession.nSteps === 4);
});

it('sells a tool, which is in the hand from then on', async () => {
  const game = await SalonPhone.open(lab, regular(1200));
  await game.home();
  await game.tap('btnShop');
  await game.screen('ShopDialog');
  await game.tap('list/2');
  await game.tap('selectBtn');
  expect(await game.gold()).toBe(200);
  await game.tap('list/3');
  await game.tap('videoBtn');
  await game.until(({ ManicureSession }) => ManicureSession.shopTools[1][3] === 1);
  await game.tap('closeBtn');
  await game.home();
  await game.reload();
  await game.home();
  expect(await game.ask(({ ManicureSession }) => ManicureSession.shopTools[1])).toEqual([2, 0, 2, 1, 0, 0]);
  expect(await game.ask(({ ManicureSession, skinOf }) => skinOf(ManicureSession.curTool!))).toBe(
    'Polisher004',
  );
  expect(game.phone.troubles).toEqual([]);
});

it('shows the card and the file that are for sale, and works with them once they are bought', async () => {
  const game = await SalonPhone.open(lab, regular(2000, { CurScene: '3' }));
  await game.home();
  await game.tap('btnShop');
  await game.screen('ShopDialog');
  await game.tap('tabBtn2');
  await game.tap('list/1');
  await game.until(({ turntable }) => turntable().join() === 'Ruler 2_2');
  await game.tap('selectBtn');
  await game.tap('tabBtn3');
  await game.tap('list/3');
  await game.until(({ turntable }) => turntable().join() === 'Knife002 3_4');
  await game.tap('selectBtn');
  await game.tap('closeBtn');
  await game.home();
  await game.tap('btnPlayer');
  await game.screen('TryUseDialog');
  await game.tap('passBtn');
  await game.until(
    ({ ManicureScene, skinOf }) => skinOf(ManicureScene.instance.salon.gameNode.find('Ruler')!) === '2_2',
  );
  while ((await game.ask(({ ManicureSession }) => ManicureSession.nGameState)) !== 3)
    await game.playLevel(20);
  await game.until(({ ManicureScene, skinOf }) => {
    const file = ManicureScene.instance.salon.gameNode.find('Nail_yuan')?.find('Knife002');
    return !!file && skinOf(file) === '3_4';
  });
  expect(game.phone.troubles).toEqual([]);
});

it('opens no shop without its pictures, and fills the cards of the looks when theirs come late', async () => {
  const game = await SalonPhone.open(lab, { CurScene: '4' });
  await game.home();
  const giveBack = await Promise.all(
    ['shop', 'looks5'].map((name) => loseFile(game.phone, `**/${name}.atlas`)),
  );
  await game.remember({ CurScene: '39' }); // a level of stencils, with none on the home screen
  await game.reload();
  await game.home();
  await game.ask(({ SceneOpener }) => void SceneOpener.Ins.sceneOpen('commonUI/ShopDialog.scene'));
  await game.until(({ said }) => said('网络不太好'));
  expect(await game.ask(({ screens }) => screens)).toEqual(['GameStartView']);
  for (const one of giveBack) one();
  await game.until(({ loader }) => !!loader.get('res/image/item/5_1.png'));
});

it('pays a day of the calendar once, and calls for the next one only when it can be had', async () => {
  const game = await SalonPhone.open(lab, regular(0));
  /** The button pulses. Between two beats, for one tick in fifty, it has its normal size. */
  const calls = () =>
    game.ask(async ({ openHome, run }) => {
      const sizes = new Set<number>();
      for (let tick = 0; tick < 20; tick++) {
        await run(1);
        sizes.add(openHome()!.btnSign.scaleX);
      }
      return sizes.size > 1;
    });
  await game.home();
  expect(await calls()).toBe(true);
  await game.tap('btnSign');
  await game.screen('UISign');
  await game.tap('getMoreBtn');
  await game.screen('GameStartView');
  expect([await game.gold(), await game.stored('sign_day')]).toEqual([200, '1']);
  await game.remember({ sign_time: '1000' }); // Midnight has passed. The calendar will know when the page is opened anew.
  await game.tap('btnSign');
  await game.screen('UISign');
  await game.run(120);
  expect(await game.ask((game) => game.middleOf('getBtn'))).toBeNull();
  await game.tap('closeBtn');
  await game.screen('GameStartView');
  expect(await calls()).toBe(false);
  expect(game.phone.troubles).toEqual([]);
});

it('the tool of the seventh day flies to its place on the home screen, and is in the hand', async () => {
  const game = await SalonPhone.open(lab, regular(0, { sign_day: '6', sign_time: '1000' }));
  const dish = () => game.ask(({ openHome }) => (openHome()!.m0.child('tool') as Image).skin);
  await game.home();
  const before = await dish();
  await game.tap('btnSign');
  await game.screen('UISign');
  await game.tap('getBtn');
  await game.screen('GameStartView');
  await expect.poll(async () => [await game.run(10), await dish()][1]).not.toBe(before);
  await game.until(({ ManicureSession, skinOf }) => skinOf(ManicureSession.curTool!) === 'Polisher005');
  expect(game.phone.troubles).toEqual([]);
});

it('takes over the switches of the hall, and tells it of the player’s own', async () => {
  const game = await SalonPhone.open(lab, regular(0));
  const hall = () => game.phone.evaluate(() => JSON.parse(localStorage.getItem('phone.switches') ?? '{}'));
  await game.home();
  await game.tap('fastWebSubReturnBtn');
  await game.phone.getByRole('switch', { name: '音乐' }).tap();
  await game.enter();
  await game.home();
  await game.until(
    ({ AudioVibrateManager, AudioOption }) => AudioVibrateManager.inst.getState(AudioOption.Music_Mute) === 1,
  );
  await game.tap('btnSetting');
  await game.tap('music');
  await game.tap('shake');
  await game.tap('sound');
  await expect.poll(hall).toEqual({ music: true, sound: false, vibrate: false });
  expect(JSON.parse((await game.stored('game-audio'))!)).toMatchObject({
    musicMute: 0,
    soundMute: 1,
    vibrator: 0,
  });
  await game.tap('closeBtn');
  await game.screen('GameStartView');
});

it('gives all looks for one game after a video, and then offers the same level again', async () => {
  const game = await SalonPhone.open(lab, regular(0, { CurScene: '5' }));
  await game.home();
  await game.tap('btnPlayer');
  await game.screen('TryUseDialog');
  await game.tap('videoBtn');
  await game.screen('MainLayer');
  await game.until(({ openHud }) => openHud()!.list2.data.length > 0);
  expect(
    await game.ask(({ openHud }) =>
      openHud()!.list2.data.every((_, i) => !openHud()!.list2.cell(i)?.find('imgVideo')?.visible),
    ),
  ).toBe(true);
  await game.playLevel();
  await game.tap('getBtn');
  await game.home();
  expect(await game.gold()).toBe(100);
  expect(await game.ask(({ ManicureSession }) => ManicureSession.nCurScene)).toBe(5);
  expect(await game.stored('UnlockData')).toBeNull();
  expect(game.phone.troubles).toEqual([]);
});

it('waits for a stencil’s pictures while the network is away', async () => {
  const game = await SalonPhone.open(lab, { CurScene: '4' });
  const isPrinting = () => game.ask(({ ManicureSession }) => ManicureSession.nGameState === 5);
  await game.home();
  await game.tap('btnPlayer');
  await game.screen('MainLayer');
  while (!(await isPrinting())) await game.playLevel(20);
  await game.phone.context().setOffline(true);
  await game.playLevel(100);
  await game.phone.view.getByText('再试一次').waitFor();
  await game.phone.context().setOffline(false);
  await game.playLevel(2000);
  await game.screen('ShowOffView');
});
