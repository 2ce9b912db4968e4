const nothing = (): void => {};
const later = async (): Promise<void> => {};
const place = (): Record<string, never> => ({});

/** Members that have lost their work. Games may still call them. */
export const retiredMembers = {
  addTestMenu: nothing as (menu?: unknown) => void,
  saveImageToPhotosAlbum: nothing as (options?: unknown) => void,
  setBtnDelay: nothing as (node?: unknown) => void,
  showLaunchReward: nothing as (config?: unknown, type?: unknown) => void,
  showShortcutLaunchReward: later as (config?: unknown) => Promise<void>,
  showGameCenterLaunchReward: later as (config?: unknown) => Promise<void>,
  getScreenPos: place as (node?: unknown, point?: unknown) => Record<string, never>,
  getLocalPos: place as (node?: unknown, point?: unknown) => Record<string, never>,
  isInScene: (_node?: unknown): boolean => true,
  getScreenshot: (): null => null,
};
