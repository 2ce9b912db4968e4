// @vitest-environment happy-dom
import { describe, expect, it, vi } from 'vitest';
import { Node3, type Triple, Vector3 } from '#engine';
import { MechaBorn } from '../../player/rides/MechaBorn';
import { MechaTriggerCattle } from '../../player/rides/MechaTriggerCattle';
import { MechaTriggerDeer } from '../../player/rides/MechaTriggerDeer';
import { EWeaponType } from '../../world/data/enums';
import { LayerDefine } from '../../world/data/LayerDefine';
import { NodeName } from '../../world/data/NodeName';
import { cast } from '../../world/entity/cast';
import { EEventScene } from '../../world/events/EEventScene';
import { MesManager } from '../../world/events/MesManager';
import { RiskManager } from '../../world/rules/RiskManager';
import { Game3d } from '../../world/scene/Game3d';
import { box, house, run, spawn, useBareLevel } from '../bareLevel';
import { SnipeGun } from '../weapons/SnipeGun';
import { Bear } from './Bear';
import { Police } from './Police';
import { PoliceBorn } from './PoliceBorn';
import { Rabbit } from './Rabbit';
import { SteeringForArrive } from './SteeringForArrive';
import { SteeringForSeparation } from './SteeringForSeparation';

const [SHEEP, BEAR, RABBIT] = [1, 2, 3];
const game = Game3d.instance;

useBareLevel();

async function officer(at: Triple, warning = -1): Promise<Police> {
  const one = await spawn(new Police(), SHEEP, at, { warning });
  game.polices.push(one);
  return one;
}

describe('an officer', () => {
  it('stands for the first 500 ms, then runs up to the deer', async () => {
    const one = await officer([0, 0, 20]);
    await run(0.48);
    expect([one.lifeState, one.pos().z]).toEqual(['run', 20]);
    await run(6);
    expect(one.pos().length()).toBeLessThan(2);
  });

  it.each([
    { away: 10, state: 'run' },
    { away: 16, state: 'idle' },
  ])('with a warning of 15 holds its place $away m from the deer', async ({ away, state }) => {
    const one = await officer([0, 0, away], 15);
    await run(3);
    expect([one.lifeState, one.pos().z]).toEqual([state, away]);
  });

  it('walks round the house that hides the deer', async () => {
    const wall = house([16, 5, 4], [0, 0, 10]);
    const ring = wall.displayObject!.add(new Node3(NodeName.buildBound));
    for (const [x, z] of [
      [-10, -4],
      [10, -4],
      [10, 4],
      [-10, 4],
    ] as const)
      ring.add(new Node3()).position.set(x, 0, z);
    wall.isBlock = true;
    game.deer!.displayObject!.position.x = 1;
    const one = await officer([1, 0, 20]);
    let widest = 0;
    for (let i = 0; i < 48; i++) {
      await run(0.25);
      const { x, z } = one.pos();
      expect(Math.abs(x) < 8 && Math.abs(z - 10) < 2).toBe(false);
      widest = Math.max(widest, x);
    }
    expect(widest).toBeGreaterThan(8);
    expect(one.pos().distanceTo(game.deer!.pos())).toBeLessThan(2);
  });

  it('gets out of a wall, though the deer stands before it', async () => {
    box([8, 4, 1], [0, 0, 1.1], LayerDefine.Build);
    const one = await officer([0.2, 0, 1]);
    await run(3);
    expect(one.pos().z).toBeLessThan(0.6);
  });
});

it('a bear keeps its head out of the deer', async () => {
  const bear = await spawn(new Bear(), BEAR, [0, 0, 12]);
  game.polices.push(bear);
  await run(6);
  expect(bear.pos().length()).toBeCloseTo(2.5, 1);
});

describe('steering', () => {
  it.each([
    { target: 10, force: 5 - 2 },
    { target: 0.5, force: 0.5 - 2 * 2 },
  ])('arrives at a target $target m ahead', ({ target, force }) => {
    const ai = {
      target: new Vector3(target),
      position: new Vector3(),
      velocity: new Vector3(2),
      maxSpeed: 5,
    };
    expect(new SteeringForArrive(ai as never).AddForce().x).toBeCloseTo(force);
  });

  it('keeps away from near neighbours, and ten times as much beside a car', async () => {
    const one = await officer([10, 0, 0]);
    await officer([8, 0, 0]);
    await officer([15, 0, 0]);
    const steering = new SteeringForSeparation(one._policeMove);
    expect(steering.AddForce().x).toBeCloseTo(3 / 14);
    game.avoidLS.push(Object.assign(house([1, 1, 1], [7, 0, 0]), { __avoid: 10 }));
    expect(steering.AddForce().x).toBeCloseTo((3 / 14 + 3 / 21) * 10);
  });
});

it('a rabbit that has the deer in its sights hurts it', async () => {
  cast.weapons[EWeaponType.snipe] = SnipeGun;
  const body = box([0.8, 1.7, 0.8], [0, 0, 15]);
  const gun = body.add(new Node3('sniper'));
  gun.position.set(0.3, 1, -0.3);
  for (const part of ['muzzle', 'ray']) gun.add(new Node3(part)).position.set(0, 0.1, -1.6);
  await spawn(new Rabbit(), RABBIT, [0, 0, 15], { isAtt: true }, body);
  await run(2);
  expect(game.deer!.hp).toBe(82);
});

it('the police wait until the mecha has arrived, and the mecha until the police have been shown', async () => {
  const station = new PoliceBorn();
  station.initDisplay(box([1, 1, 1], [50, 0, 0]));
  game.policeBorns = [station];
  RiskManager.instance.lastRiskVo = { monsterVos: [], riskData: { viewPolice: 1 } } as never;
  MechaBorn.isPlaying = true;
  void station.producePolice();
  await run(1);
  expect(game.viewPoliceBorn).toBe(false);
  MechaBorn.isPlaying = false;
  MesManager.instance.event3d(EEventScene.endViewPolice);
  await run(1);
  expect(game.viewPoliceBorn).toBe(true);

  const place = new Node3('mechaBorn');
  vi.spyOn(place, 'addScript').mockReturnValue({} as never);
  game.scene = { prefabs: { mechaBorn: [place] } } as never;
  MechaTriggerCattle.IsTrigger = MechaTriggerDeer.IsTrigger = true;
  MechaBorn.Check();
  await run(3);
  expect(MechaBorn.isPlaying).toBe(false);
  await run(3);
  expect([game.viewPoliceBorn, MechaBorn.isPlaying]).toEqual([false, true]);
  MechaBorn.isPlaying = false;
  game.scene = null;
});

it('a dead bear tumbles over, and is gone with its body after a second', async () => {
  const bear = await spawn(new Bear(), BEAR, [0, 0, 5]);
  const node = bear.displayObject!;
  const root = node.world!.root;
  bear.atted(1000);
  await run(0.4);
  expect(new Vector3(0, 1, 0).applyQuaternion(node.worldQuaternion).y).toBeLessThan(0.7);
  await run(0.7);
  expect(node.destroyed).toBe(true);
  expect(root.children.filter(({ name }) => name.startsWith('free'))).toEqual([]);
});
