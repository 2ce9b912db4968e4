// @vitest-environment happy-dom
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { Node, stage, ticker } from '#engine';
import { SdkUser } from '../../ads/SdkUser';
import { SdkCache } from '../../core/SdkCache';
import { SdkManager } from '../../SdkManager';
import { AdProbabilisticBtn } from './AdProbabilisticBtn';
import { dumpTree } from './dumpTree';
import { FastLinkAdReceiveCheckBox } from './FastLinkAdReceiveCheckBox';

beforeEach(() => {
  vi.useFakeTimers({ now: new Date('2026-03-07T23:30') });
  SdkCache.clear();
  SdkUser.init();
  Object.assign(SdkManager, { _isShenhe: false, strengthenMode: 1 });
  AdProbabilisticBtn._content = {};
});
afterEach(() => vi.useRealTimers());

describe('the gate before a plain claim', () => {
  const press = (tag: string): boolean => {
    AdProbabilisticBtn.create(tag, new Node());
    return AdProbabilisticBtn.canShowVideo(tag);
  };

  test('opens once per button, and not more often than the device may see', () => {
    SdkManager.adProbabilisticBtn = { probability: 1, count: 2, time: [22, 2] };
    expect(['a', 'a', 'b', 'c'].map(press)).toEqual([true, false, true, false]);
  });

  test.each([
    ['outside its hours', { time: [9, 19] }],
    ['when it is switched off', { probability: 0 }],
  ])('stays shut %s', (_, change) => {
    SdkManager.adProbabilisticBtn = { probability: 1, count: 5, time: [0, 23], ...change };
    expect(press('a')).toBe(false);
  });
});

test('claims follow the tick, and change places on every second show', () => {
  SdkManager.adReceiveCheckBox = { showBox: true, checkCount: 1, changeBtnCount: 2 };
  const show = () => {
    const [video, normal, mark] = [new Node(), new Node(), new Node()];
    Object.assign(video, { x: 10 });
    Object.assign(normal, { x: 90 });
    FastLinkAdReceiveCheckBox.ins.showCheckBox(null, video, normal, mark);
    return [mark.visible, video.visible, normal.visible, video.x, normal.x];
  };
  expect([show(), show()]).toEqual([
    [true, true, false, 10, 90],
    [true, true, false, 90, 10],
  ]);
});

test('a show that is started directly switches its own claims, not those of an earlier screen', () => {
  SdkManager.adReceiveCheckBox = { checkCount: 1 };
  const [video, normal, earlierVideo] = [new Node(), new Node(), new Node()];
  FastLinkAdReceiveCheckBox.ins.showCheckBox(null, earlierVideo, new Node(), new Node());
  earlierVideo.visible = false;
  FastLinkAdReceiveCheckBox.ins.init(video, normal, new Node());
  expect([video.visible, normal.visible, earlierVideo.visible]).toEqual([true, false, false]);
});

test('without a check box the normal claim pops in late, and a video mark fades in late', () => {
  vi.stubGlobal('quvoSdk', SdkManager);
  const delays = { pushDelayDisplay: 1000, videoMark_delay_time: 500, videoMark_alpha: 51 };
  Object.assign(SdkManager, { adReceiveCheckBox: { showBox: false }, ...delays });
  const [normal, mark] = [stage.add(new Node()), stage.add(new Node())];
  FastLinkAdReceiveCheckBox.ins.showCheckBox(null, new Node(), normal, new Node(), mark);
  const after = (ticks: number): number[] => {
    ticker.step(ticks);
    return [normal.scaleX, mark.alpha];
  };
  expect([after(25), after(30), after(25)]).toEqual([
    [0, 0],
    [0, 0.2],
    [1, 0.2],
  ]);
  vi.unstubAllGlobals();
});

test('a record is written down one value a line', () => {
  expect(dumpTree({ a: 1, b: [2, 3], c: {} })).toBe('a : 1\nb : [\n    2\n    3\n]\nc : {}\n');
});
