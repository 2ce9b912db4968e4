import { expect } from 'vitest';
import type { DeviceLab } from '../DeviceLab';
import { ActionPhone, learned } from './ActionPhone';
import type { Game } from './game';

/** The first one, and those for a video: more than anybody needs, as the town's people bring luck and bad luck. */
export const LIVES = 8;

/** Back to life for a video; false when the level has ended otherwise. */
export async function revive(game: ActionPhone): Promise<boolean> {
  await game.until(({ screens }) => screens.length > 1);
  if ((await game.ask(({ screens }) => screens.at(-1))) !== 'reviveView') return false;
  await game.tap('btn_revive');
  await game.until(({ screens }) => screens.length === 1);
  return true;
}

/** A player who uses stick, view and buttons, and nothing else, wins a level. */
export async function wins(
  lab: DeviceLab,
  level: number,
  play: (game: Game) => Promise<void>,
): Promise<void> {
  const game = await ActionPhone.open(lab, learned);
  await game.menu();
  await game.ask((g, lv) => g.play(lv), level);
  await game.run(30);
  for (let life = 0; life < LIVES; life++) {
    await game.ask(play);
    if (!(await revive(game))) break;
  }
  await game.look(`won-${level}`);
  const end = await game.ask(({ screens, GlobalUnit }) => ({ screens, seesDeer: GlobalUnit.camera.enabled }));
  expect(end).toEqual({ screens: ['GameUI', 'SettlementView'], seesDeer: true });
  expect(game.phone.troubles).toEqual([]);
  await game.phone.close();
}
