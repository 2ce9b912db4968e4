// @vitest-environment happy-dom
import { expect, test, vi } from 'vitest';
import { loader } from '../load/loader';
import './clip';

let decodesOgg = true;

test.each([
  ['probably', true, ['tap.ogg']],
  ['', false, ['tap.mp3']],
  ['maybe', false, ['tap.ogg', 'tap.mp3']],
] as const)(
  'the browser says "%s" to Ogg, decodes it: %s, and fetches %j',
  async (answer, decodes, files) => {
    const fetched: string[] = [];
    decodesOgg = decodes;
    vi.stubGlobal('fetch', async (path: string) => {
      fetched.push(path);
      return new Response(path === 'sounds.json' ? '{"tap":{"seconds":1,"onset":0,"loopStart":0.1}}' : path);
    });
    vi.stubGlobal(
      'AudioContext',
      class {
        decodeAudioData = async (bytes: ArrayBuffer) => {
          if (new TextDecoder().decode(bytes).endsWith('.ogg') && !decodesOgg)
            throw new Error('EncodingError');
          return { duration: 1.2 };
        };
      },
    );
    vi.spyOn(HTMLMediaElement.prototype, 'canPlayType').mockReturnValue(answer);
    // The facts are found under the name that games use.
    expect(await loader.load('tap.ogg')).toMatchObject({ loopStart: 0.1, loopEnd: 1.1 });
    expect(fetched.filter((path) => path !== 'sounds.json')).toEqual(files);
    loader.free('tap.ogg');
    loader.free('sounds.json');
  },
);
