import { ActionPhone, learned } from '../action/ActionPhone';
import type { Game } from '../action/game';
import type { Soak } from '../figures';

/** The free one, and those with police, the cow and the mecha. */
const LEVELS = [1, 11, 5, 7, 9, 10, 2];
const ROUND_MS = 40_000;
/** How much more a level may begin with than the first time. */
const MAY_GROW = { listeners: 60, timers: 200, nodes: 3000, bodies: 150, colliders: 300 };

/** Runs riot in one level after the other, on foot and on everything that can be ridden, and looks after everybody. */
const soak: Soak = async (lab, minutes) => {
  const end = Date.now() + minutes * 60_000;
  const game = await ActionPhone.open(lab, { ...learned, isHaveMecha: true });
  await game.menu();
  await game.ask((g) => g.viewWatch.start());
  const begun = new Map<number, Record<string, number>>();
  for (let i = 0; Date.now() < end; i++) {
    const level = LEVELS[i % LEVELS.length];
    await game.ask((g, lv) => g.play(lv), level);
    await game.run(60);
    const weight = await game.ask((g) => g.weight);
    const before = begun.get(level);
    if (!before) begun.set(level, weight);
    for (const [what, most] of Object.entries(MAY_GROW))
      if (before && weight[what] - before[what] > most)
        throw new Error(
          `Level ${level} begins with ${weight[what]} ${what}; at first there were ${before[what]}`,
        );
    const { lost, frozen, did } = await game.ask(riot, Math.min(end, Date.now() + ROUND_MS));
    if (lost.length) throw new Error(`Level ${level}, out of the world, or in a wall: ${lost.join(', ')}`);
    if (frozen) {
      await game.look('frozen');
      throw new Error(`Level ${level}, look/action/frozen.png: ${frozen}`);
    }
    const leap = await game.ask((g) => g.viewWatch.leap);
    if (leap) throw new Error(`Level ${level}: ${leap}`);
    if (game.phone.troubles.length) throw new Error(game.phone.troubles.slice(0, 5).join('\n'));
    console.log(`  level ${level}: fine (${JSON.stringify(did)})`);
  }
  await game.phone.close();
};
export default soak;

