import { type Collider, type Contact, type Node3, stopTweens, timer } from '#engine';
import { ColliderEvents, ColliderTrigger } from './ColliderTrigger';

/**
 * Everything in the world that touches and is touched: a game object around one node, which it owns. `new` only makes
 * the object, `initDisplay` gives it its node.
 */
export class Collision {
  displayObject: Node3 | null = null;
  /** What carries the collider. */
  _model: Node3 | null = null;
  trigger: (ColliderTrigger | null)[] | null = null;

  initDisplay(displayObject: Node3): void {
    this.displayObject = displayObject;
    displayObject.active = true;
    this._model = this.getModel() ?? displayObject;
    this.trigger = this.getTrigger();
    this.onEvent();
  }

  getModel(): Node3 | null {
    return this.displayObject?.child(0) ?? null;
  }

  /** Through whom it hears of touches; one for each collider. */
  getTrigger(): (ColliderTrigger | null)[] | null {
    return this._model && [this._model.addScript(ColliderTrigger)];
  }

  onEvent(): void {
    for (const trigger of this.trigger ?? [])
      for (const [type, handler] of this.handlers) trigger?.eventer.on(type, this, handler, [trigger]);
  }

  offEvent(): void {
    for (const trigger of this.trigger ?? [])
      for (const [type, handler] of this.handlers) trigger?.eventer.off(type, this, handler);
  }

  onTriggerEnter(_trigger: ColliderTrigger, _other: Collider): void {}
  onTriggerExit(_trigger: ColliderTrigger, _other: Collider): void {}
  onTriggerStay(_trigger: ColliderTrigger, _other: Collider): void {}
  onCollisionEnter(_trigger: ColliderTrigger, _collision: Contact): void {}
  onCollisionStay(_trigger: ColliderTrigger, _collision: Contact): void {}
  onCollisionExit(_trigger: ColliderTrigger, _collision: Contact): void {}

  clearTrigger(): void {
    for (const trigger of this.trigger ?? []) trigger?.owner?.removeScript(trigger);
    this.trigger = null;
  }

  /** May be called again. `clearDis` false leaves the node to somebody else. */
  dispose(clearDis = true): void {
    this.offEvent();
    this.clearTrigger();
    if (clearDis) {
      this.displayObject?.destroy();
      this.displayObject = null;
    }
    timer.clearAll(this);
    stopTweens(this);
  }

  private get handlers() {
    return [
      [ColliderEvents.TRIGGER_START, this.onTriggerEnter],
      [ColliderEvents.TRIGGER_STAY, this.onTriggerStay],
      [ColliderEvents.TRIGGER_EXIT, this.onTriggerExit],
      [ColliderEvents.COLLIDE_START, this.onCollisionEnter],
      [ColliderEvents.COLLIDE_STAY, this.onCollisionStay],
      [ColliderEvents.COLLIDE_EXIT, this.onCollisionExit],
    ] as const;
  }
}
