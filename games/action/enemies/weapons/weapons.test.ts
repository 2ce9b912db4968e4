// @vitest-environment happy-dom
import { afterEach, beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { Node3, startPhysics, ticker, Vector3 } from '#engine';
import { EFaction } from '../../world/data/enums';
import { LayerDefine } from '../../world/data/LayerDefine';
import type { BuildRow, WeaponRow } from '../../world/data/tables';
import { LifeSprite } from '../../world/entity/LifeSprite';
import { TaskManager } from '../../world/rules/TaskManager';
import { TaskVo } from '../../world/rules/TaskVo';
import { Game3d } from '../../world/scene/Game3d';
import { GameScript } from '../../world/scene/GameScript';
import { GlobalUnit } from '../../world/scene/GlobalUnit';
import { Build } from '../buildings/Build';
import { Sword } from './Sword';

const SWORD = { type: 7, att: 10, attStartTime: 200, attEndTime: 500, attInterval: 300, sound: 'sword' };
const HOUSE = { type: 2, hp: 100, dff: 0, killIntegral: 0, destory: true, breakPrefabName: '', viewDis: -1 };
const MS = 60 / 1000;

type Triple = [number, number, number];

beforeAll(async () => {
  for (const level of ['log', 'warn', 'error'] as const)
    vi.spyOn(console, level).mockImplementation(() => {});
  await startPhysics();
  GlobalUnit.InitAll();
});

let root: Node3;
beforeEach(() => {
  root = GlobalUnit.s3d.root.add(new Node3('level'));
  root.addScript(GameScript, { game: Game3d.instance });
});
afterEach(() => {
  GlobalUnit.pause = false;
  root.destroy();
});

function thing(size: Triple, at: Triple): Node3 {
  const node = root.add(new Node3());
  node.position.set(...at);
  return node.addComponent({ type: 'collider', shapes: [{ kind: 'box', size }] });
}

function alive<T extends LifeSprite>(life: T, at: Triple): T {
  life._collisionGroup = LayerDefine.Monster;
  life.initDisplay(thing([1, 1, 1], at));
  life.initHp(100);
  return life;
}

async function sword(faction = EFaction.friendly): Promise<Sword> {
  const weapon = new Sword();
  await weapon.initWeapon(SWORD as WeaponRow, thing([2, 2, 2], [0, 0, 0]), faction);
  return weapon;
}

/** On the model itself, as a creature without parts. */
class Puppet extends LifeSprite {
  override getModel(): Node3 | null {
    return this.displayObject;
  }
}

it('strikes after its run-up, everybody of the other side once, and rests', async () => {
  const weapon = await sword();
  const [near, friend, late] = [new Puppet(), new Puppet(), new Puppet()];
  alive(near, [0.5, 0, 0]);
  alive(friend, [0, 0.5, 0]).faction = EFaction.friendly;
  alive(late, [50, 0, 0]);
  const begun: number[] = [];
  for (let tick = 0; tick < 1150 * MS; tick++) {
    if (weapon.att()) begun.push(Math.round(tick / MS));
    if (tick === Math.round(350 * MS)) late.displayObject!.worldPosition = new Vector3(0, 0, 0.5);
    ticker.step();
    if (tick < 180 * MS) expect(near.hp).toBe(100);
    if (tick === Math.round(600 * MS)) expect([near.hp, late.hp]).toEqual([90, 90]);
  }
  expect(friend.hp).toBe(100);
  expect(near.hp).toBe(80);
  expect(begun[1]).toBeGreaterThanOrEqual(800);
  expect(begun[1]).toBeLessThan(850);
});

it('does not rest itself while the game is paused', async () => {
  const weapon = await sword();
  weapon.att();
  weapon.stopAtt();
  GlobalUnit.pause = true;
  ticker.step(60);
  GlobalUnit.pause = false;
  expect(weapon.att()).toBe(false);
  ticker.step(20);
  expect(weapon.att()).toBe(true);
});

it('takes a third from houses, and lends what the task lends to the player alone', async () => {
  const house = new Build();
  house.initDisplay(thing([1, 1, 1], [0, 0, 0]));
  house.setBuildConfig(HOUSE as BuildRow);
  const weapon = await sword();
  weapon.att();
  ticker.step(30);
  expect(house.hp).toBe(96);

  const task = new TaskVo(0);
  Object.assign(task, { taskConfig: { rewardType: 2, reward: 50 } });
  TaskManager.instance.taskVo = task;
  const { blowDamage } = await import('./damage');
  const fist = { ...SWORD, type: 2 } as WeaponRow;
  expect(blowDamage(fist, EFaction.friendly, false)).toBe(15);
  expect(blowDamage(fist, EFaction.friendly, true)).toBe(5);
  expect(blowDamage(fist, EFaction.enemy, false)).toBe(10);
  expect(blowDamage(SWORD as WeaponRow, EFaction.friendly, false)).toBe(10);
  TaskManager.instance.resetTask();
});
