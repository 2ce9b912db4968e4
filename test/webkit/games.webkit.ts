/*
 * Plays the games in WebKitGTK with input from outside the page, to show that they load, react and
 * draw there. The lab serves a test root built once for the run. Each test opens a window of its
 * own, waits for a state of the game, acts at places of the stage, advances the ticks itself and
 * compares positions, scores or colours. One level is also played in Chromium, whose nail colours
 * are the measure for WebKit's.
 */
import { mkdir, rm, writeFile } from 'node:fs/promises';
import { pathToFileURL } from 'node:url';
import { afterAll, beforeAll, expect, it, onTestFinished } from 'vitest';
import { learned } from '../action/ActionPhone';
import type { Game as Action } from '../action/game';
import { signedToday } from '../ball/BallPhone';
import type { Game as Ball } from '../ball/game';
import { openPage } from '../browser';
import { DeviceLab } from '../DeviceLab';
import type { Game as Salon } from '../manicure/game';
import type { Game as Plank } from '../petrescue/game';
import type { Act } from '../play/Fingers';
import type { Handles } from '../play/GamePhone';
import { makeTestRoot } from './testRoot';
import { WebKit } from './WebKit';
import { type BrowserWindow, chromiumWindow, WindowGame } from './WindowGame';

/** WebKit's window gets no narrower. */
const UPRIGHT = { width: 450, height: 820 };
const ON_ITS_SIDE = { width: 734, height: 375 };

let root: string;
let lab: DeviceLab;
beforeAll(async () => {
  root = await makeTestRoot();
  lab = await DeviceLab.open(root);
});
// The server goes first, as the folder it was opened on is deleted next.
afterAll(async () => {
  await lab?.close();
  await rm(root, { recursive: true, force: true });
});

/** For one test, which leaves a screenshot in `look/webkit/`. */
async function openWebKit(screenshot: string, size = UPRIGHT): Promise<WebKit> {
  const webKit = await WebKit.open(size);
  // Runs after a failed test too, so the picture shows where it stopped. The browser is closed
  // even if the screenshot can't be taken or written.
  onTestFinished(async () => {
    try {
      await mkdir('look/webkit', { recursive: true });
      await writeFile(`look/webkit/${screenshot}.png`, await webKit.screenshot());
    } finally {
      await webKit.close();
    }
  });
  return webKit;
}

/** The game draws a scene, not an empty page, and has had no error. */
async function expectSceneWithoutErrors<Game extends Handles>(game: WindowGame<Game>): Promise<void> {
  const { width, height } = await game.ask(({ stage }) => ({ width: stage.width, height: stage.height }));
  // Nineteen places from corner to corner, the corners left out: on a stage 720 wide, x goes from
  // 36 to 684 in steps of 36.
  const diagonal = Array.from({ length: 19 }, (_, i) => ({
    x: (width * (i + 1)) / 20,
    y: (height * (i + 1)) / 20,
  }));
  // Colours become strings so that the set can tell equal ones. An empty page would give a single
  // colour; a scene must give at least ten.
  expect(new Set((await game.colorsAt(diagonal)).map(String)).size).toBeGreaterThan(9);
  expect(await game.troubles()).toEqual([]);
}

it('the ball rolls after a swipe, and its physics was loaded once', async () => {
  const memory = { userData: JSON.stringify(signedToday) };
  const game = await WindowGame.open<Ball>(await openWebKit('ball'), lab.server.url, 'ball', memory);
  await game.until(({ GameGlobals }) => GameGlobals.curLevelManager?.isReady === true);
  await game.ask(({ run }) => run(70));
  await game.press({ x: 360, y: 800 });
  await game.until(({ GameGlobals, screens }) => screens.length > 1 || GameGlobals.isingame);
  // The press leads either into play or to another screen first. If that is the `Push` offer, it
  // has to be declined before the level can start.
  if (await game.ask(({ screens }) => screens.at(-1) === 'Push')) await game.tap('btn_nothank');
  await game.until(({ GameGlobals }) => GameGlobals.curLevelManager!.isPlaying);
  const place = () => game.ask(({ GameGlobals }) => GameGlobals.curLevelManager!.playerNode.worldPosition.z);
  const before = await place();
  const swipe = [900, 800, 700, 600].map((y): Act => ({ kind: 'move', x: 360, y }));
  // Six acts with three ticks after each: the finger moves up 400 in steps of 100 while 18 ticks
  // pass, so the game sees a movement and not a jump.
  await game.act([{ kind: 'down', x: 360, y: 1000 }, ...swipe, { kind: 'up', x: 360, y: 600 }], 3);
  await game.ask(({ run }) => run(40));
  expect(Math.abs((await place()) - before)).toBeGreaterThan(1);
  const loads = await game.ask(() =>
    performance.getEntriesByType('resource').filter(({ name }) => name.endsWith('.wasm')),
  );
  // A second entry would mean that the preloaded file wasn't used and was fetched again.
  expect(loads).toHaveLength(1); // the page preloads it
  await expectSceneWithoutErrors(game);
});

