// @vitest-environment happy-dom
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { loader, type Picture, ticker } from '#engine';
import { LoaderEx } from '../LoaderEx';
import { MovieClip } from './MovieClip';
import { MovieClipEx } from './MovieClipEx';

const sheet = (names: readonly string[], image: string): object => ({
  image,
  scale: 1,
  pictures: Object.fromEntries(names.map((name, i) => [name, { frame: [i * 8, 0, 8, 8] }])),
});
const free = vi.spyOn(loader, 'free');
const complain = vi.spyOn(console, 'error').mockImplementation(() => undefined);

beforeAll(() => {
  vi.stubGlobal('createImageBitmap', async () => ({ width: 64, height: 8 }));
  for (const path of ['boom', 'star', 'odd'].map((name) => `res/ani/${name}_atlas0.png`))
    loader.preload(path, 'a sheet');
  for (const path of ['a.png', 'b.png']) loader.preload(path, 'a picture');
  const frames = ['boomAni/1.png', 'boomAni/2.png', 'boomAni/3.png', 'boomAni/4.png', 'spark.png'];
  loader.preload('res/ani/boom.fui', sheet(frames, 'boom_atlas0.png'));
  loader.preload('res/ani/star.fui', sheet(['starAni/1.png'], 'star_atlas0.png'));
  loader.preload('res/ani/odd.fui', sheet(['other/1.png'], 'odd_atlas0.png'));
});
beforeEach(() => vi.clearAllMocks());
afterEach(() => {
  for (const name of MovieClip.mcArr.keys()) MovieClip.clearAllMcByType(name);
});

const settled = (): Promise<void> => new Promise((done) => setTimeout(done, 10));
const freed = (): string[] => free.mock.calls.flat();

test('a package is given back with its last use, and comes again when it is needed', async () => {
  class Burst extends MovieClipEx {}
  const clips: MovieClipEx[] = [];
  const first = MovieClip.getMcByType('boom', (clip) => clips.push(clip), Burst);
  expect(MovieClip.getMcByType('boom', (clip) => clips.push(clip))).toBe(first);
  await vi.waitFor(() => expect(clips).toHaveLength(2));
  expect([clips[0] instanceof Burst, clips[0].frames.length, clips[0].anchorX]).toEqual([true, 4, 0.5]);

  MovieClip.clearMcTimesByType('boom');
  expect([freed(), clips[0].destroyed, MovieClip.handNum.get('boom')]).toEqual([[], false, 1]);
  MovieClip.clearMcTimesByType('boom', 5);
  expect([freed(), clips.every((clip) => clip.destroyed)]).toEqual([['res/ani/boom.fui'], true]);
  expect([MovieClip.handNum.size, MovieClip.mcArr.size]).toEqual([0, 0]);

  MovieClip.getMcByType('boom', (clip) => clips.push(clip));
  await vi.waitFor(() => expect(clips).toHaveLength(3));
});

test('what was asked for before a package was cleared never comes', async () => {
  const callback = vi.fn();
  MovieClip.getMcByType('boom', callback);
  MovieClip.clearAllMcByType('boom');
  await settled();
  expect(callback).not.toHaveBeenCalled();
});

test('loading alone is no use, and a package without its animation says so', async () => {
  const [loaded, made] = [vi.fn(), vi.fn()];
  MovieClip.loadMcRes('odd', loaded);
  await vi.waitFor(() => expect(loaded).toHaveBeenCalledOnce());
  MovieClip.clearAllMcByType('odd');
  expect(freed()).toEqual([]);
  MovieClip.getMcByType('odd', made);
  await vi.waitFor(() => expect(complain).toHaveBeenCalledWith('资源名错误 或 不存在', 'oddAni'));
  expect(made).not.toHaveBeenCalled();
});

test('a clip that plays once rests or goes, and says when', () => {
  const play = (...how: Parameters<MovieClipEx['playOnce']>): MovieClipEx => {
    const clip = Object.assign(new MovieClipEx(), { frames: Array<Picture | null>(6).fill(null) });
    clip.playOnce(...how);
    return clip;
  };
  const onEnd = vi.fn();
  const going = play(onEnd);
  const resting = play(onEnd, false, 3);
  ticker.step(14); // 6 frames, 24 a second: 15 ticks
  expect([going.frame, onEnd.mock.calls.length]).toEqual([5, 0]);
  ticker.step(1);
  expect([going.destroyed, resting.destroyed, resting.frame, resting.playing]).toEqual([
    true,
    false,
    3,
    false,
  ]);
  ticker.step(30);
  expect([resting.frame, onEnd.mock.calls.length]).toEqual([3, 2]);
});

test('a loader holds one use of the package it shows from', async () => {
  const loaderEx = new LoaderEx();
  loaderEx.setUrlByPack('star', 'starAni');
  loaderEx.setUrlByPack('boom', 'boomAni');
  expect(loaderEx.skin).toBe('');
  await vi.waitFor(() => expect(loaderEx.skin).toBe('ui://boom/boomAni'));
  await settled(); // the other one may come later, but was asked for before
  expect([loaderEx.skin, ...MovieClip.handNum]).toEqual(['ui://boom/boomAni', ['boom', 1]]);

  loaderEx.setUrlByPack('boom', 'spark');
  expect([freed(), loaderEx.numChildren, MovieClip.handNum.get('boom')]).toEqual([[], 1, 1]);
  loaderEx.urlAndClearLast = 'ui://boom/spark';
  expect(MovieClip.handNum.get('boom')).toBe(1);
  loaderEx.dispose();
  expect([freed(), MovieClip.handNum.size]).toEqual([['res/ani/boom.fui'], 0]);
});

test('what is still shown can be drawn, though its package is gone', async () => {
  const loaderEx = new LoaderEx();
  loaderEx.setUrlByPack('boom', 'boomAni');
  await vi.waitFor(() => expect(loaderEx.numChildren).toBe(1));
  MovieClip.clearAllMcByType('boom');
  await settled();
  const [picture] = (loaderEx.child(0) as MovieClipEx).frames;
  expect([freed(), picture!.destroyed, picture!.source.destroyed]).toEqual([
    ['res/ani/boom.fui'],
    false,
    false,
  ]);
  MovieClip.addMcNode('boom');
  loaderEx.dispose(); // its use ended with the old package
  expect(MovieClip.handNum.get('boom')).toBe(1);
});

test('a loader gives back the picture from before', () => {
  const loaderEx = new LoaderEx();
  for (const path of ['a.png', 'a.png', 'b.png']) loaderEx.urlAndClearLast = path;
  expect(freed()).toEqual(['a.png']);
  loaderEx.destroy();
  expect(freed()).toEqual(['a.png', 'b.png']);
});
