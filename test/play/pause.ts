import { loader } from '#engine';

/** None for pages that stand alone. */
const phone = (parent as { phone?: { readonly isBusy: boolean } }).phone;

/**
 * Room for what comes from outside, between two ticks. While the phone shows an ad, game time stands still: on a fast
 * machine the game would be minutes ahead of a player who can only watch. Timers take 4 ms, ten times as long as most
 * ticks, so only who waits for files uses one: else the game would be far ahead of them.
 */
export async function pause(): Promise<void> {
  do {
    if (loader.isBusy || phone?.isBusy) await new Promise((done) => setTimeout(done, 0));
    else await scheduler.postTask(() => {});
  } while (phone?.isBusy);
}
