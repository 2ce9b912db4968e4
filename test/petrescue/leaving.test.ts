import { afterAll, beforeAll, expect, it } from 'vitest';
import { DeviceLab } from '../DeviceLab';
import { PetPhone } from './PetPhone';

let lab: DeviceLab;
beforeAll(async () => {
  lab = await DeviceLab.open(process.env.WEB_ROOT);
});
afterAll(() => lab?.close());

/** A run at its 21st step: `pet` waits in the next cage, -1 nobody. */
const run = (pet: number, chest = 0) => `21,0,4,0,${pet},${chest},50,0,3,3,3`;

async function leaveAndReturn(game: PetPhone): Promise<void> {
  await game.reload();
  await game.start();
}

it('whoever leaves while a rescue is offered is back before the cage, and after the answer no more', async () => {
  const game = await PetPhone.open(lab, { saved: { sceneRecoveryData: run(2) } });
  const seen = async () => [await game.textOf('lblScore'), await game.ask((one) => one.play.stepCount)];
  await game.start();
  await game.cross('good');
  await leaveAndReturn(game);
  expect(await seen()).toEqual(['50', 21]);
  await game.cross('good');
  await game.tap('btnVideo');
  await game.until((one) => one.data.getUnlockedPetCount() === 1);
  await leaveAndReturn(game);
  expect(await seen()).toEqual(['53', 22]);
  expect(await game.textOf('lblPetNumber')).toBe('1/12');

  await game.remember({ sceneRecoveryData: run(3) });
  await leaveAndReturn(game);
  await game.cross('good');
  await game.tap('btnClose');
  await leaveAndReturn(game);
  expect(await seen()).toEqual(['56', 22]);
});

it('so is one who leaves before the wheel of a chest turns', async () => {
  const game = await PetPhone.open(lab, { saved: { sceneRecoveryData: run(-1, 1) } });
  const step = () => game.ask((one) => one.play.stepCount);
  await game.start();
  await game.cross('good');
  await leaveAndReturn(game);
  expect(await step()).toBe(21);
  await game.ask(() => {
    Math.random = () => 0.7; // the row of the hammer
  });
  await game.cross('good');
  await game.tap('btnVideo');
  await game.until((one) => one.data.propCount[2] === 1);
  await leaveAndReturn(game);
  expect(await step()).toBe(22);
});

it('a plank that was mended for a tool or a video need not be laid again, whenever the player leaves', async () => {
  const saved = { sceneRecoveryData: run(2), propCount: '0,0,1', propUnlockState: '1,1,1' };
  const game = await PetPhone.open(lab, { saved });
  const offered = () => game.until((one) => one.node('btnVideo') !== null);
  await game.start();
  await game.lay('short');
  await game.tap('btnUseProp');
  await offered();
  await leaveAndReturn(game);
  await game.hold(30); // a finger has no say in it
  await offered();
  expect([await game.textOf('lblScore'), await game.stored('propCount')]).toEqual(['54', '0,0,0']);

  await game.tap('btnClose');
  await game.lay('short');
  await game.tap('btnUseProp');
  await game.until(({ play }) => play['world'].fixRole.sprite3D.active);
  await leaveAndReturn(game);
  await game.until((one) => one.play.stepCount === 23);
  expect(await game.ask(({ data }) => [data.shareReviveFlag, ...data.maxUsePropTime])).toEqual([1, 3, 3, 2]);
  // Neither is left: the next miss ends the run.
  await game.lay('short');
  await game.until((one) => one.screens.isOpen(one.UI.UI_HighResult));
});

it('a ruler is used up with the step that it was taken for, not by leaving before', async () => {
  const game = await PetPhone.open(lab, { saved: { sceneRecoveryData: run(-1), propCount: '1,0,0' } });
  await game.start();
  const rulers = async () => [await game.textOf('lblPropCount0'), (await game.stored('propCount'))![0]];
  await game.tap('btnProp0');
  expect(await game.textOf('lblPropCount0')).toBe('0');
  await leaveAndReturn(game);
  expect(await rulers()).toEqual(['1', '1']);
  await game.tap('btnProp0');
  await game.lay('good');
  await leaveAndReturn(game);
  expect(await rulers()).toEqual(['1', '1']);
  await game.tap('btnProp0');
  await game.cross('good');
  expect(await rulers()).toEqual(['0', '0']);
});
