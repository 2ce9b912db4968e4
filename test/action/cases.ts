import { afterAll, beforeAll, expect, it } from 'vitest';
import type { SaveData } from '../../games/action/world/data/SaveData';
import { DeviceLab } from '../DeviceLab';
import { ActionPhone, learned } from './ActionPhone';

/** Something that happens in a level, and what has to come of it. */
export interface Case {
  name: string;
  level: number;
  /** What the player owns; by default the mecha, and no suit. */
  record?: Partial<SaveData>;
  play(game: ActionPhone): Promise<unknown>;
  expected: unknown;
}

const OWNED = { isHaveMecha: true, skinHPBuff: 0, skinSpeedBuff: 0, skinNormalAttBuff: 0 };

/** Makes a test of each case. They share one phone, and each starts its level anew. */
export function playCases(cases: readonly Case[]): void {
  let lab: DeviceLab;
  let game: ActionPhone;
  beforeAll(async () => {
    lab = await DeviceLab.open(process.env.WEB_ROOT);
    game = await ActionPhone.open(lab, learned);
    await game.menu();
  });
  afterAll(() => lab?.close());

  for (const { name, level, record, play, expected } of cases)
    it(name, async () => {
      await game.ask(
        async (g, { level, record }) => {
          g.player.letGo();
          Object.assign(g.GameData.instance, record);
          await g.play(level);
          await g.run(60);
        },
        { level, record: { ...OWNED, ...record } },
      );
      expect(await play(game)).toEqual(expected);
    });
}

/** The deer's health, beside what the bar shows of it. */
export const health = (game: ActionPhone) =>
  game.ask(({ world: { deer }, hud: { m_deerBlood: bar } }) => ({
    real: [deer!.hp, deer!.hpLimit],
    shown: [Number(bar.m_number.text), bar.max],
  }));

/** Whether the stick moves the deer, and the jump button lifts it. */
export const walksAndJumps = (game: ActionPhone) =>
  game.ask(async ({ player, world, run }) => {
    const deer = world.deer!;
    for (let tick = 0; tick < 300 && deer.lifeState !== 'idle'; tick++) await run(1); // it may still be falling
    const stands = deer.lifeState === 'idle';
    const from = deer.pos();
    player.push(deer.displayObject!.forward);
    await run(30);
    player.letGo();
    const walks = stands && deer.pos().sub(from).setY(0).length() > 1;
    await run(60);
    await player.tap('jump');
    return { walks, jumps: deer.lifeState === 'jump' };
  });
