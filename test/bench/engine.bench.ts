import { openPage } from '../browser';
import type { Bench } from '../figures';

/**
 * The engine against the same scene written straight on its libraries: processor time for one tick and one picture,
 * both versions in turns on one page.
 */
const bench: Bench = async ({ browser, server }) => {
  const page = await openPage(browser, `${server.url}/yard/bench`, { width: 240, height: 200 });
  await page.waitForFunction('window.measure', undefined, { timeout: 120_000 });
  const measure = (frames: number) =>
    page.evaluate(`measure(${frames})`) as Promise<
      Record<'engine' | 'bare', { ms: number; painted: number; touches: number }>
    >;
  await measure(120); // until the boxes have fallen and the code is warm
  const { engine, bare } = await measure(600);
  await page.close();
  return [
    { name: 'engine, one tick and one picture', value: engine.ms, unit: 'ms' },
    { name: 'three, pixi and Rapier alone', value: bare.ms, unit: 'ms' },
    { name: 'ratio', value: engine.ms / bare.ms, limit: 1.1 },
    { name: 'ratio with painting', value: engine.painted / bare.painted, limit: 1.2 },
    { name: 'ratio of touches told', value: engine.touches / bare.touches },
  ];
};
export default bench;
