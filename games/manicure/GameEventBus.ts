import { Emitter } from '#engine';

/** News between the screens of a host's own advertisements. */
export const EventName = {
  EVENT_SHOW_EXPORTGAME: 'EVENT_SHOW_EXPORTGAME',
  EVENT_SHOW_NATIVE: 'EVENT_SHOW_NATIVE',
} as const;

/**
 * The salon's news: "changeGold" for everybody who shows the player's gold, and "cut" with the number of a level or look that a
 * video has just freed.
 */
export class GameEventBus {
  static readonly EVENT_TEMP_JIESUAN = 'EVENT_TEMP_JIESUAN';

  private static own: Emitter | null = null;
  static get Ins(): Emitter {
    GameEventBus.own ??= new Emitter();
    return GameEventBus.own;
  }
}
