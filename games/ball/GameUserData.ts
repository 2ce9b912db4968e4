import { type Check, type Checks, flag, StoredRecord, whole } from '#engine';

/** What the player keeps. A field that was never set reads as its default and is not written. */
export interface UserRecord {
  /** Coins. */
  Gold: number;
  /** Current level, counted from 1. */
  GuanQia: number;
  /** Balls left, the one in play included. */
  Blood: number;
  /** Balls after the last change; kept for the record only. */
  Blood1: number;
  /** Owned skins: skin id 1 to 6 → 1. */
  UnlockHat: Record<number, number>;
  /** Equipped skin, 1 to 6. */
  EquipHat: number;
  music: boolean;
  sound: boolean;
  shake: boolean;
  /** Today's sign-in has been claimed. */
  isSign: boolean | 0;
  /** Index of the next sign-in day, 0 to 6. */
  signNum: number;
  /** Completed rounds of seven days. */
  signTurn: number;
  /** Day of the month of the last daily reset or claim. */
  curDay: number;
  /** Scene and course played last; kept for the record only. */
  levelSceneId: number;
  levelLevelId: number;
  /** Keys; nothing grants them yet. */
  YaoShi: number;

  // Of earlier versions; nothing reads or writes them any more.
  attLevel: Record<number, number>;
  unlockJueSe: Record<number, number>;
  unlockJueSeAd: Record<number, number>;
  equitJueSe: number;
  EquipHatPush: number;
  LL: number;
  FY: number;
  LLDJ: number;
  FYDJ: number;
  Time: number;
  ZhangJie: number;
  qiandaochufa: boolean;
  qiandao: number;
  keyiqiandao: number;
  signCount: number;
  canSignNum: number;
  donghua: number;
  chuShiJianDJ: number;
  huoJinBiDJ: number;
}

export const FULL_BLOOD = 4;
export const SKINS = [1, 2, 3, 4, 5, 6] as const;

const userDV: Readonly<UserRecord> = {
  Gold: 0,
  GuanQia: 1,
  Blood: FULL_BLOOD,
  Blood1: FULL_BLOOD,
  UnlockHat: { 1: 1 },
  EquipHat: 1,
  music: true,
  sound: true,
  shake: true,
  isSign: 0,
  signNum: 0,
  signTurn: 0,
  curDay: 0,
  levelSceneId: 0,
  levelLevelId: 0,
  YaoShi: 0,

  attLevel: { 1: 1, 2: 1, 3: 1 },
  unlockJueSe: {},
  unlockJueSeAd: {},
  equitJueSe: 1,
  EquipHatPush: 1,
  LL: 0,
  FY: 0,
  LLDJ: 1,
  FYDJ: 1,
  Time: 0,
  ZhangJie: 1,
  qiandaochufa: false,
  qiandao: 0,
  keyiqiandao: 1,
  signCount: 0,
  canSignNum: 0,
  donghua: 0,
  chuShiJianDJ: 1,
  huoJinBiDJ: 1,
};

const ownedSkins: Check<Record<number, number>> = (value) => {
  if (typeof value !== 'object' || !value) return undefined;
  return Object.fromEntries(SKINS.flatMap((skin) => (Object(value)[skin] ? [[skin, 1]] : [])));
};

/** What the stored fields may be; a field that isn't reads as its default. */
const CHECKS: Checks<UserRecord> = {
  Gold: whole(),
  GuanQia: whole(1),
  Blood: whole(0, FULL_BLOOD),
  Blood1: whole(),
  UnlockHat: ownedSkins,
  EquipHat: whole(1, SKINS.length),
  music: flag,
  sound: flag,
  shake: flag,
  isSign: flag,
  signNum: whole(0, 6),
  signTurn: whole(),
  curDay: whole(0, 31),
  levelSceneId: whole(),
  levelLevelId: whole(),
  YaoShi: whole(),
};

/** Props by type number, as rewards and prices name them. */
const PROPS: Record<number, 'Gold' | 'YaoShi' | undefined> = { 1: 'Gold', 2: 'YaoShi' };
export const COINS = 1;

const today = () => new Date().getDate();

/** The one save store, and the table that says which course a level plays. */
export class GameUserData {
  private static readonly record = new StoredRecord<Partial<UserRecord>>(
    'userData',
    { curDay: 0 },
    { checks: CHECKS },
  );
  private static readonly user = GameUserData.record.data;

  /** Skin on the ball in this run: the equipped one, or one on trial. */
  static levelShowSkinId = 1;
  /** The ball touched ground within the last ten frames. */
  static isOnGround = true;

  /** One row per scene file: the table entries that its courses play. */
  static readonly levelSceneDatas = [
    [0, 1, 2],
    [3, 4],
    [5, 6, 7],
    [8, 9],
  ];
  static readonly levelMax = GameUserData.levelSceneDatas.flat().length;
  /** Current scene file, from 0. */
  static levelSceneId = 0;
  /** Current course within the scene, from 0. */
  static levelSubLevelId = 0;

  /** Reads the stored record; on another day of the month than last time, the sign-in opens again. */
  static GetData(): void {
    if (!GameUserData.record.load()) return;
    if (GameUserData.user.curDay === today()) return;
    GameUserData.user.curDay = today();
    GameUserData.user.isSign = 0;
    GameUserData.SaveData();
  }

  static SaveData(): void {
    GameUserData.record.save();
  }

  static GetUserData<K extends keyof UserRecord>(key: K): UserRecord[K] {
    return (GameUserData.user[key] as UserRecord[K] | undefined) ?? structuredClone(userDV[key]);
  }

  /** In memory only: whoever wants it kept calls `SaveData`. */
  static SetUserData<K extends keyof UserRecord>(key: K, value: UserRecord[K]): void {
    GameUserData.user[key] = value;
  }

  static AddProp(type: number, amount: number): void {
    const field = PROPS[type];
    if (field) GameUserData.SetUserData(field, GameUserData.GetUserData(field) + amount);
  }

  static IsCanLessProp(type: number, amount: number): boolean {
    const field = PROPS[type];
    return field !== undefined && GameUserData.GetUserData(field) >= amount;
  }

  static LessProp(type: number, amount: number): void {
    if (GameUserData.IsCanLessProp(type, amount)) GameUserData.AddProp(type, -amount);
  }

  static ownsSkin(skin: number): boolean {
    return GameUserData.GetUserData('UnlockHat')[skin] === 1;
  }

  static lockedSkins(): number[] {
    return SKINS.filter((skin) => !GameUserData.ownsSkin(skin));
  }

  /** Index of the scene file that plays a level. */
  static sceneOf(level: number): number {
    const entry = (level - 1) % GameUserData.levelMax;
    return GameUserData.levelSceneDatas.findIndex((entries) => entries.includes(entry));
  }

  /** Picks scene and course for a table entry: the level number less 1. */
  static refreshSceneIdByLevel(index: number): void {
    const entry = index % GameUserData.levelMax;
    const group = GameUserData.sceneOf(index + 1);
    GameUserData.levelSceneId = Math.max(group, 0);
    GameUserData.levelSubLevelId = group < 0 ? 0 : GameUserData.levelSceneDatas[group].indexOf(entry);
    GameUserData.SetUserData('levelSceneId', GameUserData.levelSceneId);
    GameUserData.SetUserData('levelLevelId', GameUserData.levelSubLevelId);
  }

  /** Is this course the last one of the current scene? */
  static isSceneFinish(course: number): boolean {
    return course === GameUserData.levelSceneDatas[GameUserData.levelSceneId].length - 1;
  }
}
