/** The phases of the game. */
export enum ESceneType {
  None,
  Splash,
  Main,
}
