/*
 * Measures the salon twice over: first its start on a phone, then its drawing on a bare page whose
 * frames come only when the bench calls `drawFrame`. The page plays each of the chosen levels and
 * reports its peaks, from which the highest of all levels are kept. A last visit times the wiping.
 * Figures with a limit are those that can fail the bench.
 */
import { openPage } from '../browser';
import type { DeviceLab } from '../DeviceLab';
import type { Bench, Figure } from '../figures';
import { weighStart } from './weighStart';

/** The fullest of each kind: two fingers, ornaments on all, five stencils, everything. */
const LEVELS = [8, 9, 29, 36, 39, 40];

/**
 * The second part begins only when the first is through, so neither takes processor time from the
 * other.
 */
const bench: Bench = async (lab) => [...(await start(lab)), ...(await table(lab))];
export default bench;

async function start(lab: DeviceLab): Promise<Figure[]> {
  const { megabytes, seconds } = await weighStart(lab, 'manicure');
  return [
    { name: 'loaded up to the home screen', value: megabytes, unit: 'MB', limit: 6 },
    { name: 'from opening the page to the home screen', value: seconds, unit: 's' },
  ];
}

async function table({ browser, server }: DeviceLab): Promise<Figure[]> {
  const page = await openPage(browser, 'about:blank', { touch: false });
  // Added while the page is still blank, as an init script runs before the scripts of each page
  // opened afterwards. Only the latest callback is kept, and `drawFrame` does nothing until there
  // is one.
  await page.addInitScript(
    'let next; globalThis.requestAnimationFrame = (draw) => void (next = draw); globalThis.drawFrame = () => next?.(performance.now());',
  );
  const most = { calls: 0, triangles: 0 };
  for (const level of LEVELS) {
    await page.goto(`${server.url}/yard/salon?level=${level}`);
    // Looked at every 100 ms and not by animation frames, since `requestAnimationFrame` merely
    // stores its callback here.
    await page.waitForFunction('window.yard', null, { polling: 100 });
    const cost = (await page.evaluate(`(async () => {
      const most = { calls: 0, triangles: 0 };
      const trouble = await yard.playLevel(() => {
        drawFrame();
        for (const name in most) most[name] = Math.max(most[name], yard.world.stats[name]);
      });
      if (trouble) throw new Error(trouble);
      return most;
    })()`)) as typeof most;
    // Each peak stands for itself: levels with 50 calls and 90,000 triangles, and 40 calls and
    // 120,000, give 50 and 120,000.
    most.calls = Math.max(most.calls, cost.calls);
    most.triangles = Math.max(most.triangles, cost.triangles);
  }
  await page.goto(`${server.url}/yard/salon?level=3`);
  await page.waitForFunction('window.yard?.S.bLoadEnd', null, { polling: 100 });
  // The result of the first fifty moves is dropped, so what runs slowly only at first doesn't
  // count. The wait for `drawColor` comes before both.
  const wiping = (await page.evaluate(`(async () => {
    yard.scene.initMainLayer();
    while (!yard.scene.machine.stage.drawColor) await yard.work(10);
    drawFrame();
    yard.timeWiping(50);
    return yard.timeWiping(200);
  })()`)) as number;
  await page.close();
  return [
    { name: 'draw calls at the table', value: most.calls, limit: 60 },
    { name: 'triangles at the table', value: most.triangles, limit: 130_000 },
    { name: 'one move of the pen, painted and uploaded', value: wiping, unit: 'ms', limit: 2 },
  ];
}
