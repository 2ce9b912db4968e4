// @vitest-environment happy-dom
import { beforeEach, expect, it, vi } from 'vitest';
import { QGameData } from '../core/QGameData';
import { QGameConfig } from './QGameConfig';

const data = QGameData.instance;
const draw = (value: number) => vi.spyOn(Math, 'random').mockReturnValue(value);

beforeEach(() => {
  data.openShare = true;
  data.lastBoxStep = 0;
  data.listPetState.fill(0);
  data.propCount.fill(0);
  data.highScore = 100;
  QGameConfig.initData();
});

it.each([
  [3, 0.45, 1.7, 4],
  [3, 0.95, 1.2, 5],
  [20, 0.95, 1.2, 6],
  [30, 0.2, 2, 6],
  [80, 0.95, 1.2, 10],
  [201, 0.15, 2, 5],
  [9999, 0.15, 2, 5],
])('step %i with a draw of %f: a platform of %f, %f away', (step, value, size, gap) => {
  draw(value);
  const [index, distance] = QGameConfig.getNewPlatformParam(step);
  expect([QGameConfig.listPlatformSize[index], distance]).toEqual([size, gap]);
});

it('planks grow faster with every step, up to a limit', () => {
  const speeds = [1, 100, 320, 5000].map((step) => QGameConfig.GetPlankSpeedByStep(step));
  expect(speeds).toEqual([3.21, 4.2, 6.4, 6.4]);
});

it('a chest comes after step 20, and the next one six steps later at the earliest', () => {
  draw(0.02);
  const steps = [20, 25, 26, 30, 31].filter((step) => QGameConfig.getBoxByStep(step)[0] === 1);
  expect(steps).toEqual([25, 31]);
});

it.each([
  ['few tools', 100, 10, 0.029, 1],
  ['many tools', 100, 11, 0.016, 0],
  ['a low best score', 5, 0, 0.016, 0],
  ['both, which halves the chance only once', 5, 11, 0.014, 1],
])('chests for a player with %s', (_, best, tools, value, chest) => {
  data.highScore = best;
  data.propCount[1] = tools;
  draw(value);
  expect(QGameConfig.getBoxByStep(25)[0]).toBe(chest);
});

it('each pet missed makes the next more likely; one that is rescued changes nothing', () => {
  draw(0.99);
  expect([4, 5, 8, 20, 40].map((step) => QGameConfig.getLockedPetIndexByStep(step))).toEqual([
    0, -1, 1, -1, -1,
  ]);
  expect(QGameConfig.getLockedPetIndexByStep(60)).toBe(4);
  draw(0.31);
  expect(QGameConfig.getLockedPetIndexByStep(20)).toBe(-1);
  draw(0.6);
  data.listPetState[3] = 2;
  expect(QGameConfig.getLockedPetIndexByStep(40)).toBe(-1);
  expect(QGameConfig.getLockedPetIndexByStep(60)).toBe(4);
});

it('the dial draws its rows by their chances', () => {
  const rows = [0.1, 0.5, 0.8, 0.95, 0.985, 0.995].map((value) => {
    draw(value);
    return QGameConfig.getIndexByDial(1);
  });
  expect(rows).toEqual([0, 1, 2, 3, 4, 5]);
});
