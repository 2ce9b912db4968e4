import { guarded } from '../events/report';
import type { Node } from '../node/Node';
import type { Collider } from '../physics/Collider';
import type { Contact } from '../physics/Contacts';
import { runner } from './runner';
import type { ScriptHost } from './ScriptHost';

/**
 * Behaviour on a node, 2D or 3D; a script writes only the hooks that it needs. Its life: properties and node references
 * are set → `onAwake` once, when the node first gets onto the stage → `onEnable` at every showing → `onStart` before its
 * first tick → `onUpdate` … → `onDisable` → `onDestroy`.
 */
export class Script<N extends ScriptHost = Node> {
  /** The node it sits on; null once it is taken off. */
  owner!: N;
  #on = true;
  /** @internal How far it has come in its life. */
  awake = false;
  live = false;

  get enabled(): boolean {
    return this.#on;
  }
  set enabled(on: boolean) {
    this.#on = on;
    if (!on) this.goIdle();
    else if (this.owner?.live) this.goLive();
  }

  onAwake?(): void;
  onEnable?(): void;
  onStart?(): void;
  onUpdate?(): void;
  /** After physics and animation. */
  onLateUpdate?(): void;
  /** The last chance before drawing: bones and cameras may be written here. */
  onPreRender?(): void;
  onDisable?(): void;
  onDestroy?(): void;

  onTriggerEnter?(other: Collider): void;
  onTriggerStay?(other: Collider): void;
  onTriggerExit?(other: Collider): void;
  onCollisionEnter?(hit: Contact): void;
  onCollisionStay?(hit: Contact): void;
  onCollisionExit?(hit: Contact): void;

  /** @internal The owner got onto the stage, or the script was switched on there. */
  goLive(): void {
    if (this.live || !this.#on || !this.owner) return;
    this.live = true;
    runner.add(this);
    guarded(() => this.onEnable?.());
  }

  /** @internal */
  goIdle(): void {
    if (!this.live) return;
    this.live = false;
    runner.remove(this);
    guarded(() => this.onDisable?.());
  }
}
