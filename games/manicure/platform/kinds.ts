/** The mini-game hosts that the salon's platform layer could stand before. */
export enum PlatformKind {
  None,
  TT,
  WX,
  QQ,
  VV,
  OP,
  BD,
  KS,
  HW,
}

/** The screen that an advertisement belongs to. */
export enum AdScreen {
  SCREEN_START,
  SCREEN_RESULT,
  SCREEN_FULL1,
  SCREEN_FULL2,
  SCREEN_TAP,
  SCREEN_NONE,
}

export enum AdSceneKind {
  SCENE_START,
  SCENE_GAME,
  SCENE_RESULT,
  SCENE_CRAZYTAP,
  SCENE_FULLSCREEN,
}
