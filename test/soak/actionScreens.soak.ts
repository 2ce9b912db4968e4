import type { Answers } from '../../host/answers';
import { ActionPhone, learned } from '../action/ActionPhone';
import type { Game } from '../action/game';
import type { Soak } from '../figures';

const VIDEOS: Answers['video'][] = ['watched', 'refused', 'none', 'silent'];
/** After this long on one screen nobody would get out of it. A phone that keeps silent blocks touches for eight seconds. */
const PATIENCE_MS = 60_000;

/** Presses whatever can be pressed, wins and loses, and never knows what the phone will answer to a video. */
const soak: Soak = async (lab, minutes) => {
  const game = await ActionPhone.open(lab, learned);
  game.phone.on('dialog', (dialog) => dialog.dismiss());
  await game.menu();
  const end = Date.now() + minutes * 60_000;
  const visits: Record<string, number> = {};
  let last = '';
  let since = Date.now();
  while (Date.now() < end) {
    const video = VIDEOS[Math.floor(Math.random() * VIDEOS.length)];
    await game.phone.answer({ video, videoSeconds: 0.05 });
    const top = await game.ask(pressSomething);
    if (game.phone.troubles.length) throw new Error(`${last}, ${top}:\n${game.phone.troubles.join('\n')}`);
    if (top !== last) {
      visits[top] = (visits[top] ?? 0) + 1;
      since = Date.now();
      // In a page that never draws, the memory of finished levels piles up until the browser crashes.
      if (top === 'GameUI') await game.ask(({ drawFrame }) => drawFrame());
    }
    if (top !== 'GameUI' && Date.now() - since > PATIENCE_MS) throw new Error(`Nobody gets out of ${top}`);
    last = top;
  }
  console.log(`  screens: ${JSON.stringify(visits)}`);
  await game.phone.close();
};
export default soak;

/** Runs in the page. */
async function pressSomething(game: Game): Promise<string> {
  quvoSdk!.h5back = () => {}; // it would end here
  const { buttons, screens, tell, EEventScene } = game;
  if (screens.join() === 'GameUI' && game.running && Math.random() < 0.1)
    tell(Math.random() < 0.5 ? EEventScene.GameFail : EEventScene.TaskFinish);
  else buttons[Math.floor(Math.random() * buttons.length)]?.emit('click', {} as never);
  await game.run(Math.floor(Math.random() * 60));
  return game.screens.at(-1) ?? '';
}
