import { Emitter } from '#engine';

/** Tells everybody who shows the player's gold that it has changed ("changeGold"). */
export class GameEventBus {
  private static own: Emitter | null = null;
  static get Ins(): Emitter {
    GameEventBus.own ??= new Emitter();
    return GameEventBus.own;
  }
}
