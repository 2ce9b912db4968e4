import { afterAll, beforeAll, expect, it } from 'vitest';
import { DeviceLab } from '../DeviceLab';
import { BallPhone, signedToday } from './BallPhone';

let lab: DeviceLab;
beforeAll(async () => {
  lab = await DeviceLab.open(process.env.WEB_ROOT);
});
afterAll(() => lab?.close());

/** Nobody offers skins to somebody who has them all. */
const record = { UnlockHat: { 1: 1, 2: 1, 3: 1, 4: 1, 5: 1, 6: 1 }, ...signedToday };

/** A finger's way up or down the screen. */
async function stroke(game: BallPhone, from: number, to: number): Promise<void> {
  await game.fingers.press(360, from);
  for (let step = 1; step <= 10; step++) {
    await game.fingers.move(360, from + ((to - from) * step) / 10);
    await game.run(2);
  }
  await game.fingers.lift();
  await game.run(5);
}

/** Metres from the start of the course, along its first direction. */
const way = (game: BallPhone) =>
  game.ask(({ GameGlobals }) => {
    const { playerNode, levelStartNode } = GameGlobals.curLevelManager!;
    return playerNode.worldPosition.z - levelStartNode.worldPosition.z;
  });

it('the gate behind the start holds a ball that rolls backwards, and wins nothing', async () => {
  const game = await BallPhone.open(lab, { GuanQia: 2, ...record });
  const rollBack = async () => {
    await game.start();
    for (let strokes = 0; strokes < 4; strokes++) await stroke(game, 640, 1060);
    const isPlaying = await game.ask(({ GameGlobals }) => GameGlobals.curLevelManager!.isPlaying);
    expect([isPlaying, await game.saved('GuanQia')]).toEqual([true, level]);
    const metres = await way(game);
    expect(metres).toBeLessThan(-8);
    expect(metres).toBeGreaterThan(-9);
  };

  let level = 2;
  await rollBack();

  await game.ask(({ GameGlobals, GameUserData }) => {
    GameUserData.SetUserData('Blood', 1);
    GameGlobals.curPlayerControl!.loseBall();
  });
  await game.screen('Fail');
  await game.tap('btn_nothank2');
  await rollBack();

  await game.tap('setBtn');
  await game.tap('btn_return');
  await game.startView();
  await game.tap('levelBtn');
  await game.tap('m_list/1');
  await rollBack();

  // After a win the ball goes on from behind that gate.
  await game.ask(({ GameGlobals }) => {
    const { playerRigidbody, subLevelRoot } = GameGlobals.curLevelManager!;
    playerRigidbody.place(subLevelRoot.at('FinishGate/Finish').worldPosition);
  });
  await game.screen('Win');
  await game.tap('btn_putonglingqu');
  level = 3;
  await rollBack();
});

it('steers with the newest finger, then with the one before it, and keeps the ball in sight when the phone is turned', async () => {
  const game = await BallPhone.open(lab, record);
  await game.start();
  await game.fingers.press(30, 900, 1);
  await stroke(game, 1000, 700);
  expect(await way(game)).toBeGreaterThan(0.5);
  const speed = () =>
    game.ask(({ GameGlobals }) => GameGlobals.curLevelManager!.playerRigidbody.velocity.length());
  const before = await speed();
  for (let y = 870; y > 600; y -= 30) {
    await game.fingers.move(30, y, 1);
    await game.run(2);
  }
  expect(await speed()).toBeGreaterThan(before);
  await game.fingers.lift(1);

  await game.run(600); // the ball comes to rest
  const ballOnScreen = () =>
    game.ask(({ GameGlobals, UIManager, stage }) => {
      const { x, y } = UIManager['toStage'](GameGlobals.curLevelManager!.playerNode.worldPosition);
      return { x: x / stage.width, y: y / stage.height };
    });
  const turn = async (width: number, height: number) => {
    await game.phone.setViewportSize({ width, height });
    await expect.poll(() => game.ask(({ stage }) => stage.height > 1000)).toBe(height > width);
    await game.run(1);
  };
  const upright = await ballOnScreen();
  await turn(780, 360);
  expect((await ballOnScreen()).y).toBeLessThan(0.85);
  await turn(360, 780);
  expect((await ballOnScreen()).y).toBeCloseTo(upright.y, 2);
});
