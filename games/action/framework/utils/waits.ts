import { loadPackage, type Timeline, timer } from '#engine';
import { Awaiters } from './Awaiters';

/** Waits that watch something meanwhile. They see at most 100 ms a tick. */

const LONGEST_TICK = 100;

/** Runs `step` every tick until it tells that all is done. */
function everyTick(step: (passed: number) => boolean): Promise<void> {
  return new Promise((done) => {
    const owner = {};
    let passed = 0;
    timer.everyFrame(owner, () => {
      passed += Math.min(timer.delta, LONGEST_TICK);
      if (!step(passed)) return;
      timer.clearAll(owner);
      done();
    });
  });
}

export const WaitFrame = Awaiters.Frames;

/** On the page's own clock: goes on while the engine is paused. */
export async function WaitTime(duration: number): Promise<void> {
  if (duration > 0) await new Promise((done) => setTimeout(done, duration));
}

export const WaitWithBlock = (checkFunc: () => boolean): Promise<void> => everyTick(checkFunc);

export const WaitTimeWithBlock = (duration: number, checkFuc: () => boolean): Promise<void> =>
  everyTick((passed) => passed >= duration || checkFuc());

/** Calls `cb` now and then at every interval (ms), until it answers false or the time is over (0 = never). */
export function WaitTimeWithDuartionCall(
  totalDuration: number,
  callDuration: number,
  cb: () => unknown,
): Promise<void> {
  cb();
  let next = callDuration;
  return everyTick((passed) => {
    if (passed >= next) {
      next += callDuration;
      if (cb() === false) return true;
    }
    return totalDuration > 0 && passed >= totalDuration;
  });
}

export async function WaitAnimation(ani: Timeline | null | undefined, times = 1): Promise<void> {
  if (!ani) return;
  const end = new Promise<void>((done) => ani.once('end', () => done()));
  ani.play(times);
  await end;
}

/** `pkg`: its path, as "fgui/Main". */
export async function LoadUI(pkg: string): Promise<void> {
  console.log('load ui', pkg);
  await loadPackage(pkg);
}

type Step = (arg: never) => unknown;

/** One after the other, each with what the one before gave. */
export async function PromiseQueue(arg: unknown, ...steps: readonly Step[]): Promise<unknown> {
  let result = arg;
  for (const step of steps) result = await step((await result) as never);
  return result;
}
