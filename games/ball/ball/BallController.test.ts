// @vitest-environment happy-dom
import { afterEach, beforeAll, beforeEach, expect, it, vi } from 'vitest';
import {
  Body,
  type Collider,
  type Contact,
  Node3,
  stage,
  startPhysics,
  ticker,
  Vector3,
  World,
} from '#engine';
import { GameGlobals } from '../GameGlobals';
import { GameUserData } from '../GameUserData';
import type { LevelManager } from '../level/LevelManager';
import { UIManager } from '../UIManager';
import { BallController } from './BallController';
import { setUpBall } from './setUpBall';

beforeAll(startPhysics);

/**
 * Replaces the static methods on the class itself, so the ball's own calls land here.
 * `interruptRun` stays real and is how 'Fail' reaches `ShowUIPanel`.
 */
const opened = vi.spyOn(UIManager, 'ShowUIPanel').mockResolvedValue('open');
vi.spyOn(UIManager, 'ShowPropTip').mockResolvedValue();
vi.spyOn(UIManager, 'ShowGameTipUI').mockResolvedValue();

let ball: BallController;
let spawns: Node3[];

/** A name with what lies below it. */
function node(name: string, ...children: Node3[]): Node3 {
  const made = new Node3(name);
  for (const child of children) made.add(child);
  return made;
}

beforeEach(() => {
  const world = stage.add(new World());
  // The group's name is parsed as the checkpoint's index. 'Spawn0' is its trigger, and the active
  // 'GameObject' inside marks it as fresh.
  spawns = ['0', '1', '2'].map((name) => node(name, node('Spawn0', node('GameObject')), node('Spawn1')));
  // Holds just what the ball asks of its level in these tests. `finish` would also need
  // `subLevelRoot` and `setActiionState`.
  const level = {
    isPlaying: true,
    levelStartNode: node('PlayerStart'),
    spawns,
    showRolePlayer() {},
    runDirection: () => new Vector3(0, 0, 1),
    resetCamera() {},
  };
  GameGlobals.curLevelManager = level as unknown as LevelManager;
  // `loseBall` takes the second child as the place where the lost ball's icon sets out, so there
  // must be two.
  GameGlobals.mainCameraNodeEulerX = node('EulerX', node('Main Camera'), node('Light'));
  const owner = world.root.add(node('ball1'));
  setUpBall(owner);
  ball = owner.addScript(BallController);
  GameUserData.SetUserData('Blood', 4);
});
afterEach(() => {
  stage.children[0].destroy();
  opened.mockClear();
});

/**
 * Calls the handler directly, without any overlap in physics. The ball reads nothing but `node`
 * from the collider.
 */
const enter = (trigger: Node3) => ball.onTriggerEnter({ node: trigger } as Collider);
const blood = () => GameUserData.GetUserData('Blood');

it('loses one ball for a fall through several kill zones, and lies still where it goes on', () => {
  ball.owner.position.set(3, -20, 50);
  enter(node('Cube (1)'));
  // The first loss has made the body kinematic, so `isRolling` is false and `loseBall` returns
  // before it takes another.
  enter(node('Cube (2)'));
  expect(blood()).toBe(3);
  expect(ball.owner.get(Body)!.kinematic).toBe(true);
  // No checkpoint is taken yet, so the ball goes to the start node at the origin, raised by 0.5.
  expect(ball.owner.worldPosition.toArray()).toEqual([0, 0.5, 0]);
});

it('hands the loss of the last ball over once, and not at all when the run is given up', () => {
  GameUserData.SetUserData('Blood', 1);
  enter(node('Cube'));
  enter(node('Cube'));
  expect(blood()).toBe(0);
  // The hand-over waits 1500 ms, which must end between tick 80 and tick 100.
  ticker.step(80);
  expect(opened).not.toHaveBeenCalled();
  ticker.step(20);
  expect(opened).toHaveBeenCalledExactlyOnceWith('Fail', false, expect.anything());

  ball.fuhuoResh();
  enter(node('Cube'));
  ball.disarm();
  ticker.step(100);
  expect(opened).toHaveBeenCalledTimes(1);
});

it('catches the last ball, and lets go of it for a revive', () => {
  GameUserData.SetUserData('Blood', 1);
  ball.owner.position.set(3, -20, 50);
  ball.owner.get(Body)!.velocity = new Vector3(0, -20, 0);
  enter(node('Cube'));
  ticker.step(90);
  expect(ball.isInBed).toBe(true);
  // The cloud's spring settles 2.5 above the place of the catch: -20 + 2.5 = -17.5.
  expect(ball.owner.worldPosition.y).toBeCloseTo(-17.5, 0);

  ball.fuhuoActive();
  // `fuhuoActive` only removes the cloud and places the ball; the body stays kinematic until its
  // caller releases it.
  ball.owner.get(Body)!.kinematic = false;
  ticker.step(2);
  expect(ball.isInBed).toBe(false);
  expect(ball.owner.worldPosition.z).toBeCloseTo(0);
});

it('bounces off an island, and comes to lie on a cloud before it', () => {
  GameUserData.SetUserData('Blood', 1);
  // The rock turns and halves this to -6 and 6 metres a second. The drift then fades by 0.92 a
  // tick, while the height settles near 2.5.
  ball.owner.get(Body)!.velocity = new Vector3(12, -12, 0);
  enter(node('RockCube'));
  ticker.step(90);
  expect(ball.owner.worldPosition.x).toBeLessThan(-0.5);
  expect(ball.owner.worldPosition.y).toBeGreaterThan(2);
});

