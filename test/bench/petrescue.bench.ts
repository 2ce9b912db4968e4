/*
 * Measures the start of the game and then a run across 24 planks with a full queue of pets. At
 * each plank the game lays, runs fifty ticks, draws one picture and waits until it is ready for
 * the next. The worst plank decides each figure, not the mean of them all.
 */
import type { DeviceLab } from '../DeviceLab';
import type { Bench, Figure } from '../figures';
import { PetPhone } from '../petrescue/PetPhone';
import { weighStart } from './weighStart';

const STEPS = 24;

const bench: Bench = async (lab) => [...(await start(lab)), ...(await run(lab))];
export default bench;

async function start(lab: DeviceLab): Promise<Figure[]> {
  const { megabytes, seconds } = await weighStart(lab, 'petrescue');
  return [
    { name: 'loaded up to the first run', value: megabytes, unit: 'MB', limit: 5 },
    { name: 'from opening the page to the main screen', value: seconds, unit: 's' },
  ];
}

/** With all twelve pets in the queue, looked at halfway over every plank. */
async function run(lab: DeviceLab): Promise<Figure[]> {
  const game = await PetPhone.open(lab, { saved: { listPetState: new Array(12).fill(2).join() } });
  const most = { calls: 0, triangles: 0, tick: 0 };
  await game.start();
  for (let step = 0; step < STEPS; step++) {
    await game.lay('perfect');
    const cost = await game.ask(async (one) => {
      const begun = performance.now();
      await one.run(50);
      // The mean of fifty ticks: 100 ms in all make 2 ms. The clock is read before `drawFrame`, so
      // drawing isn't in it, and the stats are read after that picture.
      const tick = (performance.now() - begun) / 50;
      one.drawFrame();
      return { ...one.scene.scene.stats, tick };
    });
    // The keys of `most` choose what is compared; other stats are passed over.
    for (const name of Object.keys(most) as (keyof typeof most)[])
      most[name] = Math.max(most[name], cost[name]);
    await game.until((one) => one.play.curState === one.GameState.ready);
  }
  await game.phone.close();
  return [
    { name: 'draw calls, with all pets', value: most.calls, limit: 60 },
    { name: 'triangles, with all pets', value: most.triangles, limit: 100_000 },
    { name: 'a tick, with all pets', value: most.tick, unit: 'ms' },
  ];
}