/** Runs in the page. */
async function riot(
  game: Game,
  until: number,
): Promise<{ lost: string[]; frozen?: string; did: Record<string, number> }> {
  const { player, driver, leaner, world, cars, trees, run, rideOf, CarManager, GlobalUnit, LayerDefine } =
    game;
  const ASHORE = -2;
  const pick = <T>(list: readonly T[]): T => list[Math.floor(Math.random() * list.length)];
  const buttons = ['jump', 'bs', 'longNeck', 'dropOrCarCom', 'changeDeerBtn', 'danceBtn', 'att'];
  const rides = ['CarBug', 'CarSport', 'car2', 'Horse', 'Zebra', 'Mecha', 'cattle', 'CarPickup'];
  const did: Record<string, number> = {};
  /** The newest last. */
  const history: string[] = [];
  const note = (what: string) => {
    did[what] = (did[what] ?? 0) + 1;
    history.push(what);
  };
  const everybody = () => [
    world.deer!,
    ...world.polices,
    ...world.peoples,
    ...world.cattles,
    ...world.otherMonster,
    ...world.cars,
  ];
  /** Below the deepest water, higher than any roof can throw somebody, or nowhere. */
  const isLost = ({ x, y, z }: { x: number; y: number; z: number }) => !(y > -8 && y < 300 && x + z < 1e4);
  /** Looks at which somebody stood in a wall, one after the other. */
  const walled = new Map<object, number>();
  const isWalled = (one: ReturnType<typeof everybody>[number]): boolean => {
    const at = one.pos();
    at.y += 1.5;
    const wall = GlobalUnit.s3d.physics.sweepBox([0.2, 0.2, 0.2], at, at.clone().setY(at.y + 0.01), {
      group: LayerDefine.Ray,
      mask: LayerDefine.Build,
    });
    const looks = wall ? (walled.get(one) ?? 0) + 1 : 0;
    walled.set(one, looks);
    return looks > 8;
  };
  /** What the deer can't do for as many ticks, although nothing hinders it. */
  const PATIENCE = 900;
  const isFrozen = async (): Promise<string | undefined> => {
    const deer = world.deer!;
    let [walks, jumps] = [false, false];
    for (let ticks = 0; ticks < PATIENCE; ) {
      if (!player.plays) return undefined;
      if (GlobalUnit.pause || world.viewPoliceBorn) {
        await player.tap('closeBtn'); // of a find on the road
        await run(10);
        ticks += 4; // a scene lasts longer, but not for ever
        continue;
      }
      if (CarManager.instance.rides) return undefined;
      const from = deer.pos();
      player.push(from.clone().set(Math.random() - 0.5, 0, Math.random() - 0.5));
      await run(30);
      walks ||= deer.pos().sub(from).setY(0).length() > 0.7;
      player.letGo();
      player.hold('jump'); // whoever lies about gets up by it
      for (let tick = 0; tick < 10; tick++) {
        await run(1);
        jumps ||= deer.lifeState === 'jump';
      }
      player.letGo();
      if (walks && jumps) return undefined;
      await run(20);
      ticks += 60;
    }
    const cannot = [!walks && 'walk', !jumps && 'jump'].filter(Boolean).join(' or ');
    const { lifeState, deerForm, openBuwawa } = deer;
    const state = JSON.stringify({ lifeState, deerForm, openBuwawa, at: deer.pos().toArray() });
    return `the deer can't ${cannot} (${state}) after: ${history.slice(-6).join(', ')}`;
  };
  const deeds: Record<string, () => Promise<void>> = {
    attack: async () => {
      const prey = [...cars(), ...trees(), ...world.otherMonster].filter((one) => one.displayObject);
      await player.attack(pick(prey), 4, 300);
    },
    press: async () => {
      for (let presses = 1 + Math.floor(Math.random() * 4); presses > 0; presses--) {
        const button = pick(buttons);
        note(button);
        await player.tap(button);
        await run(Math.floor(Math.random() * 60));
      }
    },
    ride: async () => {
      if (CarManager.instance.rides) {
        await player.tap('dropOrCarCom');
        await run(60);
      }
      const ride = rideOf(pick(rides));
      if (!ride?.displayObject?.active || ride.isDie()) return;
      // As if it stood where the deer is.
      const place = world.deer!.pos();
      if (place.y < ASHORE) return; // three metres on may be inside a quay
      if (ride.kind === 'cattle') ride.atted(1e6);
      else ride.displayObject.worldPosition = place.setX(place.x + 3);
      await player.board(ride);
      if (CarManager.instance.rides) note(CarManager.instance.rides.carConfig.carPrefabName);
      const road = pick(world.scene!.prefabs.allCarRoad![0].children).children;
      await driver.follow(
        road.map((point) => point.worldPosition),
        900,
      );
      player.hold('longNeck');
      player.hold('att');
      await run(120);
      player.letGo();
    },
  };
  while (player.plays && Date.now() < until) {
    const deed = pick(Object.keys(deeds));
    note(deed);
    await deeds[deed]();
    const lost = everybody().filter((one) => one.displayObject && isLost(one.pos()));
    lost.push(
      ...[world.deer!, ...world.polices, ...world.peoples].filter(
        (one) => one.displayObject && isWalled(one),
      ),
    );
    if (lost.length)
      return { did, lost: lost.map((one) => `${one.displayObject?.name} at ${one.pos().toArray()}`) };
    const frozen = (await isFrozen()) ?? (await leaner.findHold());
    if (frozen) return { lost: [], frozen, did };
  }
  return { lost: [], did };
}
