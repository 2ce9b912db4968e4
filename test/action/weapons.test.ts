/*
 * Tries out what the deer fights with: pistol, laser gun, grenade and its wild form. Before each
 * test level 2 is built anew, so weapons and damage don't carry over. Most tests place the deer
 * with `faceHouse`, arm it, hold the attack button for a number of ticks and compare `health`
 * before and after. Those numbers of ticks are tied to the rate of fire and to the flight of the
 * shots, so a change to either shifts the results.
 */
import { afterAll, beforeAll, beforeEach, expect, it } from 'vitest';
import { DeviceLab } from '../DeviceLab';
import { ActionPhone, learned } from './ActionPhone';

const [LAUNCHER, PISTOL] = [5, 6];

let lab: DeviceLab;
let game: ActionPhone;
beforeAll(async () => {
  lab = await DeviceLab.open(process.env.WEB_ROOT);
  game = await ActionPhone.open(lab, learned);
  await game.menu();
});
beforeEach(async () => {
  await game.ask((g) => g.play(2));
  await game.run(30);
});
afterAll(() => lab?.close());

/** Stands before a house, with the mark on it; each place has nothing else to pick up. */
const faceHouse = (from: readonly number[], house: readonly number[]) =>
  game.ask(
    async ({ player, world, run }, [from, house]) => {
      const deer = world.deer!;
      const place = (of: readonly number[]) => deer.pos().fromArray(of);
      // Placed first and given time to settle, as the aim is taken from where the deer then
      // stands.
      deer.displayObject!.worldPosition = place(from!);
      for (const one of world.peoples) one.displayObject!.active = false; // nobody strolls into the fire
      await run(20);
      await player.aim(() => place(house!));
      player.letGo();
    },
    [from, house],
  );
/** The health of all that stands in the town. */
const health = () => game.ask(({ world }) => world.builds.reduce((sum, { hp }) => sum + hp, 0));

const worn = () => game.ask((g) => g.world.deer!.weaponArrs.length);

it('picks up a pistol, fires it, gets more out of a second one, and drops it', async () => {
  await faceHouse([-32.9, -0.9, -39], [-32.6, 1, -46.7]);
  /** What two shots do: the third would come with tick 35. */
  const fire = async (): Promise<number> => {
    const before = await health();
    await game.hold('att', 27);
    // Leaves the last shot time to arrive before the health is read again.
    await game.run(30);
    return before - (await health());
  };
  await game.ask(({ gunner }, pistol) => gunner.arm(pistol), PISTOL);
  const one = await fire();
  // Arming it with the same weapon again makes the one it has stronger; the line in the log and
  // the greater damage both show it.
  await game.ask(({ gunner }, pistol) => gunner.arm(pistol), PISTOL);
  expect(game.phone.lines.join()).toContain('伤害提升');
  const doubled = await fire();
  expect(one).toBeGreaterThan(0);
  expect(doubled).toBeGreaterThan(one);

  // Held for 60 ticks the weapon stays, held for 130 it is dropped: the button needs a time
  // somewhere between.
  await game.hold('dropOrCarCom', 60); // changed its mind
  expect(await worn()).toBe(1);
  await game.hold('dropOrCarCom', 130);
  expect(await worn()).toBe(0);
  await game.tap('dropOrCarCom'); // it lies there
  expect(await worn()).toBe(1);
  await game.hold('dropOrCarCom', 130);
});

it('claims the laser gun on the road by a video, also beside a pistol, and fells a tree with it', async () => {
  await game.until(({ GlobalUnit }) => GlobalUnit.s3d.root.find('LaserGunBalloon') !== null);
  await game.ask(async ({ world, GlobalUnit, until }, pistol) => {
    const place = GlobalUnit.s3d.root.find('LaserGunBalloon')!.parent!.worldPosition;
    const other = world.dropWeapon(pistol, place)!;
    // The pistol has to be really lying there before the deer arrives, or there would be nothing
    // to choose between.
    await until(() => other.displayObject !== null);
    world.deer!.displayObject!.worldPosition = place;
  }, PISTOL);
  await game.tap('btn_claim');
  await game.until(({ world }) => world.deerWeaponNum === 1);
  // Both are asked, because the button on the screen and the weapon in the hand could disagree.
  const armed = await game.ask(({ hud, world }) => [
    hud.m_att.m_type.name,
    world.deer!.weaponArrs[0].weaponConfig.weaponPrefabName,
  ]);
  expect(armed).toEqual(['weapon', 'LaserGun']);

  const tree = await game.ask(async ({ player, world, trees, run }) => {
    const deer = world.deer!.displayObject!;
    // The tree nearest the middle of the town, so that it is the same one in each run.
    const [tree] = trees().sort((a, b) => a.pos().length() - b.pos().length());
    const place = tree!.pos();
    deer.worldPosition = place.clone().setX(place.x + 6);
    await run(20);
    await player.attack(tree!, 5, 600);
    return { fallen: tree!.isDie(), away: player.place.distanceTo(place) };
  });
  await game.look('laser');
  expect(tree.fallen).toBe(true);
  // It started 6 away. Still being more than 4 off shows that the beam felled the tree and not the
  // deer's own body.
  expect(tree.away).toBeGreaterThan(4);
});

