/*
 * Runs both ways of sending against a replaced fetch, so no server is needed. What fetch received
 * and which callback ran are the evidence.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { ZNHttp } from './ZNHttp';

afterEach(() => vi.unstubAllGlobals());

test('asks in the address, and tells in JSON', async () => {
  const fetch = vi.fn(async (_url: string, _init: RequestInit) => new Response('ok'));
  vi.stubGlobal('fetch', fetch);
  const answers: string[] = [];
  const hear = (answer: string): void => void answers.push(answer);
  ZNHttp.Send('a?x=1', hear, null, true, { y: 2 });
  ZNHttp.Send('a', hear, null, true);
  // x stands in both places: the address wins over the data, as the text "1" and not 5, while z
  // comes from the data alone.
  ZNHttp.Send('a?x=1&y=2', hear, null, false, { x: 5, z: 3 });
  await vi.waitFor(() => expect(answers).toEqual(['ok', 'ok', 'ok']));
  expect(fetch.mock.calls.map(([url, { body }]) => [url, body])).toEqual([
    ['a?x=1&y=2', undefined],
    ['a', undefined],
    ['a', '{"x":"1","z":3,"y":"2"}'],
  ]);
});

test('says once that a request has failed', async () => {
  // fetch itself succeeds here; the status alone has to lead to onFailed.
  vi.stubGlobal('fetch', async () => new Response('', { status: 500 }));
  const [onSuccess, onFailed] = [vi.fn(), vi.fn()];
  ZNHttp.SendPro('a', onSuccess, onFailed);
  await vi.waitFor(() => expect(onFailed).toHaveBeenCalledOnce());
  expect(onSuccess).not.toHaveBeenCalled();
});
