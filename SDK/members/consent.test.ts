// @vitest-environment happy-dom
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { backEnd } from '#deployment';
import { PlatformFlags } from '../constants';
import { SdkCache } from '../core/SdkCache';
import { PlatformBase } from '../platform/PlatformBase';
import { SdkManager } from '../SdkManager';

beforeEach(() => {
  localStorage.clear();
  SdkCache.cache = {};
  Object.assign(SdkManager, {
    sdk: new PlatformBase(),
    _curPtId: PlatformFlags.wx,
    isProtocol: 1,
    isVerified: 0,
  });
  backEnd.logHost = 'https://log.test';
  vi.spyOn(console, 'error').mockImplementation(() => {});
});
afterEach(() => {
  backEnd.logHost = '';
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
});

test('a missing consent panel lets the start go on, and nobody has agreed', async () => {
  vi.stubGlobal('fetch', async () => new Response(null, { status: 404 }));
  SdkManager.isProtocol = 0;
  await SdkManager.initFirstYinSi();
  expect(localStorage.getItem('vorlek_needShowOk')).toBe('1');
});

test.each([
  ['no answer', () => Promise.reject(new TypeError('offline'))],
  ['an error', async () => new Response('', { status: 500 })],
  ['nonsense', async () => new Response('<html>')],
])('%s to the identity query lets the start go on, and nobody is known', async (_, answer) => {
  vi.stubGlobal('fetch', answer);
  SdkManager.isVerified = 1;
  await SdkManager.initFirstYinSi();
  expect(localStorage.getItem('vorlek_ageAppropriateOk')).toBeNull();
});
