// @vitest-environment happy-dom
import { describe, expect, it, vi } from 'vitest';
import { Node3, ticker, Vector3 } from '#engine';
import { ZNRes } from '../../framework/ui/ZNRes';
import { EFaction } from '../../world/data/enums';
import { WeaponConfig, type WeaponRow } from '../../world/data/tables';
import { Impact } from '../../world/effects/Impact';
import { TaskManager } from '../../world/rules/TaskManager';
import { TaskVo } from '../../world/rules/TaskVo';
import { Game3d } from '../../world/scene/Game3d';
import { GlobalUnit } from '../../world/scene/GlobalUnit';
import { box, house, puppet, run, useBareLevel } from '../bareLevel';
import { Bullet } from './Bullet';
import { Grenade } from './Grenade';
import { HandGun } from './HandGun';
import { Sword } from './Sword';

/**
 * A blow begun at 0 ms strikes from 200 to 500. `stopAtt` then restarts the interval, so the next
 * blow can begin at 500 + 300 = 800 ms. The interval also outlasts the run-up, which keeps a
 * second `att` out before `attState` is set.
 */
const SWORD = { type: 7, att: 10, attStartTime: 200, attEndTime: 500, attInterval: 300, sound: 'sword' };
/**
 * Indices into `WeaponConfig.data`.
 */
const [LAUNCHER, PISTOL] = [5, 6];
/**
 * Ticks in a millisecond, at 60 ticks a second: 350 ms are tick 21.
 */
const MS = 60 / 1000;
const HIDDEN_IN_CAR = 0.01;
const game = Game3d.instance;

useBareLevel();

/**
 * The box is handed over as the weapon's display, so `initWeapon` loads no prefab.
 */
async function sword(dropPos?: Vector3): Promise<Sword> {
  const weapon = new Sword();
  await weapon.initWeapon(SWORD as WeaponRow, box([2, 2, 2], [0, 0, 0]), EFaction.friendly, dropPos);
  game.weapons.push(weapon);
  return weapon;
}

/** Its muzzle is 1.5 m up and 1 m ahead, along +z. */
async function pistol(dropPos?: Vector3): Promise<HandGun> {
  const node = new Node3('handGun');
  node.add(new Node3('muzzle')).position.set(0, 1.5, 1);
  const gun = new HandGun();
  await gun.initWeapon(WeaponConfig.data[PISTOL], node, EFaction.friendly, dropPos);
  game.weapons.push(gun);
  // `wear` zeroes the gun's own position and turn, so the muzzle keeps its offset from the antlers
  // node, which has none of its own.
  if (!dropPos) gun.wear(game.deer!, game.deer!.displayObject!.add(new Node3('antlers')));
  return gun;
}

it('strikes after its run-up, everybody of the other side once, and rests', async () => {
  const weapon = await sword();
  const [near, friend, late] = [puppet([0.5, 0, 0]), puppet([0, 0.5, 0]), puppet([50, 0, 0])];
  friend.faction = EFaction.friendly;
  const begun: number[] = [];
  // Asking on every tick finds the first moment at which a blow is allowed; a refused `att`
  // changes nothing.
  for (let tick = 0; tick < 1150 * MS; tick++) {
    if (weapon.att()) begun.push(Math.round(tick / MS));
    // Arrives in the middle of the strike and must still be hit: contact counts for as long as
    // `attState` holds, not just when it begins.
    if (tick === Math.round(350 * MS)) late.displayObject!.worldPosition = new Vector3(0, 0, 0.5);
    ticker.step();
    if (tick < 180 * MS) expect(near.hp).toBe(100);
    // The contact lasted many ticks, but `_hasAddLife` lets each of them lose 10 only once.
    if (tick === Math.round(600 * MS)) expect([near.hp, late.hp]).toEqual([90, 90]);
  }
  expect(friend.hp).toBe(100);
  // The second blow begins near 800 ms and strikes near 1000, before the loop ends at 1150. It can
  // hit the same puppet because `att` empties `_hasAddLife`.
  expect(near.hp).toBe(80);
  expect(begun[1]).toBeGreaterThanOrEqual(800);
  expect(begun[1]).toBeLessThan(850);
});

