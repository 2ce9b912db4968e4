/*
 * Sends the deer through the streets and up against walls, and checks that it gets through and
 * that the camera keeps it in view. The game is shared, but level 2 is built anew before each
 * test, so a deer left in a bad spot doesn't spoil the next one. The road test steers by writing
 * into the stick's vector and steps the game itself; the others place the deer, turn the camera
 * and measure once it has settled.
 */
import { afterAll, beforeAll, beforeEach, expect, it } from 'vitest';
import { DeviceLab } from '../DeviceLab';
import { ActionPhone } from './ActionPhone';

let lab: DeviceLab;
let game: ActionPhone;
beforeAll(async () => {
  lab = await DeviceLab.open(process.env.WEB_ROOT);
  game = await ActionPhone.open(lab, { firstGame: false, guideId: 13, taskDic: { 1: true, 2: true } });
  await game.menu();
});
beforeEach(async () => {
  await game.ask((g) => g.play(2));
  await game.run(30);
  await game.ask((g) => g.say(g.EEventUI.SwitchNeckForm)); // it is quicker on two legs
  await game.run(60);
});
afterAll(() => lab?.close());

// The loops of the traffic lead along every street and over every bridge.
it.each([3, 4, 5, 7, 8, 9])('the deer runs along road %i and never gets stuck', async (road) => {
  const troubles = await game.ask(async (g, name) => {
    const deer = g.world.deer!;
    const points = g.world.scene!.prefabs.allCarRoad![0].at(name).children.map((one) => one.worldPosition);
    // This is the game's own vector, not a copy: what is written here steers the deer at the next
    // step.
    const stick = g.GlobalUnit.rocker!.dire;
    const found: string[] = [];
    // Between deer and camera there is never a wall, nor the ground; trees step aside and aren't drawn.
    let blind = 0;
    // True when the first thing on the line from the camera's pivot to its eye is on layer 0. No
    // hit gives 1 and so counts as a clear view, as does a hit on another layer.
    const isBlind = () =>
      (g.GlobalUnit.s3d.physics.castRay(
        g.GlobalUnit.cameraControl.worldPosition,
        g.GlobalUnit.camera.node.worldPosition,
        { group: g.LayerDefine.Ray, mask: g.LayerDefine.Build | g.LayerDefine.Plane },
      )?.node.layer ?? 1) === 0;
    deer.displayObject!.worldPosition = points[0].clone().setY(0);
    for (const [i, point] of points.entries()) {
      let ticks = 0;
      const way = () => point.clone().sub(deer.pos()).setY(0);
      // A point counts as reached within 2.5, measured flat, and each gets 400 ticks.
      for (; way().length() > 2.5 && ticks < 400; ticks++) {
        const yaw = (g.GlobalUnit.camera.node.worldEuler.y * Math.PI) / 180;
        stick.copy(way()).normalize();
        // Turns the way from the world's axes into the camera's, as the stick is read from the
        // player's view. With a yaw of 90 degrees, (1, 0, 0) becomes (0, 0, 1). The arguments are
        // worked out before `set` writes, so both lines use the old x and z.
        stick.set(
          stick.x * Math.cos(yaw) - stick.z * Math.sin(yaw),
          0,
          stick.x * Math.sin(yaw) + stick.z * Math.cos(yaw),
        );
        // Two tries at most for each point, at ticks 149 and 299: a kerb that a jump clears isn't
        // reported.
        if (deer.lifeState !== 'jump' && ticks % 150 === 149) g.say(g.EEventUI.DeerJump);
        g.GlobalUnit.pause = false; // a find on the road asks something
        g.ticker.step();
        if (isBlind()) blind++;
      }
      const { x, y, z } = deer.pos();
      // Too slow, or fallen below the ground. It is noted and the deer is put on the point, so one
      // bad spot doesn't hide those after it.
      if (ticks === 400 || y < -5) {
        found.push(`point ${i}: ${[x, y, z].map((n) => n.toFixed(1))}`);
        deer.displayObject!.worldPosition = point.clone().setY(0);
      }
    }
    stick.set(0, 0, 0);
    if (blind > 0) found.push(`saw nothing for ${blind} ticks`);
    return found;
  }, `road_${road}`);
  expect(troubles).toEqual([]);
});

it.each(['Old1', 'Quay2', 'Villa3'])('with its back to %s the deer is still in the picture', async (kind) => {
  const told = await game.ask(async ({ world, GlobalUnit, LayerDefine, run }, kind) => {
    const deer = world.deer!.displayObject!;
    const { physics } = GlobalUnit.s3d;
    const house = world.scene!.prefabs[kind][0];
    const middle = house.worldPosition.setY(1);
    // Twelve units out along the house's own z axis. Both ends are at height 1, so the ray runs
    // level into the front.
    const before = house.toWorld(middle.clone().set(0, 0, 12)).setY(1);
    const WALLS = { group: LayerDefine.Ray, mask: LayerDefine.Build };
    // Something else may stand before the house, so the first hit that belongs to the house is
    // taken.
    const front = physics
      .castRayAll(before, middle, WALLS)
      .find(({ node }) => [...house.all()].includes(node))!;
    deer.worldPosition = front.point.addScaledVector(front.normal, 0.6).setY(0);
    // The yaw of the wall's outward direction: (0, 0, 1) gives 0 degrees and (1, 0, 0) gives 90.
    const heading = (Math.atan2(front.normal.x, front.normal.z) * 180) / Math.PI;
    GlobalUnit.cameraControl.euler.set(-12, heading, 0);
    await run(60);
    const eye = GlobalUnit.camera.node.worldPosition;
    // The ray starts above the deer at the height of the eye, so it runs level and doesn't catch
    // on low things.
    const between = physics.castRayAll(deer.worldPosition.setY(eye.y), eye, WALLS);
    return {
      away: eye.distanceTo(GlobalUnit.cameraControl.worldPosition),
      walls: between.filter(({ node }) => node.layer === 0).length,
    };
  }, kind);
  // Checked along with the walls: a camera pressed right up to the deer would have none between,
  // either.
  expect(told.away).toBeGreaterThan(2);
  expect(told.walls).toBe(0);
});

it('one sees the deer swim with a quay behind it', async () => {
  const told = await game.ask(async ({ world, GlobalUnit, stage, run }) => {
    const deer = world.deer!.displayObject!;
    deer.worldPosition = deer.worldPosition.set(-25.5, -2.5, -119);
    GlobalUnit.cameraControl.euler.set(-14, 0, 0);
    await run(90);
    const chest = deer.worldPosition;
    chest.y += 1;
    return {
      away: GlobalUnit.camera.node.worldPosition.distanceTo(GlobalUnit.cameraControl.worldPosition),
      height: GlobalUnit.camera.toStage(chest).y / stage.height,
    };
  });
  expect(told.away).toBeGreaterThan(1.5);
  // The share of the stage's height, counted from the top: below 0.9 the chest is above the lowest
  // tenth of the picture.
  expect(told.height).toBeLessThan(0.9);
});
