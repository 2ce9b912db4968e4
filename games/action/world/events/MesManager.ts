import type { Handler } from '#engine';
import type { EEventScene } from './EEventScene';
import type { EEventUI } from './EEventUI';
import { EventDispatcher } from './EventDispatcher';

/** The game's one bus. Screens tell the world what was pressed, the world tells everybody what happened. */
export class MesManager extends EventDispatcher {
  private static made: MesManager | null = null;

  static get instance(): MesManager {
    MesManager.made ??= new MesManager();
    return MesManager.made;
  }

  eventUI(event: EEventUI, data?: unknown): void {
    console.log('UI', event);
    this.event(event, data);
  }

  event3d(event: EEventScene, data?: unknown): void {
    console.log('Scene', event);
    this.event(event, data);
  }

  onUI(type: EEventUI, caller: object, listener: Handler, args?: readonly unknown[]): void {
    this.on(type, caller, listener, args);
  }

  offUI(type: EEventUI, caller: object, listener: Handler): void {
    this.off(type, caller, listener);
  }

  on3d(type: EEventScene, caller: object, listener: Handler, args?: readonly unknown[]): void {
    this.on(type, caller, listener, args);
  }

  off3d(type: EEventScene, caller: object, listener: Handler): void {
    this.off(type, caller, listener);
  }
}
