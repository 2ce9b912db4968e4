// @vitest-environment happy-dom
import { expect, test, vi } from 'vitest';
import { Node } from '#engine';
import { type GameSdk, quvoSdk } from '#sdk';

test('a game may ask for anything before the SDK has started', async () => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  const earned = vi.fn();
  const node = new Node();
  const calls: {
    [Member in keyof GameSdk]?: Parameters<Extract<GameSdk[Member], (...args: never[]) => unknown>>;
  } = {
    showVideoAd: [earned],
    showSpot: [2],
    showBanner: [],
    hideBanner: [],
    createAdProbabilisticBtn: ['close', node],
    getAdProbabilisticBtnShowVideoState: ['close'],
    showToast: ['hello'],
    vibrateShort: [],
    vibrateLong: [],
    h5back: [],
    getStatusInfo: [],
    updateStatusInfo: ['{}'],
    showAge: [{ node }],
    onGameStart: ['level', 1],
    onGameSuccess: [],
    onGameFail: [],
    setCustomEvent: ['a'],
    logInfo: ['a'],
  };
  for (const [member, args] of Object.entries(calls))
    await (quvoSdk as unknown as Record<string, (...args: unknown[]) => unknown>)[member](...args);
  expect(earned).not.toHaveBeenCalled();
});
