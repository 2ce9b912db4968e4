import { report } from '../events/report';
import { ticker } from '../time/ticker';

interface Runs {
  readonly owner?: { readonly isPaused: boolean } | null;
  onStart?(): void;
  onUpdate?(): void;
  onLateUpdate?(): void;
  onPreRender?(): void;
}
const HOOKS = ['onUpdate', 'onLateUpdate', 'onPreRender'] as const;
type Hook = (typeof HOOKS)[number];

/** Calls the scripts that are awake, in the order they woke. Only those that have something to do are listed. */
class Runner {
  private readonly lists: Record<Hook, Set<Runs>> = {
    onUpdate: new Set(),
    onLateUpdate: new Set(),
    onPreRender: new Set(),
  };
  /** Not started yet, with the frame in which they woke: the first tick is the one after that. */
  private readonly waiting = new Map<Runs, number>();
  private readonly started = new WeakSet<Runs>();

  add(script: Runs): void {
    if (!this.started.has(script)) this.waiting.set(script, ticker.frame);
    for (const hook of HOOKS) if (script[hook]) this.lists[hook].add(script);
  }

  remove(script: Runs): void {
    this.waiting.delete(script);
    for (const hook of HOOKS) this.lists[hook].delete(script);
  }

  /** How many calls a tick makes: for finding what was left behind. */
  get size(): number {
    return HOOKS.reduce((sum, hook) => sum + this.lists[hook].size, 0);
  }

  start(): void {
    for (const [script, since] of this.waiting) {
      if (since === ticker.frame) continue;
      this.waiting.delete(script);
      this.started.add(script);
      try {
        script.onStart?.();
      } catch (error) {
        report(error);
      }
    }
  }

  run(hook: Hook): void {
    for (const script of this.lists[hook]) {
      if (script.owner?.isPaused || (this.waiting.size > 0 && this.waiting.has(script))) continue;
      try {
        script[hook]?.();
      } catch (error) {
        report(error);
      }
    }
  }
}

export const runner = new Runner();

ticker.on('scripts', () => {
  runner.start();
  runner.run('onUpdate');
});
ticker.on('lateUpdate', () => runner.run('onLateUpdate'));
ticker.on('preRender', () => runner.run('onPreRender'));
