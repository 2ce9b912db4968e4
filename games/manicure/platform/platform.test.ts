// @vitest-environment happy-dom
import { expect, it, vi } from 'vitest';
import { AdKind } from './AdKind';
import { PlatformManager } from './PlatformManager';

// The platform object is null before init, so this must stay ahead of the next line. All tests
// share that object; they use different kinds of slot and do not disturb each other.
PlatformManager.Instance.init();
const sdk = PlatformManager.Instance.sdk!;

it('has all parts of the game at once', () => {
  const calls: unknown[] = [];
  sdk.loadSubpackage(
    ['res1', 'res2', 'res3'],
    () => calls.push('done'),
    (index) => calls.push(index),
  );
  expect(calls).toEqual([0, 1, 2, 'done']);
});

it('ends a video without a reward, and never says that it was shown', () => {
  const [shown, closed] = [vi.fn(), vi.fn()];
  sdk.showAds(AdKind.VIDEO, shown, closed);
  expect(shown).not.toHaveBeenCalled();
  // The undefined is the info argument, which showVideo leaves out.
  expect(closed.mock.calls).toEqual([[false, undefined]]);
  expect(sdk.getAdsData(AdKind.VIDEO)).toMatchObject({ isShow: false, isLoaded: false });
});

it('makes one slot for a kind, and no more', () => {
  // Asking for index 1 already creates the slot at index 0, which the next line then reads.
  expect(sdk.getAdsData(AdKind.BANNER, 1)).toBeUndefined();
  expect(sdk.getAdsData(AdKind.BANNER)?.adType).toBe(AdKind.BANNER);
});
