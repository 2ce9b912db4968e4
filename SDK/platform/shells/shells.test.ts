// @vitest-environment happy-dom
import { afterEach, expect, test, vi } from 'vitest';
import { VideoAdState } from '../../constants';
import { SdkNativeUtils } from '../../core/SdkNativeUtils';
import { SdkManager } from '../../SdkManager';
import { AndroidPlatform } from './AndroidPlatform';
import { IOSPlatform } from './IOSPlatform';

const SHELLS = {
  android: { Adapter: AndroidPlatform, answer: 'cpp_Calljs' },
  ios: { Adapter: IOSPlatform, answer: 'vorlek_oc_Calljs' },
};
type Answer = (type: number, flag?: unknown) => void;

afterEach(() => {
  SdkNativeUtils.platformClass = undefined;
  vi.restoreAllMocks();
});

test.each<[keyof typeof SHELLS, unknown, VideoAdState]>([
  ['android', 1, VideoAdState.complete],
  ['android', '1', VideoAdState.complete],
  ['android', 0, VideoAdState.uncomplete],
  ['android', '0', VideoAdState.uncomplete],
  ['android', undefined, VideoAdState.uncomplete],
  ['ios', '1', VideoAdState.complete],
  ['ios', 'no', VideoAdState.uncomplete],
])('in the %s shell a video that ends with %j has the outcome %i', async (system, flag, outcome) => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  const asked = vi.fn();
  SdkNativeUtils.platformClass = { system, getClass: () => ({ call: asked, callWithBack: asked }) };
  const { Adapter, answer } = SHELLS[system];
  const sdk = new Adapter();
  SdkManager.sdk = sdk;
  sdk.init();
  const ended = vi.fn();
  const video = sdk.showVideo(ended);
  expect(asked).toHaveBeenCalledWith(...(system === 'ios' ? ['showRewarded'] : ['callPay', '2200']));
  (globalThis as unknown as Record<string, Answer>)[answer](2200, flag);
  await video;
  expect(ended).toHaveBeenCalledWith(outcome);
});
