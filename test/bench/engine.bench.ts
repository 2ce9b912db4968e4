import { cp, mkdtemp, rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { bundle, writeFiles } from '../../tools/build/bundle';
import { madeFiles } from '../../tools/content/makeContent';
import { startServer } from '../../tools/serve/server';
import { openPage } from '../browser';
import type { DeviceLab } from '../DeviceLab';
import type { Bench, Figure } from '../figures';
import { Opener } from './first/Opener';
import { midMean } from './midMean';

/**
 * The engine against the same scene written straight on its libraries: processor time for one tick and one picture,
 * both versions in turns on one page.
 */
const bench: Bench = async (lab) => [...(await frames(lab)), ...(await starts(lab))];
export default bench;

const ROUNDS = 15;
const PAGES = 5;

type Measured = Record<'engine' | 'bare', { ms: number; painted: number; touches: number }>;

/**
 * From opening a page to its first picture, in turns. Both pages are built as games are, and read the same model. The limit
 * is for processor time: whatever else the machine does stretches the clock's.
 */
async function starts({ browser }: DeviceLab): Promise<Figure[]> {
  const root = await mkdtemp(join(tmpdir(), 'first-'));
  await cp((await madeFiles('test/yard/bench.make.ts')).folder, join(root, 'bench'), { recursive: true });
  for (const name of ['engine', 'bare']) {
    const page = `<!doctype html><body><script src="${name}.js"></script>`;
    const script = await bundle(`test/bench/first/${name}.ts`, `${name}.js`);
    await writeFiles(root, [...script, { path: `${name}.html`, content: page }]);
  }
  const server = await startServer({ root });
  const opener = await Opener.start(browser);
  const ratios = { ms: [] as number[], work: [] as number[] };
  for (let round = 0; round <= ROUNDS; round++) {
    const engine = await opener.firstPicture(`${server.url}/engine.html`);
    const bare = await opener.firstPicture(`${server.url}/bare.html`);
    if (round === 0) continue; // warms the browser up
    ratios.ms.push(engine.ms / bare.ms);
    ratios.work.push(engine.work / bare.work);
  }
  await opener.close();
  await server.close();
  await rm(root, { recursive: true });
  return [
    { name: 'work up to the first picture, ratio', value: midMean(ratios.work), limit: 1.15 },
    { name: 'time up to the first picture, ratio', value: midMean(ratios.ms) },
  ];
}

/** In which order a browser meets code decides how well it compiles it, so one page says little: the middle one counts. */
async function frames(lab: DeviceLab): Promise<Figure[]> {
  const pages: Measured[] = [];
  for (let i = 0; i < PAGES; i++) pages.push(await measurePage(lab));
  const middle = (figure: (measured: Measured) => number) => median(pages.map(figure));
  return [
    { name: 'engine, one tick and one picture', value: middle(({ engine }) => engine.ms), unit: 'ms' },
    { name: 'three, pixi and Rapier alone', value: middle(({ bare }) => bare.ms), unit: 'ms' },
    { name: 'ratio', value: middle(({ engine, bare }) => engine.ms / bare.ms), limit: 1.1 },
    {
      name: 'ratio with painting',
      value: middle(({ engine, bare }) => engine.painted / bare.painted),
      limit: 1.2,
    },
    { name: 'ratio of touches told', value: middle(({ engine, bare }) => engine.touches / bare.touches) },
  ];
}

/** The versions keep the page's frames for themselves, so whoever waits asks by the clock. */
async function measurePage({ browser, server }: DeviceLab): Promise<Measured> {
  const page = await openPage(browser, `${server.url}/yard/bench`, { width: 240, height: 200 });
  await page.waitForFunction('window.measure', undefined, { timeout: 120_000, polling: 20 });
  const measure = (frames: number) => page.evaluate(`measure(${frames})`) as Promise<Measured>;
  await measure(200); // until the boxes have fallen and the code is warm
  const measured = await measure(120);
  await page.close();
  return measured;
}

const median = (values: readonly number[]): number => values.toSorted((a, b) => a - b)[values.length >> 1];
