import { Quaternion, Vector3 } from 'three';
import { afterEach, expect, test, vi } from 'vitest';
import { Ease } from './Ease';
import { sequence } from './Sequence';
import { ticker } from './ticker';
import { timer } from './timer';
import { runningTweens, stopTweens, tween } from './tween';

const owner = {};
afterEach(() => {
  ticker.resume();
  timer.clearAll(owner);
  expect([timer.pending, runningTweens()]).toEqual([0, 0]);
});

test('a tick has a fixed order, and call-later comes last with its latest arguments', () => {
  const seen: string[] = [];
  const later = (text: string) => seen.push(text);
  const off = ticker.on('physics', () => seen.push('physics'));
  timer.once(0, owner, () => {
    seen.push('timer');
    timer.callLater(owner, later, 'old');
    timer.callLater(owner, later, 'new');
  });
  tween({ x: 0 }, { x: 1 }, 0, { onDone: () => seen.push('tween') });
  ticker.step();
  off();
  expect(seen).toEqual(['timer', 'tween', 'physics', 'new']);
});

test('timers: six ticks are 100 ms, the same pair replaces itself, a loop goes on until cleared', () => {
  const once = vi.fn();
  const loop = vi.fn();
  timer.once(1, owner, once, 'first');
  timer.once(100, owner, once, 'second');
  timer.loop(50, owner, loop);
  ticker.step(5);
  expect(once).not.toHaveBeenCalled();
  ticker.step();
  expect(once.mock.calls).toEqual([['second']]);
  expect(loop).toHaveBeenCalledTimes(2);
  timer.clear(owner, loop);
  ticker.step(10);
  expect(loop).toHaveBeenCalledTimes(2);
});

test('a job cleared by an earlier one of the same tick does not run, and an error stops nobody else', () => {
  const report = vi.fn();
  vi.stubGlobal('reportError', report);
  const cleared = vi.fn();
  const last = vi.fn();
  timer.once(0, owner, () => {
    timer.clear(owner, cleared);
    throw new Error('broken game code');
  });
  timer.once(0, owner, cleared);
  timer.once(0, owner, last);
  ticker.step();
  vi.unstubAllGlobals();
  expect(cleared).not.toHaveBeenCalled();
  expect(last).toHaveBeenCalledOnce();
  expect(report).toHaveBeenCalledOnce();
});

test('a tween reads its start after the delay, and ends exactly on the value', () => {
  const ball = { x: 0, name: 'ball' };
  tween(ball, { x: 0.3 }, 100, { delay: 50, ease: Ease.backOut });
  ticker.step(2);
  ball.x = 0.1;
  ticker.step(2);
  expect(ball.x).toBeGreaterThan(0.1);
  ticker.step(6);
  expect(ball.x).toBe(0.3);
});

test('stopped tweens stay where they are', () => {
  const ball = { x: 0, y: 0 };
  const done = vi.fn();
  tween(ball, { x: 10 }, 100, { onDone: done });
  tween(ball, { y: 10 }, 100, { onDone: done });
  ticker.step(3);
  stopTweens(ball);
  ticker.step(10);
  expect(ball.x).toBeCloseTo(5, 1);
  expect(done).not.toHaveBeenCalled();
});

test('a tween carries places and turns, and writes into them', () => {
  const lift = { position: new Vector3(1, 0, 0), quaternion: new Quaternion() };
  const { position } = lift;
  const half = new Quaternion().setFromAxisAngle(new Vector3(0, 1, 0), Math.PI / 2);
  tween(lift, { position: { x: 3, y: 4 }, quaternion: half }, 100);
  ticker.step(3);
  expect(position.toArray().map(Math.round)).toEqual([2, 2, 0]);
  expect(lift.quaternion.angleTo(half)).toBeCloseTo(Math.PI / 4, 2);
  ticker.step(3);
  expect([lift.position.x, lift.position.y]).toEqual([3, 4]);
});

test('a sequence goes step by step, and ends with its owner', () => {
  const box = { x: 0 };
  const told: unknown[] = [];
  const steps = () =>
    sequence(box)
      .tween(box, { x: 10 }, 100)
      .call(() => told.push(box.x))
      .wait(50)
      .call(() => told.push(ticker.frame - start));
  const start = ticker.frame;
  steps();
  ticker.step(20);
  expect(told).toEqual([10, 10]);
  steps();
  ticker.step(2);
  timer.clearAll(box);
  ticker.step(20);
  expect(told).toHaveLength(2);
});

test('a paused engine stands still, only touches still arrive', () => {
  const job = vi.fn();
  const touches = vi.fn();
  const off = ticker.on('touches', touches);
  timer.once(0, owner, job);
  ticker.pause();
  ticker.step(5);
  expect(job).not.toHaveBeenCalled();
  expect(touches).toHaveBeenCalledTimes(5);
  ticker.resume();
  ticker.step();
  expect(job).toHaveBeenCalledOnce();
  off();
});

test.each([
  ['60 Hz, a little uneven', [16, 17.4, 16.2, 17, 16.7], [1, 1, 1, 1, 1]],
  ['120 Hz', [8.3, 8.4, 8.3, 8.4], [0, 1, 0, 1]],
  ['30 Hz', [33.3, 33.4, 33.3, 33.3, 33.4], [1, 2, 3, 2, 2]],
  ['10 Hz, too slow to keep up', [100, 100, 100, 100, 100], [1, 2, 3, 4, 4]],
  ['a long stop is all but forgotten', [5000, 16.7, 16.7, 16.7, 16.7], [1, 2, 3, 1, 1]],
])('ticks per drawn frame: %s', (_, pictures, ticks) => {
  while (ticker.advance(0) > 0);
  expect(pictures.map((ms) => ticker.advance(ms))).toEqual(ticks);
});
