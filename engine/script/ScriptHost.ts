import { Emitter } from '../events/Emitter';
import { guarded } from '../events/report';
import { timer } from '../time/timer';
import { stopTweens } from '../time/tween';
import type { Script } from './Script';

// biome-ignore lint/suspicious/noExplicitAny: scripts of every kind of node
type AnyScript = Script<any>;

/**
 * What 2D and 3D nodes have in common: children, scripts, and a life on and off the stage.
 * A tree calls `activate(node)` when a node gets onto the stage (or is switched on there) and `deactivate(node)` when it leaves.
 */
export abstract class ScriptHost<Events extends object = object> extends Emitter<Events> {
  name = '';
  destroyed = false;
  /** On the stage and active: its scripts run. */
  live = false;
  #awake = false;
  readonly scripts: readonly AnyScript[] = [];

  abstract readonly parent: ScriptHost | null;
  abstract readonly children: readonly ScriptHost[];
  /** false keeps the node and all below it asleep, also on the stage. */
  abstract readonly active: boolean;

  /** Its scripts stand still for a while, and go on as if nothing had been. */
  get isPaused(): boolean {
    return false;
  }

  get numChildren(): number {
    return this.children.length;
  }

  /** A direct child. */
  child(nameOrIndex: string | number): this['children'][number] | null {
    if (typeof nameOrIndex === 'number') return this.children[nameOrIndex] ?? null;
    return this.children.find((child) => child.name === nameOrIndex) ?? null;
  }

  /** The first of that name anywhere below, nearest levels first. */
  find(name: string): this['children'][number] | null {
    let level: readonly ScriptHost[] = this.children;
    while (level.length > 0) {
      const found = level.find((node) => node.name === name);
      if (found) return found;
      level = level.flatMap((node) => node.children);
    }
    return null;
  }

  /** What lies at a path of names below: `at('Level/daoju/Spawn')`. Throws when it is not there. */
  at(path: string): this['children'][number] {
    let node: ScriptHost = this;
    for (const name of path.split('/')) {
      const next: ScriptHost | null = node.child(name);
      if (!next) {
        const there = node.children.map((child) => child.name).join(', ') || 'nothing';
        throw new Error(`there is no "${path}" in ${this.name}: ${node.name} has no "${name}" but ${there}`);
      }
      node = next;
    }
    return node;
  }

  addScript<T extends AnyScript>(type: new () => T, props?: Partial<T>): T {
    const script = new type();
    script.owner = this;
    Object.assign(script, props);
    (this.scripts as AnyScript[]).push(script);
    if (this.live) {
      wakeScript(script);
      script.goLive();
    }
    return script;
  }

  /** Also finds scripts of a class derived from it. */
  getScript<T extends object>(type: abstract new (...args: never[]) => T): T | null {
    return (this.scripts.find((script) => script instanceof type) as T | undefined) ?? null;
  }

  removeScript(script: AnyScript): void {
    const at = this.scripts.indexOf(script);
    if (at < 0) return;
    (this.scripts as AnyScript[]).splice(at, 1);
    script.goIdle();
    if (script.awake) guarded(() => script.onDestroy?.());
    timer.clearAll(script);
    stopTweens(script);
    script.owner = null;
  }

  /** Once, when it first gets onto the stage. */
  onAwake(): void {}
  /** Every time it gets onto the stage. */
  onEnable(): void {}
  onDisable(): void {}
  onDestroy(): void {}

  /** @internal */
  wake(): void {
    if (!this.#awake) {
      this.#awake = true;
      guarded(() => this.onAwake());
    }
    for (const script of [...this.scripts]) wakeScript(script);
  }

  /** @internal */
  goLive(): void {
    if (this.live) return;
    this.live = true;
    guarded(() => this.onEnable());
    for (const script of [...this.scripts]) if (this.live) script.goLive();
    this.emit('shown');
  }

  /** @internal */
  goIdle(): void {
    if (!this.live) return;
    this.live = false;
    for (const script of [...this.scripts]) script.goIdle();
    guarded(() => this.onDisable());
    this.emit('hidden');
  }

  /** A node can't hang below itself. */
  protected refuseCircle(child: ScriptHost): void {
    for (let above: ScriptHost | null = this; above; above = above.parent)
      if (above === child)
        throw new Error(`"${child.name}" can't be added to "${this.name}", which lies in it`);
  }

  /** For the `destroy()` of each kind of node: ends what the node had running. */
  protected release(): void {
    this.destroyed = true;
    for (const script of [...this.scripts]) this.removeScript(script);
    if (this.#awake) guarded(() => this.onDestroy());
    timer.clearAll(this);
    stopTweens(this);
    this.offAll();
  }
}

function wakeScript(script: AnyScript): void {
  if (script.awake || !script.owner) return;
  script.awake = true;
  guarded(() => script.onAwake?.());
}

/**
 * First everything below wakes, then everything is enabled: so an `onEnable` finds the scripts of its children ready.
 * Each call-back may take nodes away, also the whole tree.
 */
export function activate(node: ScriptHost): void {
  const { parent } = node;
  wakeAll(node);
  if (node.parent === parent) enableAll(node);
}

function wakeAll(node: ScriptHost): void {
  if (node.destroyed || !node.active) return;
  node.wake();
  for (const child of [...node.children]) if (child.parent === node) wakeAll(child);
}

function enableAll(node: ScriptHost): void {
  if (node.destroyed || !node.active) return;
  node.goLive();
  for (const child of [...node.children]) if (node.live && child.parent === node) enableAll(child);
}

export function deactivate(node: ScriptHost): void {
  if (!node.live) return;
  for (const child of [...node.children]) deactivate(child);
  node.goIdle();
}
