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
