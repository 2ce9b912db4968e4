import { afterAll, beforeAll, expect, it } from 'vitest';
import { PhoneShop } from '../phone';
import { ActionPhone } from './openGame';

let shop: PhoneShop;
let game: ActionPhone;
beforeAll(async () => {
  shop = await PhoneShop.open(process.env.WEB_ROOT);
  game = await ActionPhone.open(shop, { firstGame: false, guideId: 13, taskDic: { 1: true, 2: true } });
  await game.until((g) => g.screens.join() === 'Main');
  await game.ask((g) => g.play(2));
  await game.run(120); // the camera has had its first look round
});
afterAll(() => shop?.close());

/** The deer stands beside one of that kind and looks at it. */
const approach = (kind: string, away: number) =>
  game.ask(
    async (g, { kind, away }) => {
      const deer = g.world.deer!.displayObject!;
      const ride = g.world.scene!.prefabs[kind]![0]!;
      ride.active = true;
      deer.worldPosition = ride.toWorld(ride.worldPosition.set(away, 0.2, 0));
      g.GlobalUnit.cameraControl.euler.set(-12, ride.worldEuler.y - 90, 0);
      await g.run(30);
    },
    { kind, away },
  );

it('leaps onto a horse and gallops off', async () => {
  await approach('Horse', 2.4);
  const told = await game.ask(async (g) => {
    const deer = g.world.deer!;
    g.say(g.EEventUI.MountDrive);
    await g.run(130);
    const from = deer.pos();
    g.say(g.EEventUI.CarForward);
    await g.run(120);
    g.say(g.EEventUI.CarForwardNo);
    const way = deer.pos().sub(from).length();
    g.say(g.EEventUI.MountOffDrive);
    await g.run(30);
    return { height: from.y, way, after: [deer.isDriving, deer.lifeState] };
  });
  expect(told.height).toBeGreaterThan(0.5);
  expect(told.way).toBeGreaterThan(4);
  expect(told.after).toEqual([false, 'idle']);
});

it('beats a flying cow, rides it to the landing place, and wins the mecha', async () => {
  await approach('cattle', 2.6);
  const told = await game.ask(async (g) => {
    const cow = g.world.cars.find(({ displayObject }) => displayObject?.name.startsWith('cattle'))!;
    g.listen('CanFlyCattle', 'CattleArrive', 'startViewPolice', 'endViewPolice');
    cow.atted(1e6);
    await g.run(70);
    g.say(g.EEventUI.FlyCattleDirve);
    for (let i = 0; i < 60 && !g.heard.includes('CattleArrive'); i++) {
      g.GlobalUnit.pause = false;
      await g.run(100);
    }
    const deer = g.world.deer!;
    const isOff = !deer.isDriving;
    const plate = g.world.scene!.prefabs.Building_58![0]!;
    deer.displayObject!.worldPosition = plate.worldPosition.setY(plate.worldPosition.y + 2);
    for (let i = 0; i < 20 && !g.heard.includes('endViewPolice'); i++) await g.run(60);
    return { heard: g.heard, isOff, mine: g.GameData.instance.isHaveMecha };
  });
  expect(told).toEqual({
    heard: ['CanFlyCattle', 'CattleArrive', 'startViewPolice', 'endViewPolice'],
    isOff: true,
    mine: true,
  });
});

it('flies in the mecha', async () => {
  await approach('Mecha', 3.2);
  const told = await game.ask(async (g) => {
    g.say(g.EEventUI.MechaDirve);
    await g.run(150);
    const deer = g.world.deer!;
    const from = deer.pos().y;
    g.say(g.EEventUI.MechaFlight);
    await g.run(90);
    const up = deer.pos().y;
    g.say(g.EEventUI.MechaNoFlight);
    await g.run(200);
    const down = deer.pos().y;
    g.say(g.EEventUI.MechaOffDirve);
    await g.run(90);
    return { up: up - from, down: down - from, does: deer.lifeState };
  });
  expect(told.up).toBeGreaterThan(4);
  expect(told.down).toBeCloseTo(0, 0);
  expect(told.does).toBe('idle');
});
