import type { GuidePoint } from '../../games/ball/content/world/drive/guide';
import { BallPhone, signedToday } from '../ball/BallPhone';
import type { Game } from '../ball/game';
import { lines } from '../ball/lines';
import type { DeviceLab } from '../DeviceLab';
import type { Bench, Figure } from '../figures';
import { weighStart } from './weighStart';

/** Ticks between two looks at what a frame costs. */
const LOOK_EVERY = 240;

const bench: Bench = async (lab) => [...(await start(lab)), ...(await courses(lab))];
export default bench;

async function start(lab: DeviceLab): Promise<Figure[]> {
  const { megabytes, seconds } = await weighStart(lab, 'ball');
  return [
    { name: 'loaded up to the first level', value: megabytes, unit: 'MB', limit: 6 },
    { name: 'from opening the page to the first level', value: seconds, unit: 's' },
  ];
}

/** Every course played to its end. */
async function courses(lab: DeviceLab): Promise<Figure[]> {
  const game = await BallPhone.open(lab, signedToday);
  const most = { calls: 0, triangles: 0 };
  const sum = { ticks: 0, ms: 0, physics: 0 };
  for (const [i, line] of lines.entries()) {
    await game.reload({ GuanQia: i + 1, ...signedToday });
    await game.start();
    const cost = await game.ask(measure, { line, every: LOOK_EVERY });
    most.calls = Math.max(most.calls, cost.calls);
    most.triangles = Math.max(most.triangles, cost.triangles);
    sum.ticks += cost.ticks;
    sum.ms += cost.ms;
    sum.physics += cost.physics;
  }
  await game.phone.close();
  return [
    { name: 'draw calls, heaviest course', value: most.calls, limit: 100 },
    { name: 'triangles, heaviest course', value: most.triangles, limit: 170_000 },
    { name: 'a tick, over all courses', value: sum.ms / sum.ticks, unit: 'ms' },
    { name: 'a tick against the physics step in it', value: sum.ms / sum.physics, limit: 2 },
  ];
}

/** Runs in the page: plays a course, with a watch on every tick and on the physics in it. */
async function measure(game: Game, { line, every }: { line: GuidePoint[]; every: number }) {
  const { ticker, GameGlobals } = game;
  const scene = GameGlobals.curScene!;
  const all = game.stopwatch(ticker, 'step');
  const physics = game.stopwatch(scene.physics, 'step');
  const most = { calls: 0, triangles: 0 };
  let ticks = 0;
  while (game.screens.length === 1 && ticks < 10_000) {
    ticks += await game.play(line, every);
    game.drawFrame();
    most.calls = Math.max(most.calls, scene.stats.calls);
    most.triangles = Math.max(most.triangles, scene.stats.triangles);
  }
  return { ...most, ms: all.ms, physics: physics.ms, ticks };
}
