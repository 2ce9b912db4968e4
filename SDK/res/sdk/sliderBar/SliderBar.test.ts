// @vitest-environment happy-dom
import { expect, test, vi } from 'vitest';
import { Node } from '#engine';
import type { HostName } from '../../../testing/hosts';
import { openPage, sees, settle, shown, tap, wait } from '../../../testing/page';

async function openWithButton(name: HostName = 'tt') {
  const page = await openPage(name);
  const paid: number[] = [];
  const holder = page.screen.add(Object.assign(new Node(), { x: 600, y: 200 }));
  page.sdk.setSliderBarConfig({ callback: (multiple) => paid.push(multiple) });
  await page.sdk.showSliderBarBtn(holder, true);
  await wait(0.1);
  const comeFromSideBar = async (): Promise<void> => {
    await wait(1);
    page.host.args.onShow[0]({ scene: '021036' });
    await settle();
  };
  return { ...page, paid, holder, comeFromSideBar };
}

const pages = (): number => shown().filter(({ name }) => name === 'sliderBarPage').length;

test('a player who follows the guide is paid once a day', async () => {
  const { host, paid, comeFromSideBar } = await openWithButton();
  await tap('sliderBarBtn');
  await tap('jump');
  expect(host.args.navigateToScene).toEqual([{ scene: 'sidebar' }]);
  await comeFromSideBar();
  expect(pages()).toBe(1);
  await tap('get');
  expect([paid, pages(), sees('tips')]).toEqual([[1], 0, false]);

  await comeFromSideBar();
  await tap('sliderBarBtn');
  expect([host.args.showToast[0].title, sees('get'), sees('ok')]).toEqual(['今天已经领取过了', false, true]);
  await tap('ok');

  vi.setSystemTime(new Date('2026-03-08T00:01'));
  await comeFromSideBar();
  await tap('get');
  expect(paid).toEqual([1, 1]);
});

test('a video that ends after the reward was claimed on another page pays nothing more', async () => {
  const { host, paid, comeFromSideBar } = await openWithButton();
  await comeFromSideBar();
  await tap('sliderBarPage/video');
  await wait(9);
  await tap('sliderBarPage/close');
  await tap('sliderBarBtn');
  await tap('get');
  host.ad('video1').tell('Close', { isEnded: true });
  await settle();
  expect(paid).toEqual([1]);
});

test('a host without a side bar hides the button’s place', async () => {
  const { holder } = await openWithButton('websub');
  expect([holder.visible, holder.numChildren]).toEqual([false, 0]);
});
