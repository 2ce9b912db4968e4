import { ActionPhone, learned } from '../action/ActionPhone';
import type { Game } from '../action/game';
import type { DeviceLab } from '../DeviceLab';
import type { Bench, Figure } from '../figures';
import { startFight, timeFight } from './fight';
import { weighStart } from './weighStart';

/** With police of all kinds, and bosses in the air. */
const LEVEL = 9;

const bench: Bench = async (lab) => [...(await start(lab)), ...(await town(lab)), ...(await fight(lab))];
export default bench;

async function start(lab: DeviceLab): Promise<Figure[]> {
  const { megabytes, seconds } = await weighStart(lab, 'action');
  return [
    { name: 'loaded up to the first level', value: megabytes, unit: 'MB', limit: 10 },
    { name: 'from opening the page to the first level', value: seconds, unit: 's' },
  ];
}

/** Wherever people stand, with three waves of police after the deer. */
async function town(lab: DeviceLab): Promise<Figure[]> {
  const game = await ActionPhone.open(lab, learned);
  await game.menu();
  await game.ask((g, level) => g.play(level), LEVEL);
  const { calls, triangles, ms, physics, ticks } = await game.ask(measure);
  await game.phone.close();
  return [
    { name: 'draw calls, busiest place', value: calls, limit: 70 },
    { name: 'triangles, busiest place', value: triangles, limit: 220_000 },
    { name: 'a tick, over the whole town', value: ms / ticks, unit: 'ms' },
    { name: 'a tick against the physics step in it', value: ms / physics, limit: 4 },
  ];
}

/** The most expensive ticks of the game. A slow phone runs several for each frame, and poses figures only in the last. */
async function fight(lab: DeviceLab): Promise<Figure[]> {
  const game = await ActionPhone.open(lab, learned);
  await game.menu();
  await game.ask((g, level) => g.play(level), LEVEL);
  await game.ask(startFight);
  const [alone, catchingUp] = [await game.ask(timeFight, 1), await game.ask(timeFight, 4)];
  await game.phone.close();
  return [
    { name: 'a tick of a four-star fight', value: alone, unit: 'ms' },
    { name: 'the same at four ticks a frame', value: catchingUp, unit: 'ms' },
  ];
}

/** Runs in the page. */
async function measure({ world, GlobalUnit, RiskManager, ticker, stopwatch, run, drawFrame }: Game) {
  const { s3d } = GlobalUnit;
  const deer = world.deer!;
  deer.initHp(1e9);
  for (let wave = 0; wave < 3; wave++) {
    RiskManager.instance.addIntegral(RiskManager.instance.nowRiskVo!.riskData.needIntegral);
    await run(400);
  }
  const all = stopwatch(ticker, 'step');
  const physics = stopwatch(s3d.physics, 'step');
  const most = { calls: 0, triangles: 0 };
  let ticks = 0;
  for (const [i, one] of world.peoples.entries()) {
    if (i % 4) continue;
    const place = one.pos();
    deer.displayObject!.worldPosition = place.setY(place.y + 0.5);
    // On their way to the deer, one behind the other.
    for (const [row, officer] of world.polices.entries())
      officer.displayObject!.position.copy(place).x += 3 + row;
    await run(60);
    ticks += 60;
    drawFrame();
    most.calls = Math.max(most.calls, s3d.stats.calls);
    most.triangles = Math.max(most.triangles, s3d.stats.triangles);
  }
  return { ...most, ms: all.ms, physics: physics.ms, ticks };
}
