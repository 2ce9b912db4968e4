import { afterAll, beforeAll, expect, it } from 'vitest';
import { openPage } from '../browser';
import { DeviceLab } from '../DeviceLab';
import { SalonPhone } from './SalonPhone';

let lab: DeviceLab;
beforeAll(async () => {
  lab = await DeviceLab.open(process.env.WEB_ROOT);
});
afterAll(() => lab?.close());

// On the table without its screens (`test/yard/salon.ts`); nothing is drawn, so a level takes a second.
it('all forty levels can be played to their end, one after the other', async () => {
  const page = await openPage(lab.browser, 'about:blank', { touch: false });
  await page.addInitScript('globalThis.requestAnimationFrame = () => 0');
  await page.goto(`${lab.server.url}/yard/salon?level=1`);
  await page.waitForFunction('window.yard', null, { polling: 100 });
  for (let level = 1; level <= 40; level++) {
    expect(await page.evaluate('yard.S.nCurScene')).toBe(level);
    expect(await page.evaluate('yard.playLevel()')).toBe('');
    expect(page.troubles, `level ${level}`).toEqual([]);
  }
  await page.close();
}, 180_000);

// Together they have every kind of work, two fingers, and results that others copy.
it.each([3, 11])(
  'level %i can be played with a finger, and pays for every wish that was met',
  async (level) => {
    const game = await SalonPhone.open(lab, { CurScene: `${level}` });
    await game.home();
    await game.tap('btnPlayer');
    await game.screen('MainLayer');
    await game.playLevel();
    expect(await game.ask(({ ManicureSession }) => ManicureSession.taskScore)).toBe(100);
    expect(game.phone.troubles).toEqual([]);
    await game.phone.close();
  },
  180_000,
);
