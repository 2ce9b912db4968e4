import type { Game } from '../action/game';
import { ActionPhone, learned } from '../action/openGame';
import type { Soak } from '../figures';

const LEVELS = [1, 2, 5, 7, 9, 11];
/** Below the deepest water, and higher than any roof can throw somebody. */
const [LOWEST, HIGHEST] = [-8, 300];

/** Runs riot in one level after the other, and looks after everybody meanwhile. */
const soak: Soak = async (shop, minutes) => {
  const end = Date.now() + minutes * 60_000;
  for (let i = 0; Date.now() < end; i++) {
    const level = LEVELS[i % LEVELS.length]!;
    const game = await ActionPhone.open(shop, learned);
    await game.until(({ screens }) => screens.includes('Main'), 60);
    await game.ask((g, lv) => g.play(lv), level);
    const lost = await game.ask(riot, {
      lowest: LOWEST,
      highest: HIGHEST,
      until: Math.min(end, Date.now() + 60_000),
    });
    if (lost.length) throw new Error(`Level ${level}, out of the world: ${lost.join(', ')}`);
    if (game.phone.troubles.length) throw new Error(game.phone.troubles.join('\n'));
    console.log(`  level ${level}: fine`);
    await game.phone.close();
  }
};
export default soak;

/** Runs in the page. */
async function riot(
  { player, world, cars, trees, run }: Game,
  { lowest, highest, until }: { lowest: number; highest: number; until: number },
): Promise<string[]> {
  const buttons = ['jump', 'bs', 'longNeck', 'dropOrCarCom', 'changeDeerBtn', 'danceBtn', 'att'];
  while (player.plays && Date.now() < until) {
    const prey = [...cars(), ...trees(), ...world.otherMonster].filter((one) => one.displayObject);
    const next = prey[Math.floor(Math.random() * prey.length)];
    if (next && Math.random() < 0.5) await player.attack(next, 4, 300);
    await player.tap(buttons[Math.floor(Math.random() * buttons.length)]!);
    await run(Math.floor(Math.random() * 60));
    const everybody = [
      world.deer!,
      ...world.polices,
      ...world.peoples,
      ...world.cattles,
      ...world.otherMonster,
    ];
    const lost = everybody.filter((one) => {
      const height = one.displayObject?.worldPosition.y ?? 0;
      return !(height > lowest && height < highest);
    });
    if (lost.length) return lost.map((one) => `${one.displayObject?.name} at ${one.pos().toArray()}`);
  }
  return [];
}
