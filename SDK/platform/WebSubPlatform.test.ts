// @vitest-environment happy-dom
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { SdkUser } from '../ads/SdkUser';
import { SdkNetUtils } from '../core/SdkNetUtils';
import { SdkManager } from '../SdkManager';
import { chooseVariant, type SdkGame } from '../variant';
import { WebSubPlatform } from './WebSubPlatform';

/** Kept from an earlier visit. */
const STORED = '{"gameConfig":{"theme":9}}';
const ANSWER = '{"data":{"gameConfig":{"theme":3}}}';

beforeEach(() => {
  vi.useFakeTimers();
  vi.spyOn(console, 'log').mockImplementation(() => {});
  vi.spyOn(console, 'error').mockImplementation(() => {});
  localStorage.setItem('vorlek_onlineData', STORED);
  SdkUser.init();
  SdkManager.mgType = 0;
  SdkManager.sdk = new WebSubPlatform();
  SdkManager.sdk.init({});
});
afterEach(() => {
  chooseVariant('ball');
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
  vi.clearAllTimers();
  vi.useRealTimers();
});

type Take = (text: string) => void;
test.each<[string, number, number, (take: Take) => unknown]>([
  ['in time', 1, 3, (take) => take(ANSWER)],
  ['too late', 4, 3, (take) => void setTimeout(take, 1, ANSWER)],
  ['without a record', 4, 9, (take) => take('{}')],
  ['broken', 4, 0, (take) => take('{')],
  ['empty', 4, 0, (take) => take('')],
])(
  'the phone is asked for parameters again while its answer is no good: %s',
  async (_, times, theme, answer) => {
    const ask = vi.fn(answer);
    vi.stubGlobal('getLoginData', ask);
    await SdkManager.initOnlineData();
    await vi.advanceTimersByTimeAsync(60_000);
    expect([ask.mock.calls.length, SdkManager.mgType]).toEqual([times, theme]);
  },
);

test('reports carry the device’s id that the phone gives, at once or later', async () => {
  vi.stubGlobal('getLoginData', (take: Take) => take(ANSWER));
  for (const pause of [0, 50]) {
    const text = JSON.stringify({ uuid: `device ${pause}` });
    const later = () => new Promise((done) => setTimeout(done, pause, text));
    vi.stubGlobal('getHeader', () => (pause ? later() : text));
    void SdkManager.initOnlineData();
    await vi.advanceTimersByTimeAsync(50);
    expect(SdkNetUtils.getHttpHeader()).toMatchObject({ uuid: `device ${pause}` });
  }
});

test.each<[SdkGame, string[]]>([
  ['ball', ['phone 30']],
  ['manicure', ['phone 30', 'web view 30']],
  ['action', ['bridge 30']],
])('how the %s game vibrates when the phone refuses', (game, expected) => {
  const felt: string[] = [];
  chooseVariant(game);
  vi.stubGlobal('vibrate', (ms: number) => felt.push(`bridge ${ms}`));
  vi.stubGlobal('hybrid', {
    exec(
      _success: unknown,
      error: (reason: string) => void,
      _service: string,
      _action: string,
      [ms]: number[],
    ) {
      felt.push(`phone ${ms}`);
      error('refused');
    },
  });
  vi.stubGlobal('navigator', { vibrate: (ms: number) => felt.push(`web view ${ms}`) });
  SdkManager.vibrateShort();
  expect(felt).toEqual(expected);
});
