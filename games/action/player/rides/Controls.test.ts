import { expect, test } from 'vitest';
import { Controls } from './Controls';

const turned = (controls: Controls, ticks: number): number => {
  for (let i = 0; i < ticks; i++) controls.turnWheel(2, 15);
  return controls.angle;
};

test('the wheel turns up to its end, over the middle at once, and straight when let go', () => {
  const controls = new Controls();
  controls.press('right', true);
  expect([turned(controls, 3), turned(controls, 30)]).toEqual([6, 15]);
  controls.press('left', true);
  expect([controls.right, turned(controls, 1)]).toEqual([false, -2]);
  controls.press('left', false);
  expect(turned(controls, 1)).toBe(0);
});

test('a late release of one pedal leaves the other one down', () => {
  const controls = new Controls();
  controls.press('forward', true);
  controls.press('back', true);
  controls.press('forward', false);
  expect([controls.forward, controls.back]).toEqual([false, true]);
});
