/** What every game of this framework remembers. */
export class CommonSaveRecord {
  /** ms since 1970: when the game was last opened. */
  lastOpenTick = 0;
  isNewDay = true;
  isSigned = false;
  signDayCount = 0;
  isMusicOn = true;
  isSoundOn = true;
  isShakeOn = true;
  interstitialCount = 0;
  trySignMissMode = 0;
  checkFlag = true;
  endRewardMissMode = 0;
  freeRollCount = 1;
  EggPassIds: unknown[] = [];
  EggSecretIds: unknown[] = [];
  EggPasswordIds: unknown[] = [];
  /** The level being played. */
  levelId = 1;
  ExSkinAdCount = 0;
}