it('does not rest itself while the game is paused', async () => {
  const weapon = await sword();
  weapon.att();
  // Cuts the blow short and restarts the interval, which leaves 300 ms to wait. The 60 paused
  // ticks take nothing off that; the 20 after them, about 333 ms, use it up.
  weapon.stopAtt();
  GlobalUnit.pause = true;
  ticker.step(60);
  GlobalUnit.pause = false;
  expect(weapon.att()).toBe(false);
  ticker.step(20);
  expect(weapon.att()).toBe(true);
});

it('takes a third from houses, and lends what the task lends to the player alone', async () => {
  const hut = house([1, 1, 1], [0, 0, 0]);
  const weapon = await sword();
  weapon.att();
  ticker.step(30);
  // A third of 10 is 3.33, and `blowDamage` rounds up to 4.
  expect(hut.hp).toBe(96);

  const task = new TaskVo(0);
  // Lends fists 50 percent: 10 × 1.5 = 15, and a third of that, 5, on a house. Type 2 counts as a
  // fist in `blowDamage`; the sword's type 7 doesn't, so it stays at 10.
  Object.assign(task, { taskConfig: { rewardType: 2, reward: 50 } });
  TaskManager.instance.taskVo = task;
  const { blowDamage } = await import('./damage');
  const fist = { ...SWORD, type: 2 } as WeaponRow;
  expect(blowDamage(fist, EFaction.friendly, false)).toBe(15);
  expect(blowDamage(fist, EFaction.friendly, true)).toBe(5);
  expect(blowDamage(fist, EFaction.enemy, false)).toBe(10);
  expect(blowDamage(SWORD as WeaponRow, EFaction.friendly, false)).toBe(10);
  // The manager is a shared instance, so a task left in it would go on lending to later tests.
  TaskManager.instance.resetTask();
});

describe('a gun', () => {
  it.each([
    { what: 'a house ahead', wall: 5, destory: true, hp: 85, felt: 1 },
    { what: 'a house that its muzzle has sunk into', wall: 0.6, destory: true, hp: 85, felt: 1 },
    { what: 'an indestructible house, which shows no hit', wall: 5, destory: false, hp: 100, felt: 0 },
  ])('shoots at $what', async ({ wall, destory, hp, felt }) => {
    // The house is 4 m deep and centred 2 m beyond `wall`, so its front is at z = `wall`. At 0.6
    // that is nearer than the muzzle at z = 1, and the shot starts inside.
    const target = house([4, 4, 4], [0, 0, wall + 2], { destory });
    // `Impact.instance` is shared by the cases, and spying on it again can return the same spy, so
    // earlier calls are cleared before counting.
    const hit = vi.spyOn(Impact.instance, 'hit').mockClear();
    (await pistol()).att(new Vector3(0, 1.5, wall + 1));
    await run(0.5);
    expect(target.hp).toBe(hp);
    expect(hit).toHaveBeenCalledTimes(felt);
  });

  it('lies below the deer when it is dropped during its recoil', async () => {
    game.deer!.displayObject!.position.z = -40;
    const gun = await pistol();
    gun.att(new Vector3());
    await run(0.07);
    // `takeOff` doesn't clear the blow's timers, so what is left of the shot runs on while the gun
    // lies there. The deer stands far from the origin so that a position reset to zero would show.
    gun.takeOff();
    await run(1);
    expect(gun.displayObject!.worldPosition.z).toBeCloseTo(-40);
  });

  it('is as large as before, however often it is worn at a smaller place and taken off', async () => {
    const body = game.deer!.displayObject!;
    const antlers = body.add(new Node3('antlers'));
    antlers.scale.setScalar(0.78);
    const gun = await pistol(new Vector3());
    // Each round gives the size while worn and the size after `takeOff`. The body is tiny only
    // while `wear` runs: were the gun's scale divided by that 0.01, it would come out at 78
    // instead of 0.78.
    const sizes = [1, HIDDEN_IN_CAR].flatMap((scale) => {
      body.scale.setScalar(scale);
      gun.wear(game.deer!, antlers);
      body.scale.setScalar(1);
      const worn = gun.displayObject!.worldScale.x;
      gun.takeOff();
      return [worn, gun.displayObject!.worldScale.x];
    });
    expect(sizes).toEqual([0.78, 1, 0.78, 1].map((size) => expect.closeTo(size)));
  });

  it('comes down a second after the house that it lay on', async () => {
    const below = house([4, 4, 4], [10, 0, 0]);
    // The gun lies 0.1 m above a roof at 4 m. `position` is the node's own vector, so it shows
    // later moves without being fetched again.
    const { position } = (await pistol(new Vector3(10, 4.1, 0))).displayObject!;
    vi.spyOn(game, 'randomDropWeapon').mockReturnValue();
    below.atted(100);
    await run(0.9);
    expect(position.y).toBeCloseTo(4.1);
    await run(0.2);
    expect(position.y).toBeCloseTo(0.1);
  });
});

