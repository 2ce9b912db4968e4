// @vitest-environment happy-dom
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { addFileKind } from './kinds';
import { loader } from './loader';

const files = new Map<string, string>();
const complain = vi.fn();
let fetched: string[] = [];

beforeEach(() => {
  vi.spyOn(console, 'error').mockImplementation(complain);
  vi.stubGlobal('fetch', async (path: string) => {
    fetched.push(path);
    const text = files.get(path);
    return new Response(text ?? null, { status: text === undefined ? 404 : 200 });
  });
});

afterEach(() => {
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
  vi.useRealTimers();
  complain.mockClear();
  files.clear();
  fetched = [];
});

test('loads once, under its versioned name, and keeps it until it is freed', async () => {
  loader.setVersions({ 'level.json': 'level-7.json' });
  files.set('level-7.json', '{"a":1}');
  const both = await Promise.all([loader.load('level.json'), loader.load('level.json')]);
  expect(both).toEqual([{ a: 1 }, { a: 1 }]);
  expect(loader.get('level.json')).toBe(both[0]);
  expect(fetched).toEqual(['level-7.json']);
  loader.free('level.json');
  expect(loader.get('level.json')).toBeNull();
});

test('a batch is done when all were tried; missing and broken ones are null with one line each', async () => {
  files.set('good.json', '1');
  files.set('broken.json', '{');
  const steps: number[] = [];
  const all = await loader.load(['good.json', 'gone.txt', 'broken.json', 'x.json'], {
    onProgress: (f) => steps.push(f),
  });
  expect(all).toEqual([1, null, null, null]);
  expect(steps).toEqual([0.25, 0.5, 0.75, 1]);
  expect(complain.mock.calls.map(([line]) => String(line).split(' ')[0]).sort()).toEqual([
    'broken.json',
    'gone.txt',
    'x.json',
  ]);
  files.set('x.json', '"there now"');
  expect(await loader.load('x.json')).toBe('there now');
  for (const path of ['good.json', 'x.json']) loader.free(path);
});

test('what the game cannot do without is tried again, with growing pauses and one line', async () => {
  vi.useFakeTimers();
  const arrival = loader.load('vital.json', { tries: Number.POSITIVE_INFINITY });
  await vi.advanceTimersByTimeAsync(3600);
  expect(fetched).toHaveLength(4); // at 0, 0.5, 1.5 and 3.5 s
  files.set('vital.json', '"at last"');
  await vi.advanceTimersByTimeAsync(4000);
  expect(await arrival).toBe('at last');
  expect(complain).toHaveBeenCalledOnce();
  loader.free('vital.json');
});

test('who joins a load under way is as patient as he wants, and sees it come', async () => {
  vi.useFakeTimers();
  const first = loader.load('shared.json');
  const onProgress = vi.fn();
  const second = loader.load('shared.json', { tries: 2, onProgress });
  await vi.advanceTimersByTimeAsync(0);
  files.set('shared.json', '"there"');
  await vi.advanceTimersByTimeAsync(500);
  expect(await Promise.all([first, second])).toEqual(['there', 'there']);
  expect(onProgress).toHaveBeenLastCalledWith(1);
  loader.free('shared.json');
});

test('pictures of an atlas are served from it, by their own paths', async () => {
  const freed = vi.fn();
  addFileKind<Map<string, string>>('atlas', ['atlas'], {
    open: async (response) => new Map(Object.entries(await response.json())),
    free: freed,
  });
  loader.setAtlases({ 'res/ui.atlas': ['ui/', ['a.png', 'b.png', 'lost.png']] });
  loader.preload('res/ui.atlas', { 'ui/a.png': 'A', 'ui/b.png': 'B' });
  expect(await loader.load(['ui/a.png', 'ui/b.png', 'ui/lost.png'])).toEqual(['A', 'B', null]);
  expect(loader.get('ui/b.png')).toBe('B');
  expect(complain.mock.calls.flat()).toEqual([
    'ui/lost.png is not in res/ui.atlas, though the atlas map says so',
  ]);
  expect(fetched).toEqual([]);
  loader.free('res/ui.atlas');
  await vi.waitFor(() => expect(freed).toHaveBeenCalledOnce());
});
