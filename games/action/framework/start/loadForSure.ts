import { loader } from '#engine';
import { askAgain } from './askAgain';

type Progress = (fraction: number) => void;
const TRIES = 3;

/** Files without which there is no game: tried several times, then the player is asked, until all are there. */
export async function loadForSure(paths: readonly string[], onProgress?: Progress): Promise<void> {
  await untilDone(async () => {
    const files = await loader.load(paths, { tries: TRIES, onProgress });
    return files.every((file) => file !== null);
  });
}

/** Repeats what failed as often as the player likes. */
export async function untilDone(work: () => Promise<boolean>): Promise<void> {
  while (!(await work())) await askAgain();
}
