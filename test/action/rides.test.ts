/*
 * Puts the deer into cars, onto animals and into the mecha of the running game, and checks that it
 * can board, steer, win and get off again. One phone and one game serve all the tests, so each
 * starts a level itself before it touches the world. The callbacks given to `ask` work on the
 * game's own objects and return plain values, which are compared outside. What is written to
 * `GameData` outlives a level, which is why `begin` sets the mecha flag each time.
 */
import { afterAll, beforeAll, expect, it } from 'vitest';
import { DeviceLab } from '../DeviceLab';
import { ActionPhone } from './ActionPhone';

let lab: DeviceLab;
let game: ActionPhone;
beforeAll(async () => {
  lab = await DeviceLab.open(process.env.WEB_ROOT);
  game = await ActionPhone.open(lab, { firstGame: false, guideId: 13, taskDic: { 1: true, 2: true } });
  await game.menu();
});
// If the lab fails to open, `lab` is still undefined here; the question mark keeps a second error
// from covering the first.
afterAll(() => lab?.close());

/** A town with or without the mecha in it; the camera has had its first look round. */
async function begin(level: number, isHaveMecha: boolean): Promise<void> {
  // `level` is split off and the rest goes into the game data before `play`, so the level starts
  // with the flag set. For `begin(1, true)` the record is `{ isHaveMecha: true }`.
  await game.ask(
    (g, { level, ...record }) => {
      Object.assign(g.GameData.instance, record);
      return g.play(level);
    },
    { level, isHaveMecha },
  );
  await game.run(120);
}

/** The deer stands beside one of that kind and looks at it. */
const approach = (kind: string, away: number) =>
  game.ask(
    async (g, { kind, away }) => {
      const deer = g.world.deer!.displayObject!;
      const ride = g.world.scene!.prefabs[kind][0];
      ride.active = true;
      // The vector just carries three numbers: `set` overwrites it with a point in the ride's own
      // space, and `toWorld` turns that into a place in the town. With 2.6 the deer stands 2.6
      // along the ride's own x axis, whichever way the ride is turned.
      deer.worldPosition = ride.toWorld(ride.worldPosition.set(away, 0.2, 0));
      // The yaw is reckoned from the ride's, so the view is the same however the ride happens to
      // stand.
      g.GlobalUnit.cameraControl.euler.set(-12, ride.worldEuler.y - 90, 0);
      await g.run(30);
    },
    { kind, away },
  );

it.each(['CarBug', 'CarSport', 'CarVan', 'car4', 'car2', 'Horse', 'Zebra'])(
  '%s goes round the old town, and lets its rider out',
  async (kind) => {
    await game.ask((g) => g.play(3)); // no car that is run into wins this one
    await game.run(60);
    const told = await game.ask(async ({ world, player, driver, run, CarManager, rideOf }, kind) => {
      const road = world.scene!.prefabs.allCarRoad![0].at('road_3').children.map((one) => one.worldPosition);
      const ride = rideOf(kind);
      const node = ride.displayObject!;
      node.worldPosition = road[0];
      // The target is the second point mirrored through the first: with 10 and 14 along one axis
      // it is 2 * 10 - 14 = 6. `lookAt` is thus aimed straight away from the way to go.
      node.lookAt(road[0].clone().multiplyScalar(2).sub(road[1]));
      const deer = world.deer!.displayObject!;
      deer.worldPosition = node.toWorld(road[0].clone().set(-3, 0.3, 0));
      await player.board(ride);
      // Read before the drive, since the rider gets out further down; `after` holds how things
      // stand then.
      const begins = CarManager.instance.rides === ride;
      // `follow` tells how many points were reached. Divided by the number of points, a full round
      // is 1 whatever the length of the road; 24 of 32 would be 0.75.
      const reached = await driver.follow(road, 5400);
      await player.tap('dropOrCarCom');
      await run(90);
      return {
        begins,
        reached: reached / road.length,
        after: [world.deer!.isDriving, world.deer!.lifeState],
      };
    }, kind);
    expect(told).toEqual({ begins: true, reached: 1, after: [false, 'idle'] });
  },
);

it('a pickup takes the farm’s ramp and lands beyond the river', async () => {
  await game.ask((g) => g.play(1));
  await game.run(60);
  const lands = await game.ask(async ({ world, player, driver }) => {
    const ramps = world.scene!.prefabs.Ramp!.map((ramp) => ramp.worldPosition);
    // Two ramps are expected this far west, and their order in the list decides which is the
    // take-off and which the far side.
    const [there, back] = ramps.filter(({ x }) => x < -150);
    const pickup = world.cars.find(
      ({ displayObject: car, carConfig }) =>
        carConfig.carPrefabName === 'CarPickup' && car!.worldPosition.distanceTo(there!) < 40,
    )!;
    world.deer!.displayObject!.worldPosition = pickup.displayObject!.worldPosition.add({
      x: 3.5,
      y: 0.3,
      z: 0,
    });
    await player.board(pickup);
    const { x, z } = there!;
    // The second point has the ramp's x, so the pickup crosses in a straight line and isn't
    // steered off the ramp.
    await driver.follow([there!, there!.clone().set(x, 0, back!.z - 6)], 400);
    const { y } = world.deer!.pos();
    player.letGo();
    // The way leads towards smaller z. With ramps at z 100 and 40 the middle is 70, and the pickup
    // has to be below 60 to count as across. The height tells a landing from a dip in the river.
    return { isBeyond: player.place.z < (z + back!.z) / 2 - 10, isDry: y > -2 };
  });
  expect(lands).toEqual({ isBeyond: true, isDry: true });
});