it('keeps its head out of a wall that it runs into, and its pistol hurts the house from there', async () => {
  const WALL = -9.3; // the front of a villa
  // The deer starts 1.5 before the wall, at z -7.8, and then runs towards smaller z, straight into
  // it.
  await faceHouse([-93.7, -0.7, WALL + 1.5], [-93.7, 0.5, WALL]);
  const head = await game.ask(async ({ gunner, player, world, run }, pistol) => {
    await gunner.arm(pistol);
    player.push(player.place.set(0, 0, -1));
    await run(90);
    player.letGo();
    await run(20);
    return world.deer!.displayObject!.find('Bip001 Head')!.worldPosition.z;
  }, PISTOL);
  // The head has to stay in front of -9.0, which is 0.3 clear of the wall.
  expect(head).toBeGreaterThan(WALL + 0.3);
  const before = await health();
  await game.hold('att', 62); // three shots
  await game.look('wall');
  // An exact sum, 15 for each of the three shots: a single one starting behind the wall would be
  // missing here.
  expect(before - (await health())).toBe(45);
});

it('turns round to fire at what is behind it', async () => {
  await faceHouse([-32.9, -0.9, -39], [-32.6, 1, -46.7]);
  await game.ask(async ({ gunner, world }, pistol) => {
    await gunner.arm(pistol);
    world.deer!.displayObject!.euler.y = 0;
  }, PISTOL);
  await game.hold('att', 30);
  // The house lies towards smaller z, from -39 to -46.7, so a deer that has turned to it looks
  // along negative z.
  expect(await game.ask(({ world }) => world.deer!.displayObject!.forward.z)).toBeLessThan(-0.5);
});

it('throws a grenade that goes off after four seconds', async () => {
  await faceHouse([39.3, -0.9, -1.7], [39.4, 1, -7.7]);
  await game.ask(({ gunner }, launcher) => gunner.arm(launcher), LAUNCHER);
  await game.hold('att', 12);
  // What the grenade looks like now, or null when it is gone. The size is rounded, since the scale
  // needn't be an exact whole number.
  const grenade = () =>
    game.ask((g) => {
      const node = g.GlobalUnit.s3d.root.find('grenade');
      return node && { whole: node.child('cases')!.active, size: Math.round(node.worldScale.x) };
    });
  // Turned into a plain yes or no, as the answer leaves the page and a node of the scene is no use
  // outside.
  await game.until((g) => !!g.GlobalUnit.s3d.root.find('grenade'));
  // The two looks, after 225 and 245 ticks, lie on either side of the blast: at sixty ticks a
  // second, four seconds are 240. From then on the cases are hidden and the node is ten times as
  // large.
  await game.run(225);
  expect(await grenade()).toEqual({ whole: true, size: 1 });
  await game.run(20);
  expect(await grenade()).toEqual({ whole: false, size: 10 });
  await game.run(60);
  expect(await grenade()).toBeNull();
});

it('goes wild, strikes, and calms down again', async () => {
  const does = () => game.ask(({ world }) => [world.deer!.deerForm, world.deer!.lifeState]);
  await game.tap('bs');
  await game.run(90);
  expect(await does()).toEqual([1, 'idle']);
  await faceHouse([-35, -0.9, 4], [-31.1, 1, 9.7]);
  const before = await health();
  await game.hold('att', 60);
  expect(await health()).toBeLessThan(before);
  await game.run(90);
  // The same button leads back, once the last blow has had time to end.
  await game.tap('bs');
  await game.run(30);
  expect(await does()).toEqual([0, 'idle']);
});

it('a house stands straight under the blows, loses its furniture, and falls', async () => {
  await faceHouse([-32.9, -0.9, -39], [-32.6, 1, -46.7]);
  const seen = await game.ask(async ({ player, world, run, GlobalUnit }) => {
    // Distance on the ground from the house at (-32.6, -46.7): one at (-30.6, -46.7) is 2 away.
    const near = (one: { pos(): { x: number; z: number } }): number =>
      Math.hypot(one.pos().x + 32.6, one.pos().z + 46.7);
    const house = world.builds.filter(({ isBlock }) => isBlock).sort((a, b) => near(a) - near(b))[0];
    const { position, quaternion } = house.displayObject!;
    // `position` and `quaternion` belong to the house and change with it. Without the clones it
    // would be compared with itself, and the result would be 0 even if it moved.
    const before = { position: position.clone(), quaternion: quaternion.clone() };
    // Struck in short rounds until no more than 40 percent is left, so it is badly hurt but still
    // stands when it is measured.
    while (house.hp > house.hpLimit * 0.4) await player.attack(house, 5, 60);
    await run(60);
    const moved = position.distanceTo(before.position);
    const tilted = quaternion.angleTo(before.quaternion);
    // Counted before the final blows, so that what is found came loose from a standing house.
    const furniture = [...GlobalUnit.s3d.root.all()].filter(({ name }) => name.startsWith('loose')).length;
    await player.attack(house, 5, 1200);
    return { moved, tilted, furniture, falls: house.isDie() };
  });
  expect(seen.moved).toBeCloseTo(0);
  expect(seen.tilted).toBeCloseTo(0);
  expect(seen.furniture).toBeGreaterThan(0);
  expect(seen.falls).toBe(true);
});
