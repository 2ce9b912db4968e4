import { Emitter } from '#engine';

/** News between the screens of a host's own advertisements. */
export const EventName = {
  EVENT_SHOW_EXPORTGAME: 'EVENT_SHOW_EXPORTGAME',
  EVENT_HIDE_EXPORTGAME: 'EVENT_HIDE_EXPORTGAME',
  EVENT_SHOW_NATIVE: 'EVENT_SHOW_NATIVE',
  EVENT_HIDE_NATIVE: 'EVENT_HIDE_NATIVE',
  EVENT_REFRESH_NATIVE: 'EVENT_REFRESH_NATIVE',
  EVENT_SHOW_BANNER: 'EVENT_SHOW_BANNER',
  EVENT_HIDE_BANNER: 'EVENT_HIDE_BANNER',
  EVENT_SHOW_FLOATAD: 'EVENT_SHOW_FLOATAD',
  EVENT_HIDE_FLOATAD: 'EVENT_HIDE_FLOATAD',
  EVENT_SHOW_FULLSCREENAD: 'EVENT_SHOW_FULLSCREENAD',
  EVENT_HIDE_FULLSCREENAD: 'EVENT_HIDE_FULLSCREENAD',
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
