import { type Collider, type Contact, type Node3, Script } from '#engine';
import { EventDispatcher } from '../events/EventDispatcher';

export enum ColliderEvents {
  TRIGGER_START = 'TRIGGER_START',
  TRIGGER_STAY = 'TRIGGER_STAY',
  TRIGGER_EXIT = 'TRIGGER_EXIT',
  COLLIDE_START = 'COLLIDE_START',
  COLLIDE_STAY = 'COLLIDE_STAY',
  COLLIDE_EXIT = 'COLLIDE_EXIT',
}

/** Hands what a node touches on to the game object that owns the node. */
export class ColliderTrigger extends Script<Node3> {
  readonly eventer = new EventDispatcher();

  override onTriggerEnter(other: Collider): void {
    this.eventer.event(ColliderEvents.TRIGGER_START, other);
  }
  override onTriggerStay(other: Collider): void {
    this.eventer.event(ColliderEvents.TRIGGER_STAY, other);
  }
  override onTriggerExit(other: Collider): void {
    this.eventer.event(ColliderEvents.TRIGGER_EXIT, other);
  }
  override onCollisionEnter(hit: Contact): void {
    this.eventer.event(ColliderEvents.COLLIDE_START, hit);
  }
  override onCollisionStay(hit: Contact): void {
    this.eventer.event(ColliderEvents.COLLIDE_STAY, hit);
  }
  override onCollisionExit(hit: Contact): void {
    this.eventer.event(ColliderEvents.COLLIDE_EXIT, hit);
  }
}
