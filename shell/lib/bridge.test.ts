// @vitest-environment happy-dom
import { beforeEach, expect, it, vi } from 'vitest';
import { bridge } from './bridge';

/**
 * Plays the phone. It is given the success and error call-backs, `'Device'`, the action and its
 * arguments, in that order.
 */
const exec = vi.fn();

beforeEach(() => {
  // A reset also removes answers set up for one call, which a failed test may have left unused.
  exec.mockReset();
  window.hybrid = { id: 'test', version: '1', exec };
});

// Page function, its arguments, and the action expected. The names mostly agree, but `h5back`
// sends `goBack`.
it.each([
  ['showSpot', [], 'showSpot'],
  ['hideBanner', [], 'hideBanner'],
  ['h5back', [], 'goBack'],
  ['vibrate', [30], 'vibrate'],
  ['loadH5Url', ['https://a.example'], 'loadH5Url'],
  ['getValue2', ['isAudit'], 'getValue2'],
] as const)('%s(%j) sends the action %s', (name, args, action) => {
  (bridge[name] as (...args: unknown[]) => unknown)(...args);
  expect(exec).toHaveBeenCalledExactlyOnceWith(
    expect.any(Function),
    expect.any(Function),
    'Device',
    action,
    args,
  );
});

it('takes a phone that refuses to show a video at its word, once the game has said who waits', async () => {
  const cpp_Calljs = vi.fn();
  Object.assign(window, { cpp_Calljs });
  // The refusal comes while `showReward` still runs. `reportNoVideo` passes it on by a timer, so
  // `cpp_Calljs` must not have been called when `showReward` returns.
  exec.mockImplementationOnce((_success, error) => error('unsupported'));
  bridge.showReward();
  expect(cpp_Calljs).not.toHaveBeenCalled();
  await vi.waitFor(() => expect(cpp_Calljs).toHaveBeenCalledExactlyOnceWith(2200, 0));
});

it('gives back an answer that comes during the call, and none that comes later', () => {
  exec.mockImplementationOnce((success) => success('{"umid":"a"}'));
  expect(bridge.getHeader()).toBe('{"umid":"a"}');
  // The second call gets no answer in time and returns an empty string; its call-back is then
  // called late and must not throw.
  expect(bridge.getHeader()).toBe('');
  expect(() => exec.mock.calls[1][0]('late')).not.toThrow();
});

// Answers about the device or the login must stay out of the log; that of `getValue2` may appear
// there.
it.each([
  ['getHeader', false],
  ['getLoginData', false],
  ['getValue2', true],
] as const)('the answer to %s is logged: %s', (name, isLogged) => {
  const log = vi.spyOn(console, 'log').mockImplementation(() => {});
  // Nothing here restores the spy, so what earlier rows logged is cleared first.
  log.mockClear();
  exec.mockImplementationOnce((success) => success('device-4711'));
  expect(bridge[name]('isAudit')).toBe('device-4711');
  expect(log.mock.calls.join().includes('4711')).toBe(isLogged);
});
