import { expect, test, vi } from 'vitest';
import { FOR_SURE, loader } from './loader';

test('a connection that has died is given up, before its answer or in the middle, and the file asked for again', async () => {
  vi.useFakeTimers();
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const dead = (signal: AbortSignal, end: (reason: unknown) => void): void =>
    signal.addEventListener('abort', () => end(signal.reason));
  const fetched = vi
    .fn()
    .mockImplementationOnce((_, { signal }) => new Promise((_, fail) => dead(signal, fail)))
    .mockImplementationOnce(
      async (_, { signal }) =>
        new Response(
          new ReadableStream({
            start(body) {
              body.enqueue(new TextEncoder().encode('"half'));
              dead(signal, (reason) => body.error(reason));
            },
          }),
        ),
    )
    .mockImplementation(async () => new Response('"whole"'));
  vi.stubGlobal('fetch', fetched);

  const arrival = loader.load('vital.json', FOR_SURE);
  await vi.advanceTimersByTimeAsync(45_000);
  expect(fetched).toHaveBeenCalledTimes(3);
  expect(await arrival).toBe('whole');
});
