import { timer } from '#engine';
import { LOGD } from './host';

type Callback = () => void;
const running = new Map<object, Map<Callback, Callback>>();

const note = (target: object, text: string): void => {
  const { _TAG } = target as { _TAG?: string };
  if (_TAG) LOGD('qzwx.Timer', text + _TAG);
};

/** Jobs by target and call-back; times in seconds. */
export const Timer = {
  /** `repeat`: how often it runs again after the first time; without it, until it is cancelled. */
  setTimer(
    target: object,
    callback: Callback,
    interval: number,
    repeat = Number.POSITIVE_INFINITY,
    delay = 0,
  ) {
    note(target, '----------in setTimer----------');
    cancel(target, callback);
    let left = repeat;
    const run = (): void => {
      if (left-- <= 0) cancel(target, callback);
      callback.call(target);
    };
    const jobs = running.get(target) ?? new Map<Callback, Callback>();
    running.set(target, jobs.set(callback, run));
    timer.once(delay * 1000, run, () => timer.loop(interval * 1000, run, run));
  },

  cancelTimer(target: object, callback: Callback): void {
    note(target, '----------in cancelTimer ---------');
    cancel(target, callback);
  },

  isScheduledTimer(target: object, callback: Callback): boolean {
    note(target, '----------in isScheduledTimer ---------');
    return running.get(target)?.has(callback) ?? false;
  },
};

function cancel(target: object, callback: Callback): void {
  const run = running.get(target)?.get(callback);
  if (!run) return;
  timer.clearAll(run);
  running.get(target)!.delete(callback);
}
