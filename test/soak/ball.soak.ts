import type { GuidePoint } from '../../games/ball/content/world/drive/guide';
import type { Answers } from '../../host/answers';
import { BallPhone } from '../ball/BallPhone';
import type { Game } from '../ball/game';
import { lines } from '../ball/lines';
import type { Soak } from '../figures';

const VIDEOS: Answers['video'][] = ['watched', 'watched', 'refused', 'none', 'silent'];
/** After this long on one pop-up nobody would get out of it. A phone that keeps silent blocks touches for eight seconds. */
const PATIENCE_MS = 60_000;

const pick = <T>(list: readonly T[]): T => list[Math.floor(Math.random() * list.length)];

/** Plays at random: touches everywhere, runs now well, now badly, and never knows what the phone will answer. */
const soak: Soak = async (lab, minutes) => {
  const game = await BallPhone.open(lab);
  game.phone.on('dialog', (dialog) => dialog.dismiss());
  await game.ask(keepBooks);
  const end = Date.now() + minutes * 60_000;
  const visits: Record<string, number> = {};
  let last = '';
  let since = Date.now();
  while (Date.now() < end) {
    await game.phone.answer({ video: pick(VIDEOS), videoSeconds: 0.05 });
    const { top, unfair } = await game.ask(playAtRandom, lines);
    if (unfair.length) throw new Error(`Coins for nothing: ${unfair}`);
    if (game.phone.troubles.length) throw new Error(game.phone.troubles.join('\n'));
    if (top !== last) {
      visits[top] = (visits[top] ?? 0) + 1;
      since = Date.now();
    }
    if (top !== 'GameRun' && Date.now() - since > PATIENCE_MS) throw new Error(`Nobody gets out of ${top}`);
    last = top;
  }
  console.log(`  screens: ${JSON.stringify(visits)}`);
  await game.phone.close();
};
export default soak;

interface Book {
  unfair: string[];
  /** Payments by reward screen: each pays once. */
  paid: WeakMap<object, number>;
}

/** Runs in the page: notes who pays coins. */
function keepBooks(game: Game): void {
  const book: Book = { unfair: [], paid: new WeakMap() };
  Object.assign(globalThis, { book });
  quvoSdk!.h5back = () => {}; // it would end here
  const { GameUserData, stage } = game;
  const add = GameUserData.AddProp;
  GameUserData.AddProp = (type, amount) => {
    add.call(GameUserData, type, amount);
    const payers = ['UIPanel/Win', 'UIPanel/GetCoin', 'UIPanel/Sign'];
    const payer = stage.children.findLast((node) => payers.includes((node as { path?: string }).path ?? ''));
    const isCoin = amount === 10 || amount < 0;
    if (isCoin || (!payer && game.screens.at(-1) === 'Box')) return;
    const times = payer ? (book.paid.get(payer) ?? 0) + 1 : 2;
    if (payer) book.paid.set(payer, times);
    if (times > 1) book.unfair.push(`${amount} on ${game.screens}`);
  };
}

/** Runs in the page: one thing that a player might do now. */
async function playAtRandom(game: Game, lines: GuidePoint[][]): Promise<{ top: string; unfair: string[] }> {
  // Players find no developer menu; the online parameters, when they come, would offer it.
  quvoSdk!.isLog = 0;
  const chance = Math.random();
  const { GameGlobals, stage } = game;
  const button = game.buttons[Math.floor(Math.random() * game.buttons.length)];
  if (GameGlobals.curLevelManager?.isPlaying && game.screens.length === 1 && chance < 0.8) {
    // Too slow for the jumps, now and then.
    const pace = Math.random() < 0.2 ? 0.4 : 1;
    const line = lines[(GameGlobals.playedLevel - 1) % lines.length];
    await game.play(
      line.map((point) => ({ ...point, pace: point.pace * pace })),
      600,
    );
  } else if (button && chance < 0.7) await game.tapAt(button.x, button.y);
  else await game.tapAt(Math.random() * stage.width, Math.random() * stage.height);
  await game.run(Math.floor(Math.random() * 60));
  const { book } = globalThis as unknown as { book: Book };
  return { top: game.screens.at(-1) ?? '', unfair: book.unfair };
}