it('a plank grows under a finger, and is crossed', async () => {
  const game = await WindowGame.open<Plank>(await openWebKit('plank'), lab.server.url, 'petrescue');
  await game.until(({ screens, UI }) => screens.isOpen(UI.UI_Main));
  await game.tap('btnStartGame');
  await game.ask(({ run }) => run(70));
  await game.until(({ play, GameState }) => play.curState === GameState.ready);
  const { middle, speed } = await game.ask(({ gap }) => gap);
  // Distance over speed gives seconds, and 60 ticks make one: a middle 300 away at a speed of 600
  // takes 30 ticks of pressing. Lifting the finger then ends the growth.
  await game.press({ x: 380, y: 1000 }, Math.round((middle / speed) * 60));
  await game.until(({ textOf }) => Number(textOf('lblScore')) > 0);
  await expectSceneWithoutErrors(game);
});

it('the deer walks by the stick', async () => {
  // Encoded twice: the stored value is itself a JSON string that holds the JSON, unlike the ball's
  // `userData`, which is encoded once.
  const memory = { 'game01.sav': JSON.stringify(JSON.stringify(learned)) };
  const webKit = await openWebKit('action', ON_ITS_SIDE);
  const game = await WindowGame.open<Action>(webKit, lab.server.url, 'action', memory);
  await game.until(({ screens }) => screens.includes('Main'));
  await game.ask(({ play }) => play(1));
  // As an array of plain numbers, which can be passed out of the page.
  const place = () => game.ask(({ world }) => world.deer!.pos().toArray());
  const [x, , z] = await place();
  const stick = (await game.ask(({ restOf }) => restOf('rockerCom')))!;
  // There is no `up`, so the stick is still pushed 80 upwards during the last 30 ticks.
  await game.act(
    [
      { kind: 'down', ...stick },
      { kind: 'move', x: stick.x, y: stick.y - 80 },
    ],
    30,
  );
  const [xAfter, , zAfter] = await place();
  // Only x and z count; a change in height alone is no walking.
  expect(Math.hypot(xAfter - x, zAfter - z)).toBeGreaterThan(1);
  await expectSceneWithoutErrors(game);
});

/** Unlike a mean, it doesn't change with a sparkle on the nail. */
const median = (values: number[]): number => values.toSorted((a, b) => a - b)[values.length >> 1];

/** Plays a level with a pattern to its end screen. Returns the colour around the middle of each nail. */
async function finishedNails(window: BrowserWindow): Promise<number[][]> {
  const game = await WindowGame.open<Salon>(window, lab.server.url, 'manicure', { CurScene: '3' });
  await game.until(
    ({ screens, ManicureSession }) => screens.at(-1) === 'GameStartView' && ManicureSession.bLoadEnd,
  );
  await game.tap('btnPlayer');
  await game.until(({ screens }) => screens.at(-1) === 'MainLayer');
  // Each pass lets the game's page work out the next acts, then performs them from outside as real
  // input. The acts bring no ticks of their own, so time passes only by the single tick at the
  // start of a pass.
  while (await game.ask(({ screens }) => screens.at(-1) !== 'ShowOffView')) {
    // The tick comes first: it brings the tool to where the last act has put it, or the next one would overshoot.
    const acts = await game.ask(async (salon) => {
      await salon.run(1);
      return salon.think();
    });
    await game.act(acts);
  }
  // Colours are read only after the end screen has had time to settle and nothing is being loaded
  // any more.
  await game.ask(({ run }) => run(120));
  await game.until(({ loader }) => !loader.isBusy);
  await expectSceneWithoutErrors(game);
  const middles = await game.ask(({ nailMiddles }) => nailMiddles());
  expect(middles).toHaveLength(5);
  // Five offsets each way make 25 samples per nail, within 8 of its middle.
  const offsets = [-8, -4, 0, 4, 8];
  const colors = [];
  for (const { x, y } of middles) {
    const patch = await game.colorsAt(
      offsets.flatMap((dx) => offsets.map((dy) => ({ x: x + dx, y: y + dy }))),
    );
    // Each channel gets its own median, the 13th of 25 sorted values, so up to 12 stray samples
    // can't pull it beyond the range of the others.
    colors.push([0, 1, 2].map((channel) => median(patch.map((color) => color[channel]))));
  }
  return colors;
}

it('the salon finishes a pattern, and the nails have the colours that they have in Chromium', async () => {
  // Same size as WebKit's window and no touch, since both windows are driven by mouse.
  const page = await openPage(lab.browser, 'about:blank', { ...UPRIGHT, touch: false });
  const [inWebKit, inChromium] = await Promise.all([
    finishedNails(await openWebKit('salon')),
    finishedNails(chromiumWindow(page)),
  ]);
  await page.screenshot({ path: 'look/webkit/salon-chromium.png' });
  // Five nails with three channels give 15 pairs. The worst one decides: 200 against 185 differs
  // by 15 and passes, a difference of 20 fails.
  const differences = inWebKit.flat().map((value, i) => Math.abs(value - inChromium.flat()[i]));
  expect(Math.max(...differences), JSON.stringify({ inWebKit, inChromium })).toBeLessThan(20);
});

it('a game starts from file://, with its physics', async () => {
  // With a `file:` address, `open` goes straight to the game's page and stores no memory
  // beforehand.
  const game = await WindowGame.open<Ball>(await openWebKit('file'), pathToFileURL(root).href, 'ball');
  await game.until(({ GameGlobals }) => GameGlobals.curLevelManager?.isReady === true);
  await game.ask(({ run }) => run(70));
  // Drawn before the troubles are read, so that an error while drawing is among them.
  await game.ask(({ drawFrame }) => drawFrame());
  // There is no script host here.
  expect((await game.troubles()).filter((line) => !line.includes('/commJs/'))).toEqual([]);
});
