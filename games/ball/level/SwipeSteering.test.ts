// @vitest-environment happy-dom
import { beforeEach, expect, it } from 'vitest';
import { type Body, stage, Vector3 } from '#engine';
import { GameUserData } from '../GameUserData';
import { SwipeSteering } from './SwipeSteering';

const pushes: Vector3[] = [];
const ball = { push: (force: Vector3) => pushes.push(force) } as unknown as Body;
const AHEAD = new Vector3(0, 0, 1);
/** The camera looks along +x. */
const ASIDE = new Vector3(1, 0, 0);

let steering: SwipeSteering;
const finger = (x: number, y: number) => Object.assign(stage.pointer, { x, y });

beforeEach(() => {
  pushes.length = 0;
  GameUserData.isOnGround = true;
  steering = new SwipeSteering();
  finger(300, 900);
  steering.mouseDown();
});

it.each([
  ['up', 0, -10, AHEAD, [0, 0, 60]],
  ['right', 10, 0, AHEAD, [-60, 0, 0]],
  ['down', 0, 10, AHEAD, [0, 0, -60]],
  ['up, seen from the side', 0, -10, ASIDE, [60, 0, 0]],
  ['right, seen from the side', 10, 0, ASIDE, [0, 0, 60]],
])('pushes where a swipe %s points on the screen', (_, x, y, heading, force) => {
  finger(300 + x, 900 + y);
  steering.mouseMove();
  steering.refreshMoveDirect(ball, heading);
  steering.refreshMoveDirect(ball, heading);
  expect(pushes.map((push) => push.toArray().map((value) => value + 0))).toEqual([force]);
});

it('collects the smallest moves, and pushes a fifth as much in the air', () => {
  GameUserData.isOnGround = false;
  for (const y of [899, 898, 897]) {
    finger(300, y);
    steering.mouseMove();
  }
  steering.refreshMoveDirect(ball, AHEAD);
  expect(pushes).toHaveLength(1);
  expect(pushes[0].z).toBeCloseTo(3 * 6 * 0.2);
});