// The ball starts at the origin and would come to rest at a height of 2.5. That is level with the
// middle of the first island, and inside the second, whose underside is at 4 - 2 = 2.
it.each([
  ['beside', new Vector3(4, 2.5, 0)],
  ['above', new Vector3(0, 4, 0)],
])('comes to lie before an island %s it, not inside', (_, place) => {
  const island = node('RockCube');
  island.position.copy(place);
  island.addComponent({ type: 'collider', shapes: [{ kind: 'box', size: [4, 4, 4] }], trigger: true });
  ball.owner.world!.root.add(island);
  ticker.step();
  GameUserData.SetUserData('Blood', 1);
  ball.owner.get(Body)!.velocity = place.clone().multiplyScalar(3);
  // Called without `onRock`, so the speed isn't turned round: only the braking before the rock
  // keeps the ball out.
  ball.loseBall();
  ticker.step(90);
  expect(ball.owner.worldPosition.distanceTo(island.position)).toBeGreaterThan(2 + 0.5);
});

// A speed of -20 is beyond the -7 that counts as falling, and this world has no road. Three ticks
// stay below the five that are needed; eight in all are enough, even though the script starts a
// tick late.
it('is lost for good after more than a moment without a road beneath, and no more once it is put back', () => {
  ball.owner.get(Body)!.velocity = new Vector3(0, -20, 0);
  ticker.step(3);
  expect(ball.isFalling).toBe(false);
  ticker.step(5);
  expect(ball.isFalling).toBe(true);
  ball.loseBall();
  expect(ball.isFalling).toBe(false);
});

it('gives a ball back at a fresh checkpoint, up to four, and never goes back in the course', () => {
  GameUserData.SetUserData('Blood', 3);
  enter(spawns[1].children[0]);
  expect([blood(), ball.fuhuodianNum, ball.fuhuodian]).toEqual([4, 1, spawns[1].children[0]]);
  expect(spawns[1].children[0].active).toBe(false);
  // The one before counts as passed.
  enter(spawns[0].children[0]);
  // Reaching index 1 has already switched off the marker of index 0, so the respawn place stays.
  // The index is kept by `Math.max`, and four balls are the most.
  expect([blood(), ball.fuhuodianNum, ball.fuhuodian]).toEqual([4, 1, spawns[1].children[0]]);
});

it.each([
  ['Level', 50],
  ['Hammer', 32],
])('at 50 metres a second a ball that touches "%s" goes on at %i', (name, speed) => {
  const body = ball.owner.get(Body)!;
  ticker.step();
  body.velocity = new Vector3(0, 0, 50);
  ball.onCollisionStay({ node: node(name) } as Contact);
  // Touching only tells the guard what was hit; the speed is cut in the next `onUpdate`.
  ticker.step();
  expect(body.velocity.z).toBeCloseTo(speed, 0);
});

// A rail would return 24 * 0.3 = 7.2, which is capped at 2.5. `Rebound` ignores every name but
// 'Lan', so the kerb just stops the ball.
it.each([
  ['Lan', -2.5],
  ['Kerb', 0],
])('at 24 metres a second into a "%s" it comes back at %i', (name, speed) => {
  const wall = node(name);
  wall.position.set(2, 0, 0);
  wall.addComponent({ type: 'collider', shapes: [{ kind: 'box', size: [1, 9, 9] }], friction: 0 });
  ball.owner.world!.root.add(wall);
  ticker.step();
  ball.owner.get(Body)!.velocity = new Vector3(24, 0, 0);
  ticker.step(8);
  expect(ball.owner.get(Body)!.velocity.x).toBeCloseTo(speed, 0);
});

it('knocks once against a rail that it leans on, and again when it comes back', () => {
  const sounds = vi.spyOn(GameGlobals, 'PlaySound');
  // Without contact points there is no normal, so `Rebound` leaves the velocity alone and only the
  // sound is tested.
  const rail = { node: node('Lan'), points: [] } as unknown as Contact;
  // These are gaps, not times: the hits come at ticks 1, 4, 7, 19 and 39.
  for (const ticks of [1, 3, 3, 12, 20]) {
    ticker.step(ticks);
    ball.onCollisionEnter(rail);
  }
  expect(sounds).toHaveBeenCalledTimes(2);
});

it('takes a coin once', () => {
  const coin = node('Coin_Flat', node('coin'));
  node('holder', coin);
  const before = GameUserData.GetUserData('Gold');
  enter(coin);
  enter(coin);
  expect(GameUserData.GetUserData('Gold')).toBe(before + 10);
});

it('flies to its new place in an arch of a hundred ticks, and arrives at rest', () => {
  ball.fuhuoPos.copy(new Vector3(0, 0, 40));
  ball.fuhuodianweiyi();
  enter(node('RockCube')); // it may pass an island
  ticker.step(52); // a script's first tick is the one after it was added, and the first of the flight only looks
  // Half of the hundred ticks are flown, so the lift is at its peak: 10 * sin(π / 2) = 10, over a
  // straight line at height 0.
  expect(ball.owner.worldPosition.y).toBeCloseTo(10, 0);
  ticker.step(50);
  expect(ball.owner.worldPosition.z).toBeCloseTo(40, 1);
  expect(ball.owner.get(Body)!.velocity.z).toBeCloseTo(0);
  // The island cost nothing, because `loseBall` returns while `fuhuoMove` is set.
  expect(blood()).toBe(4);
});
