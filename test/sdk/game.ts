import { backEnd } from '#deployment';
import { Label, loader, Node, stage, startStage, timer } from '#engine';
import { PlatformT } from '#sdk/platform/PlatformT';
import { registerSdk } from '#sdk/registerSdk';
import { SdkManager } from '#sdk/SdkManager';

/** The smallest game that carries the SDK: it starts it as the real ones do, and counts taps on its ground. */

// The back end that stands in for the maker's.
const host = `${location.origin}/backEnd`;
Object.assign(backEnd, { apiHost: host, logHost: host, appEventsHost: host });

const game = { taps: 0 };
Object.assign(globalThis, { game, stage, timer, PlatformT });

async function start(): Promise<void> {
  await startStage({ width: 720, height: 1280 });
  loader.setAtlases((await loader.load('fileconfig.json')) ?? {});
  registerSdk('ball');
  SdkManager.init({ isWebSub: true });

  const ground = new Node();
  Object.assign(ground, { left: 0, right: 0, top: 0, bottom: 0 });
  ground.on('click', () => {
    game.taps++;
  });
  stage.addAt(ground, 0);
  for (const [i, color] of ['#7fd4ff', '#a8e6ff', '#c9f5c2', '#8edb7b', '#5fc35a'].entries())
    ground.fillRect(0, i * 400, 720, 400, color);
  const title = new Label('小小试验场');
  Object.assign(title, { fontSize: 64, bold: true, color: '#ffffff', centerX: 0, top: 220 });
  ground.add(title);
}
start();
