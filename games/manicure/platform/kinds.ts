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

export enum SceneKind {
  SCENE_START,
  SCENE_GAME,
  SCENE_GAMEING,
  SCENE_RESULT,
}

/** Where on a screen an advertisement lies. */
export enum AdPlace {
  default = 1,
  endPage,
  float,
  full1Page,
  full2Page,
  scroll,
  more,
  sidebar,
  fakeMsg,
  startfull,
}

export enum TapKind {
  TAP_ENERGY,
  TAP_CHEST,
  TAP_BOSS,
}

export enum NativeKind {
  NATIVE_DEFAULT,
  NATIVE_RESULT,
}

/** Partners who bring the game to a host … */
export enum CpKind {
  None,
  QT,
  GW,
  NX,
}

/** … and who does it where. */
export const PlatformCp: Readonly<Record<PlatformKind, CpKind>> = {
  [PlatformKind.None]: CpKind.QT,
  [PlatformKind.TT]: CpKind.QT,
  [PlatformKind.WX]: CpKind.QT,
  [PlatformKind.QQ]: CpKind.QT,
  [PlatformKind.VV]: CpKind.QT,
  [PlatformKind.OP]: CpKind.QT,
  [PlatformKind.BD]: CpKind.QT,
  [PlatformKind.KS]: CpKind.QT,
  [PlatformKind.HW]: CpKind.QT,
};
