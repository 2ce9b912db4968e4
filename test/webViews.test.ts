/*
 * Checks what the player gets to see when a web view lacks something the games need, or loses its
 * WebGL context in the middle of play. Both tests share one lab, whose browser and server are
 * opened once; each opens its own page or phone and closes it at the end.
 */
import { afterAll, beforeAll, expect, it } from 'vitest';
import { BallPhone, signedToday } from './ball/BallPhone';
import { openPage } from './browser';
import { DeviceLab } from './DeviceLab';
import { expectPageErrors } from './pageErrors';

let lab: DeviceLab;
beforeAll(async () => {
  lab = await DeviceLab.open(process.env.WEB_ROOT);
});
afterAll(() => lab?.close());

it.each([
  ['QV_SEVRO_LAYA', 'delete AbortSignal.timeout'],
  ['PawHaven', 'delete window.WebGL2RenderingContext'],
  ['QV_SEVRO_LAYA', 'HTMLCanvasElement.prototype.getContext = () => null'],
])('%s asks for a system update, not for another try, after: %s', async (folder, script) => {
  expectPageErrors(/WebGL/);
  const page = await openPage(lab.browser, 'about:blank');
  // Registered before the navigation, so it runs in the new document ahead of the page's scripts,
  // which then find the feature already missing.
  await page.addInitScript(script);
  await page.goto(`${lab.server.url}/${folder}/index.html`);
  await page.getByText('更新系统').waitFor();
  await page.evaluate('pageCover.lift()'); // as a game does that starts all the same
  expect(await page.getByText('更新系统').isVisible()).toBe(true);
  expect(await page.getByText('再试一次').count()).toBe(0);
  await page.context().close();
});

it('while the WebGL context is lost, game time stands; if it stays lost, the player may reload', async () => {
  const game = await BallPhone.open(lab, { ...signedToday });
  await game.startView();
  // Draws three frames by hand and returns how far the ticker moved: 0 means that game time stood
  // still.
  const ticksOfThreeFrames = () =>
    game.ask(({ ticker, drawFrame }) => {
      const before = ticker.frame;
      for (let i = 0; i < 3; i++) drawFrame();
      return ticker.frame - before;
    });
  const { view } = game.phone;
  // The extension object stays on `window` because the later, separate call needs the same one to
  // restore the context.
  await view.evaluate(`{
    window.switcher = document.querySelector('canvas').getContext('webgl2').getExtension('WEBGL_lose_context');
    switcher.loseContext();
  }`);
  expect(await ticksOfThreeFrames()).toBe(0);
  const again = view.getByRole('link', { name: '再试一次' });
  await again.waitFor();
  await view.evaluate('switcher.restoreContext()');
  await again.waitFor({ state: 'hidden' });
  expect(await ticksOfThreeFrames()).toBeGreaterThan(0);
  await game.phone.close();
});
