// @vitest-environment happy-dom
import { afterEach, expect, test } from 'vitest';
import { stage } from '../stage/stage';
import { Node } from './Node';
import { SafeArea } from './SafeArea';

afterEach(() => {
  stage.safeArea = { left: 0, right: 0, top: 0, bottom: 0 };
});

test.each([
  ['a tall phone gives all it has', 1600, { x: 0, y: 60, scale: 1, width: 720, height: 1500 }],
  ['a flat one shows everything smaller', 760, { x: 0, y: 60, scale: 0.5, width: 1440, height: 1320 }],
])('%s', (_, height, expected) => {
  stage.safeArea = { left: 0, right: 0, top: 60, bottom: 40 };
  const screen = Object.assign(new Node(), { width: 720, height: 400 });
  const area = screen.add(Object.assign(new SafeArea(), { minWidth: 720, minHeight: 1320 }));
  screen.height = height;
  const { x, y, scaleX, width } = area;
  expect({ x, y, scale: scaleX, width, height: area.height }).toEqual(expected);
});
