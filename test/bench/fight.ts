import type { Game } from '../action/game';

/** Runs in the page. Four stars, all their officers around the deer, attack held; nobody falls and the clock never ends. */
export async function startFight({ world, RiskManager, run, player }: Game): Promise<void> {
  const deer = world.deer!;
  deer.initHp(1e9);
  for (let wave = 0; wave < 4; wave++) {
    RiskManager.instance.addIntegral(RiskManager.instance.nowRiskVo!.riskData.needIntegral);
    await run(500);
  }
  for (const [i, officer] of world.polices.entries()) {
    const angle = (2 * Math.PI * i) / world.polices.length;
    const { x, y, z } = deer.pos();
    officer.initHp(1e9);
    officer.displayObject!.position.set(x + 6 * Math.cos(angle), y, z + 6 * Math.sin(angle));
  }
  player.hold('att');
  await run(200);
}

/** Runs in the page. Returns the mean time of a tick in ms. */
export async function timeFight(
  { GlobalUnit, ticker, drawFrame }: Game,
  ticksAFrame: number,
): Promise<number> {
  drawFrame(); // tells the figures who is in sight
  let [ms, ticks] = [0, 0];
  while (ticks < 1200) {
    await new Promise((done) => setTimeout(done));
    const start = performance.now();
    ticks += ticker.advance((ticksAFrame * 1000) / 60);
    ms += performance.now() - start;
    GlobalUnit.s3d.root.settle(); // as a draw would, which takes too long without a graphics card
  }
  return ms / ticks;
}
