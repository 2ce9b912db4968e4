// @vitest-environment happy-dom
import { expect, test, vi } from 'vitest';
import { Node } from './Node';
import { ProgressBar } from './ProgressBar';
import { Slider } from './Slider';
import { Toggle } from './Toggle';
import { Touch } from './Touch';

const at = (x: number): Touch => Object.assign(new Touch(0, new Node()), { x, y: 5 });

test('a bar keeps its value between nothing and its maximum', () => {
  const bar = new ProgressBar();
  bar.max = 80;
  const seen = [50, 200, -3, Number.NaN].map((value) => {
    bar.value = value;
    return [bar.value, bar.part];
  });
  expect(seen).toEqual([
    [50, 0.625],
    [80, 1],
    [0, 0],
    [0, 0],
  ]);
});

test('a slider follows the finger in its steps, and tells only what the player changed', () => {
  const slider = Object.assign(new Slider(), { width: 100, height: 10, max: 2, step: 1 });
  const changed = vi.fn();
  slider.on('change', changed);
  slider.value = 2;
  const touch = at(40);
  slider.emit('press', touch);
  for (const x of [60, 300]) {
    touch.x = x;
    touch.followed('move');
  }
  expect(changed.mock.calls).toEqual([[1], [2]]);
});

test('a toggle switches at every click before others hear of it', () => {
  const toggle = new Toggle();
  const seen: boolean[] = [];
  toggle.on('click', () => seen.push(toggle.selected));
  toggle.emit('click', at(0));
  toggle.emit('click', at(0));
  expect(seen).toEqual([true, false]);
});
