// @vitest-environment happy-dom
import { expect, test, vi } from 'vitest';
import { loader } from '../load/loader';
import './clip';

test.each([
  ['probably', 'tap.ogg'],
  ['', 'tap.mp3'],
] as const)('where Ogg plays "%s", only %s is fetched', async (answer, file) => {
  const fetched: string[] = [];
  vi.stubGlobal('fetch', async (path: string) => {
    fetched.push(path);
    return new Response(path === 'sounds.json' ? '{"tap":{"seconds":1,"onset":0,"loopStart":0.1}}' : 'sound');
  });
  vi.stubGlobal(
    'AudioContext',
    class {
      decodeAudioData = async () => ({ duration: 1.2 });
    },
  );
  vi.spyOn(HTMLMediaElement.prototype, 'canPlayType').mockReturnValue(answer);
  // The facts are found under the name that games use.
  expect(await loader.load('tap.ogg')).toMatchObject({ loopStart: 0.1, loopEnd: 1.1 });
  expect(fetched).toEqual([file, 'sounds.json']);
  loader.free('tap.ogg');
  loader.free('sounds.json');
});