it('a stray shot keeps near its aim, however long it flies', async () => {
  vi.spyOn(Math, 'random').mockReturnValue(0); // always to the same side
  // The test gets at the bullet's node through the last result of `ZNRes.Get`.
  const flies = vi.spyOn(ZNRes, 'Get');
  const row = { ...WeaponConfig.data[PISTOL], speed: 10 };
  await new Bullet(row, EFaction.friendly).startAtt(new Vector3(0, 1.5, 0), new Vector3(0, 0, 1), true);
  await run(10);
  vi.mocked(Math.random).mockRestore();
  // On a straight path x / z is the same at every distance, so the check doesn't depend on how far
  // the bullet got.
  const { x, z } = (flies.mock.results.at(-1)!.value as Node3).worldPosition;
  expect(x / z).toBeCloseTo(0.024, 2);
});

it('a sword falls to the ground, also from a house that goes, and stays in the hand that takes it', async () => {
  const below = house([4, 3, 4], [10, 0, 0]);
  const weapon = await sword(new Vector3(10, 6, 0));
  const node = weapon.displayObject!;
  await run(5);
  // Dropped from 6 m, it comes to rest on the roof at 3 m.
  expect(node.worldPosition.y).toBeCloseTo(3, 1);
  vi.spyOn(game, 'randomDropWeapon').mockReturnValue();
  below.atted(100);
  await run(2);
  expect(node.worldPosition.y).toBeCloseTo(0, 1);
  weapon.wear(game.deer!, box([0.1, 0.1, 0.1], [0, 2, 0]));
  await run(1);
  // A second in the hand must not move it: `wear` put it at its holder's origin, and it may not
  // fall from there.
  expect(node.worldPosition.toArray()).toEqual([0, 2, 0]);
});

describe('a grenade', () => {
  const row = () => ({ ...WeaponConfig.data[LAUNCHER], att: 30 });
  const thrown = () =>
    new Grenade(row(), EFaction.friendly).startAtt(new Vector3(0, 1.5, 0), new Vector3(0, 0, 1));

  it.each([
    { when: 'after four seconds', pause: 0 },
    { when: 'after a pause that outlasts its fuse', pause: 6 },
  ])('lies where it lands, and $when flings everybody there and hurts enemies once', async ({ pause }) => {
    const enemy = puppet([2, 0, 11]);
    const friend = puppet([-2, 0, 11], EFaction.friendly);
    const far = puppet([0, 0, 20]);
    const hut = house([1, 1, 1], [2, 0, 13]);
    await thrown();
    // Two seconds of the fuse are used up before the pause. The 6 paused seconds alone exceed its
    // four, yet 2 + 1.9 = 3.9 s of play must leave everybody unhurt.
    await run(2);
    GlobalUnit.pause = true;
    await run(pause);
    GlobalUnit.pause = false;
    await run(1.9);
    expect(enemy.hp).toBe(100);
    await run(2);
    // The blast takes its full 30 from the house too, as `blastDamage` knows no house factor. The
    // friend is spared the damage but not the push.
    expect([enemy, hut, friend, far].map(({ hp }) => hp)).toEqual([70, 70, 100, 100]);
    expect([enemy, friend, far].map(({ flungFrom }) => flungFrom !== null)).toEqual([true, true, false]);
  });
});
