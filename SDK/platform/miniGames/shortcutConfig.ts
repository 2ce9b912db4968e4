/** How often a player may be asked to keep the game: an icon on the desktop, a place among the favourites. */
export interface ShortcutConfig {
  /** Only the number 1 switches a prompt on. */
  installShortcut?: unknown;
  addCommonUse?: unknown;
  /** How many times in one run. */
  installShortcutNum?: number;
  addCommonUseNum?: number;
  /** Seconds from the start in which nobody is asked. */
  startTime?: number;
  isNew?: number;
}

export const shortcutDefaults: ShortcutConfig = {
  installShortcut: 1,
  addCommonUse: 1,
  installShortcutNum: 2,
  addCommonUseNum: 1,
  startTime: 180,
  isNew: 1,
};