it('who wins at the wheel begins the next level on foot', async () => {
  await game.ask((g) => g.play(2));
  await game.run(60);
  await game.ask(async ({ world, player, cars, run }) => {
    // The first car is for driving, so it is kept out of those that get wrecked.
    const [first, ...others] = cars().filter(({ displayObject }) => displayObject!.name.endsWith('-lawn'));
    await player.board(first!);
    for (const car of others.slice(0, 3)) {
      car.atted(1e6);
      await run(30);
    }
    // Guards the point of the test: a win on foot would pass everything below without proving
    // anything.
    if (!world.deer!.isDriving) throw new Error('It fell out');
  });
  await game.until((g) => g.screens.includes('SettlementView'), 30);
  await game.tap('btn_claim');
  await game.until((g) => g.screens.includes('winView'), 30);
  await game.tap('nextBtn');
  // Joined, the list equals 'GameUI' when no other screen is open; with the win screen still up it
  // would read 'GameUI,winView'.
  await game.until((g) => g.running && g.screens.join() === 'GameUI', 90);
  await game.run(60);
  const way = await game.ask(async ({ world, player, run, CarManager }) => {
    const from = world.deer!.pos();
    player.push(from.clone().set(0, 0, 1));
    await run(90);
    player.letGo();
    return [CarManager.instance.rides, world.deer!.isDriving, world.deer!.pos().distanceTo(from) > 1];
  });
  expect(way).toEqual([null, false, true]);
});

it('beats a flying cow, rides it to the landing place, and wins the mecha', async () => {
  await begin(2, false);
  await approach('cattle', 2.6);
  const told = await game.ask(async (g) => {
    const cow = g.world.cars.find(({ displayObject }) => displayObject?.name.startsWith('cattle'))!;
    // Listening starts before the blow, or the first event could be missed; the order of `heard`
    // is compared at the end.
    g.listen('CanFlyCattle', 'CattleArrive', 'startViewPolice', 'endViewPolice');
    cow.atted(1e6);
    await g.run(70);
    g.say(g.EEventUI.FlyCattleDirve);
    await g.run(300);
    // For two directions of length 1 the product is the cosine of the angle between them: -1 is
    // exactly opposite, and -0.6 about 127 degrees.
    const seesAhead = g.GlobalUnit.camera.node.forward.dot(cow.displayObject!.forward) < -0.6;
    // At most 60 rounds of 100 ticks. The pause is lifted before each, because a paused game would
    // use up the rounds without getting anywhere.
    for (let i = 0; i < 60 && !g.heard.includes('CattleArrive'); i++) {
      g.GlobalUnit.pause = false;
      await g.run(100);
    }
    const deer = g.world.deer!;
    const isOff = !deer.isDriving;
    const plate = g.world.scene!.prefabs.Building_58![0];
    deer.displayObject!.worldPosition = plate.worldPosition.setY(plate.worldPosition.y + 2);
    for (let i = 0; i < 20 && !g.heard.includes('endViewPolice'); i++) await g.run(60);
    return { heard: g.heard, seesAhead, isOff, mine: g.GameData.instance.isHaveMecha };
  });
  expect(told).toEqual({
    heard: ['CanFlyCattle', 'CattleArrive', 'startViewPolice', 'endViewPolice'],
    seesAhead: true,
    isOff: true,
    mine: true,
  });
  // `reload` writes no record, so the mecha below can come from nowhere but what the game saved
  // itself.
  await game.reload();
  await game.menu();
  await game.ask((g) => g.play(1));
  expect(await game.ask(({ rideOf }) => rideOf('Mecha').displayObject!.active)).toBe(true);
});

it('the mecha walks where the stick points, flies, fires, and lets its pilot out', async () => {
  await begin(1, true);
  await approach('Mecha', 3.2);
  const told = await game.ask(async ({ world, player, driver, run, rideOf }) => {
    const mecha = rideOf('Mecha');
    await player.board(mecha);
    await run(60);
    const from = mecha.pos();
    // Three corners of a rectangle, measured from where the mecha stands: out along x, off to the
    // side, and back, so it has to turn twice.
    const corners = [
      [20, 0],
      [20, -16],
      [4, -16],
    ].map(([x, z]) => from.clone().set(from.x + x!, from.y, from.z + z!));
    const reached = await driver.follow(corners, 2400);
    // Taken at the last corner, not at the start, so that the climb and the landing are measured
    // from the ground under it.
    const low = mecha.pos().y;
    player.hold('longNeck');
    player.hold('att');
    await run(90);
    // Counted while the button is still held, as bullets are in the scene for a while at most.
    const shots = world.scene!.scene.children.filter(({ name }) => name.includes('bullet')).length;
    const high = mecha.pos().y;
    player.letGo();
    await run(200);
    const down = mecha.pos().y;
    await player.tap('dropOrCarCom');
    await run(120);
    return { reached, shots, up: high - low, down: down - low, does: world.deer!.lifeState };
  });
  expect(told).toMatchObject({ reached: 3, does: 'idle' });
  expect(told.shots).toBeGreaterThan(2);
  expect(told.up).toBeGreaterThan(4);
  // With 0 digits `toBeCloseTo` lets the height differ by less than 0.5.
  expect(told.down).toBeCloseTo(0, 0);
});
