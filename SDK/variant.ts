/** The games' builds of the SDK differ in these few points. */
interface Variant {
  /** Reports carry it where the host has no id for the game, as in the app. */
  game: SdkGame;
  /** Leaves the page functions `vibrate` and `h5back` as the bridge script made them. */
  keepsBridge: boolean;
  /** Vibrates through the web view where the phone refuses, and on plain pages. */
  vibratesItself: boolean;
  /** The back-to-hall button looks for its host at every showing, not only at the first. */
  rechecksReturnButton: boolean;
}
export type SdkGame = 'ball' | 'manicure' | 'action';

export const variant: Variant = {
  game: 'ball',
  keepsBridge: false,
  vibratesItself: false,
  rechecksReturnButton: false,
};

/** `registerSdk` calls it, so a game says once which game it is. */
export function chooseVariant(game: SdkGame): void {
  variant.game = game;
  variant.keepsBridge = game === 'action';
  variant.vibratesItself = game === 'manicure';
  variant.rechecksReturnButton = game === 'manicure';
}
