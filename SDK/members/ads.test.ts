// @vitest-environment happy-dom
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { Node, ticker } from '#engine';
import { SdkAD } from '../ads/SdkAD';
import { SdkConfig } from '../ads/SdkConfig';
import { SdkUser } from '../ads/SdkUser';
import { VideoAdState } from '../constants';
import { WebSubPlatform } from '../platform/WebSubPlatform';
import { SdkManager } from '../SdkManager';
import { resetChanceVideo } from './ads';

const asked: string[] = [];

/** Lets the page's and the engine's clocks run together. */
function wait(seconds: number): void {
  for (let tick = 0; tick < seconds * 60; tick++) {
    vi.advanceTimersByTime(1000 / 60);
    ticker.step();
  }
}

beforeEach(() => {
  vi.useFakeTimers();
  asked.length = 0;
  const note = (name: string) => () => void asked.push(name);
  vi.stubGlobal('hybrid', {});
  for (const name of ['showBanner', 'showPauseSpot', 'showResultSpot', 'showReward'])
    vi.stubGlobal(name, note(name));
  Object.assign(SdkManager, {
    sdk: new WebSubPlatform(),
    isWebsub: true,
    _launchTime: Date.now(),
    firstBanner: true,
    firstSpot: true,
  });
  SdkConfig.bannerDelay = 10;
  SdkConfig.spotDelay = 20;
  SdkUser.init();
});
afterEach(() => {
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
  vi.useRealTimers();
});

test('the first banner comes when its time has come, once, however often it was asked for', () => {
  wait(4);
  SdkManager.showBanner();
  wait(2);
  SdkManager.showBanner();
  wait(3);
  expect(asked).toEqual([]);
  wait(2);
  expect(asked).toEqual(['showBanner']);
  SdkManager.showBanner();
  expect(asked).toHaveLength(2);
});

test('a banner that was hidden while it waited stays away', () => {
  SdkManager.showBanner();
  SdkManager.hideBanner();
  wait(11);
  expect(asked).toEqual([]);
});

test('interstitials before their time are dropped, later ones pass', () => {
  SdkManager.showSpot(2);
  wait(21);
  expect(asked).toEqual([]);
  SdkManager.showSpot(2);
  SdkManager.showSpot(3);
  SdkManager.showSpot(7);
  expect(asked).toEqual(['showPauseSpot', 'showResultSpot']);
});

test.each([
  ['watched', VideoAdState.complete, 'paid'],
  ['closed early', VideoAdState.uncomplete, 'unpaid'],
  ['missing', VideoAdState.error, 'unpaid'],
])('who asked for a video hears that it was %s', (_, outcome, heard) => {
  vi.spyOn(SdkManager.sdk!, 'showVideo').mockImplementation(async (tell) => tell?.(outcome));
  vi.spyOn(SdkManager, 'showToastDefault').mockReturnValue();
  SdkManager.showVideoAd(
    () => asked.push('paid') > 0,
    () => asked.push('unpaid'),
  );
  expect(asked).toEqual([heard]);
});

test('a chance video plays once per pause, and the next page may start with one again', async () => {
  Object.assign(SdkManager, { chanceVideo: 60, strengthenMode: 2 });
  const begin = async (): Promise<void> => {
    SdkManager.onGameStart('level', 1);
    SdkManager.sdk?.videoResolver(VideoAdState.complete);
    await vi.advanceTimersByTimeAsync(0);
  };
  globalThis.quvoSdk = SdkManager;
  await begin();
  wait(30);
  await begin();
  expect(asked).toEqual(['showReward']);
  wait(31);
  await begin();
  expect(asked).toHaveLength(2);
  vi.clearAllTimers(); // the page ends in the middle of the pause
  resetChanceVideo();
  await begin();
  expect(asked).toHaveLength(3);
});

test('automatic videos come one pause after the last one ended, and stop when the schedule says so', async () => {
  const schedule = { autoShowTime: 30 };
  Object.assign(SdkManager, { strengthenMode: 2, autoSpots: ['v'], opSpotNew: schedule });
  SdkAD.startAutoSpotTimer();
  wait(31);
  expect(asked).toEqual(['showReward']);
  wait(40);
  expect(asked, 'the first one still runs').toHaveLength(1);
  SdkManager.sdk?.videoResolver(VideoAdState.uncomplete);
  await vi.advanceTimersByTimeAsync(0);
  wait(29);
  expect(asked).toHaveLength(1);
  wait(2);
  expect(asked).toHaveLength(2);
  SdkManager.sdk?.videoResolver(VideoAdState.complete);
  await vi.advanceTimersByTimeAsync(0);
  schedule.autoShowTime = -1;
  wait(100);
  expect(asked).toHaveLength(2);
});

test('a video that the phone never ends gives the game back after two minutes, and still pays', async () => {
  const earned = vi.fn();
  const block = new Node();
  SdkManager._block = block;
  SdkManager.sdk!.init({});
  const page = globalThis as unknown as Record<string, (...args: unknown[]) => void>;
  SdkManager.showVideo(earned);
  page.cpp_Calljs(2300, 1);
  page.vorlek_cpp_Calljs_setMusic(false);
  vi.advanceTimersByTime(119_000);
  expect([block.visible, ticker.paused]).toEqual([true, true]);
  vi.advanceTimersByTime(2000);
  expect([block.visible, ticker.paused]).toEqual([false, false]);
  page.cpp_Calljs(2200, 1);
  await vi.advanceTimersByTimeAsync(0);
  expect(earned).toHaveBeenCalledOnce();
});

test('without a phone to ask the player is told at once that there is no video', async () => {
  vi.stubGlobal('hybrid', undefined);
  const ended = vi.fn();
  SdkManager.showVideo(ended);
  await vi.advanceTimersByTimeAsync(0);
  expect(ended).toHaveBeenCalledWith(VideoAdState.error);
});
