import { afterEach, expect, it, vi } from 'vitest';
import { QHttp } from './QHttp';

afterEach(() => vi.unstubAllGlobals());

const config = expect.objectContaining({ minVideoReviveCount: 2, shareGroupCountBSG: 3 });

it.each([
  ['an answer, whatever it says', () => Promise.resolve(new Response('hello')), { state: 200, data: config }],
  [
    'a refusal',
    () => Promise.resolve(new Response('', { status: 404 })),
    { state: 500, msg: expect.anything() },
  ],
  ['no network', () => Promise.reject('offline'), { state: 500, msg: 'offline' }],
])('%s reaches the caller', async (_, server, told) => {
  vi.stubGlobal('fetch', server);
  const caller = { answer: vi.fn() };
  QHttp.instance.get('config', caller, caller.answer);
  await vi.waitFor(() => expect(caller.answer).toHaveBeenCalledExactlyOnceWith(told));
  expect(caller.answer.mock.contexts).toEqual([caller]);
});

it('posts with the type that it is given', async () => {
  const server = vi.fn().mockResolvedValue(new Response());
  vi.stubGlobal('fetch', server);
  await new Promise<void>((done) => QHttp.instance.post('config', 'a=1', 'text/plain', {}, () => done()));
  const [url, { method, body, headers }] = server.mock.lastCall!;
  expect([url, method, body, headers]).toEqual(['config', 'POST', 'a=1', { 'content-type': 'text/plain' }]);
});
