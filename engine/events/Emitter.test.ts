import { expect, test, vi } from 'vitest';
import { Emitter } from './Emitter';

test('a listener bound twice is told once, in the order of binding, with its owner as this', () => {
  const told: string[] = [];
  const owner = { name: 'ball' };
  function first(this: typeof owner, text: string): void {
    told.push(`${this.name} ${text}`);
  }
  const emitter = new Emitter()
    .on('go', first, owner)
    .on('go', () => told.push('second'))
    .on('go', first, owner);
  expect(emitter.emit('go', 'rolls')).toBe(true);
  expect(told).toEqual(['ball rolls', 'second']);
  expect(emitter.emit('stop')).toBe(false);
});

test('listeners may come and go while an event is told', () => {
  const told: string[] = [];
  const emitter = new Emitter();
  const last = () => told.push('last');
  emitter.once('go', () => {
    told.push('once');
    emitter.off('go', last);
    emitter.on('go', () => told.push('new'));
  });
  emitter.on('go', last);
  emitter.emit('go');
  expect(told).toEqual(['once']);
  emitter.emit('go');
  expect(told).toEqual(['once', 'new']);
});

test('a listener that throws is reported, and the others still hear', () => {
  const told = vi.fn();
  const complain = vi.spyOn(console, 'error').mockImplementation(() => undefined);
  new Emitter()
    .on('go', () => {
      throw new Error('no');
    })
    .on('go', told)
    .emit('go');
  expect([told, complain].map((fn) => fn.mock.calls.length)).toEqual([1, 1]);
});

test('an owner leaves with all its listeners', () => {
  const emitter = new Emitter();
  const owner = {};
  emitter.on('a', () => expect.fail(), owner).on('b', () => expect.fail(), owner);
  emitter.offAll(owner);
  expect([emitter.emit('a'), emitter.emit('b')]).toEqual([false, false]);
});
