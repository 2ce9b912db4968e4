/** What the game remembers of its player. Fields that an older record lacks keep these values. */
export class SaveData {
  coinCount = 0;
  choseDeerId = 1;
  /** 0 to 100: how much faster the camera turns with the finger. */
  sensitivity = 0;
  /** View distance: 0, 1 or 2. */
  visualangle = 0;
  /** Highest task reached. */
  taskPro = 1;
  /** Free play is still locked. */
  lockBreak = true;
  /** Unlocked tasks by id. */
  taskDic: Record<string, boolean> = { '1': true };
  /** `EGuideType`. */
  guideId = 3;
  firstShowInfo = 0;
  /** false: free play. */
  isLevelModel = true;
  /** The level with a task that was started last: the level list opens there. */
  lastLevel = 2;
  firstGame = true;
  currentSkinId = 1;
  /** Owned suit parts, by their pictures. */
  getSkinPart: string[] = [];
  isActiveEffect = false;
  skinGetNum = 0;
  /** Percent. */
  skinHPBuff = 0;
  skinSpeedBuff = 0;
  skinWeaponBuff = 0;
  skinNormalAttBuff = 0;
  isHaveMecha = false;
  isAntlerEnable = false;
  iscollarEnable = false;
  isclothesEnable = false;
  islegsEnable = false;
  isfeetEnable = false;
  istailEnable = false;
  /** Ids of the tasks that were won. */
  wonTasks: number[] = [];
}
