// @vitest-environment happy-dom
import { expect, it } from 'vitest';
import { ticker } from '#engine';
import { QSequence } from './QSequence';

it('runs what is due, the last added first, and never at once', () => {
  const log: string[] = [];
  const say = (word: string) => log.push(word);
  const sequence = QSequence.create().add(0, say, log, 'a').add(0, say, log, 'b').add(0.5, say, log, 'c');
  sequence.start();
  expect(log).toEqual([]);
  ticker.step();
  expect(log).toEqual(['b', 'a']);
  ticker.step(28);
  expect(log).toHaveLength(2);
  ticker.step();
  expect(log).toEqual(['b', 'a', 'c']);
});

it('ends when one of its own steps ends it', () => {
  const log: string[] = [];
  const sequence = QSequence.create();
  sequence.add(0, () => log.push('never'), log).add(0, () => sequence.destroy(), log);
  sequence.start();
  ticker.step(3);
  expect(log).toEqual([]);
});

it('is handed out again after its end, once and without its old items', () => {
  const log: string[] = [];
  const used = QSequence.create();
  used.add(1, () => log.push('never'), log).add(0, () => used.destroy(), log);
  used.start();
  ticker.step();
  const next = Array.from({ length: 5 }, QSequence.create);
  expect(next.filter((sequence) => sequence === used)).toHaveLength(1);
  used.add(2, () => log.push('new'), log).start();
  ticker.step(121);
  expect(log).toEqual(['new']);
});
