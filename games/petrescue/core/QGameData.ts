import {
  MaxMainLotteryCount,
  MaxPetCount,
  MaxPlayerCount,
  MaxUsePropTime,
  RecoveryStepCount,
} from '../data/limits';
import { QBIEvent } from '../data/QBIEvent';
import { ENDED_RUN_RANGES, RUN_RANGES } from '../data/ranges';
import { QDebug } from '../util/QDebug';
import { QUtil } from '../util/QUtil';
import { getItem, getListItem, getParts, getWhole, setItem } from './memory';
import { QEventMgr } from './QEventMgr';
import { QEventType } from './QEventType';

const zeros = (count: number): number[] => new Array<number>(count).fill(0);

/** Props: 0 ruler, 1 saw, 2 hammer. */
const RULER = 0;
const SAW = 1;
const HAMMER = 2;
const CLICK_OF_PROP = [QBIEvent.clickUsePropRuler, QBIEvent.clickUsePropShort, QBIEvent.clickUsePropLong];

/**
 * What the phone remembers of the player, and the state of the run. Every stored value has a key of its own and is
 * written at once when it changes.
 */
export class QGameData {
  private static own: QGameData | null = null;
  static get instance(): QGameData {
    QGameData.own ??= new QGameData();
    return QGameData.own;
  }

  // Switches and limits, set at start-up

  /** Offers may be paid for by sharing, too. Inside the phone's app that is a video as well. */
  openShare = false;
  closeAllShare = false;
  firstUseShareRevive = false;
  minVideoReviveCount = 1;
  sharePersonCountBSG = 3;
  sharePersonCountOther = 3;
  shareGroupCountBSG = 3;
  shareGroupCountOther = 2;
  shareSuccessTest = false;
  jcdlAdConfig: object | null = null;
  /** From a mini-game host's services. */
  shareConfig: { retmsg?: unknown } = { retmsg: '' };
  userSessionKey = '';
  userOpenId = '';

  // The run

  totalScore = 0;
  /** A ruler lies beside the plank. */
  usePropRuler = false;
  lastBoxStep = 0;
  /** Revives paid for by ads. */
  shareReviveFlag = 0;
  maxUsePropTime = [MaxUsePropTime, MaxUsePropTime, MaxUsePropTime];

  // Stored

  /** By pet in rescue order: 0 caged, 2 rescued. */
  readonly listPetState = zeros(MaxPetCount);
  readonly listPlayerState = [1, ...zeros(MaxPlayerCount - 1)];
  readonly propCount = zeros(3);
  readonly propUnlockState = [1, 0, 0];
  readonly propUnlockProgress = [2, 0, 0];
  listSharedGroupId: string[] = [];
  listSharedGroupCount: number[] = [];
  /**
   * From which an interrupted run goes on: step (0 = none), this platform's size, gap, next platform's size, its caged
   * pet or -1, its chest, score, revives by ads, uses left of each prop; 1 at the end: the plank has been mended.
   */
  readonly sceneRecoveryData = zeros(7);
  savedDay = -1;
  private storedHighScore = 0;
  private storedPlayerIndex = 0;
  private storedSharePersonCount = 0;
  private storedLotteryCount = MaxMainLotteryCount;
  private storedOwedVideos = 0;

  get highScore(): number {
    return this.storedHighScore;
  }
  set highScore(score: number) {
    this.storedHighScore = score;
    setItem('highScore', score);
  }

  get curUsePlayerIndex(): number {
    return this.storedPlayerIndex;
  }
  set curUsePlayerIndex(index: number) {
    this.storedPlayerIndex = index;
    setItem('curUsePlayerIndex', index);
  }

  get curSharePersonCount(): number {
    return this.storedSharePersonCount;
  }
  set curSharePersonCount(count: number) {
    this.storedSharePersonCount = count;
    setItem('curSharePersonCount', count);
  }

  get leftMainLotteryCount(): number {
    return this.storedLotteryCount;
  }
  set leftMainLotteryCount(count: number) {
    this.storedLotteryCount = count;
    setItem('leftMainLotteryCount', count);
  }

  /** Watched when what they were for had gone: each grants a later request. */
  get owedVideos(): number {
    return this.storedOwedVideos;
  }
  set owedVideos(count: number) {
    this.storedOwedVideos = count;
    setItem('owedVideos', count);
  }

  initData(): void {
    this.read();
    // All of it or nothing: half a run leads nowhere.
    const run = getWhole('sceneRecoveryData', RUN_RANGES);
    if (run) this.sceneRecoveryData.splice(0, Number.POSITIVE_INFINITY, ...run);
    QDebug.log(`====sceneRecoveryData: ${this.sceneRecoveryData}`);
    this.keepScoreOfEndedRun();
    this.resetMaxUsePropTime();
    this.startDay();
    window.addEventListener('storage', () => this.readAgain());
  }

  /** A player who left between a miss and the result screen has not had the score stored as the best one yet. */
  private keepScoreOfEndedRun(): void {
    const score = getWhole('sceneRecoveryData', ENDED_RUN_RANGES)?.[6] ?? 0;
    if (score > this.highScore) this.highScore = score;
  }

  /** Another page of the game has saved something: what this one writes next must not take it back. */
  private readAgain(): void {
    this.read();
    QEventMgr.instance.sendEvent(QEventType.UPDATE_PROP);
    QEventMgr.instance.sendEvent(QEventType.UPDATE_PET_COUNT);
  }

  private read(): void {
    this.storedHighScore = getItem('highScore');
    this.storedSharePersonCount = getItem('curSharePersonCount');
    this.storedLotteryCount = getItem('leftMainLotteryCount', MaxMainLotteryCount);
    this.storedOwedVideos = getItem('owedVideos');
    getListItem('listPetState', this.listPetState);
    getListItem('listPlayerState', this.listPlayerState);
    this.listPlayerState[0] = 1;
    const player = getItem('curUsePlayerIndex');
    this.storedPlayerIndex = this.listPlayerState[player] === 1 ? player : 0;
    getListItem('propCount', this.propCount);
    getListItem('propUnlockState', this.propUnlockState);
    getListItem('propUnlockProgress', this.propUnlockProgress);
    this.listSharedGroupId = getParts('listSharedGroupId');
    this.listSharedGroupCount = this.listSharedGroupId.map(() => 1);
    getListItem('listSharedGroupCount', this.listSharedGroupCount);
  }

  /** The day's counters begin anew on another weekday than last time. */
  private startDay(): void {
    this.savedDay = getItem('savedDay', -1);
    const today = new Date().getDay();
    if (this.savedDay === today) return;
    this.savedDay = today;
    setItem('savedDay', today);
    this.listSharedGroupId = [];
    this.listSharedGroupCount = [];
    setItem('listSharedGroupId', []);
    setItem('listSharedGroupCount', []);
    this.curSharePersonCount = 0;
    this.leftMainLotteryCount = MaxMainLotteryCount;
  }

  resetTempData(): void {
    this.usePropRuler = false;
    this.totalScore = 0;
    this.lastBoxStep = 0;
  }

  // Shares of the day

  containsShareGroupId(id: string): boolean {
    const at = this.listSharedGroupId.indexOf(id);
    const limit = QUtil.isBSG ? this.shareGroupCountBSG : this.shareGroupCountOther;
    return at >= 0 && this.listSharedGroupCount[at] >= limit;
  }

  addShareGroupId(id: string | null): void {
    if (!id) {
      this.curSharePersonCount++;
      return;
    }
    const at = this.listSharedGroupId.indexOf(id);
    if (at >= 0) this.listSharedGroupCount[at]++;
    else {
      this.listSharedGroupId.push(id);
      this.listSharedGroupCount.push(1);
      setItem('listSharedGroupId', this.listSharedGroupId);
    }
    setItem('listSharedGroupCount', this.listSharedGroupCount);
  }

  isOverMaxPerson(): boolean {
    const limit = QUtil.isBSG ? this.sharePersonCountBSG : this.sharePersonCountOther;
    return this.curSharePersonCount >= limit;
  }

  // Pets, characters, props

  setPetState(index: number, state: number): void {
    if (index < MaxPetCount) {
      this.listPetState[index] = state;
      if (this.openShare) setItem('listPetState', this.listPetState);
    }
    QEventMgr.instance.sendEvent(QEventType.UPDATE_PET_COUNT);
    if (state !== 2) return;
    if (index === 0) QUtil.biReport(QBIEvent.clickGetPet1);
    if (index === MaxPetCount - 1) QUtil.biReport(QBIEvent.clickGetPet12);
  }

  setPlayerState(index: number, state: number): void {
    if (index >= MaxPlayerCount) return;
    this.listPlayerState[index] = state;
    setItem('listPlayerState', this.listPlayerState);
  }

  /** Adds to the stock. Taking one also uses up one of the run's uses, and is stored with the run. */
  setPropCount(prop: number, delta: number): void {
    this.propCount[prop] += delta;
    if (delta >= 0) setItem('propCount', this.propCount);
    QEventMgr.instance.sendEvent(QEventType.UPDATE_PROP);
    if (delta >= 0) return;
    this.setUserPropTime(prop, delta);
    QUtil.biReport(CLICK_OF_PROP[prop]);
  }

  /** Adds to the stock without an event, so that screens go on showing the old count. */
  storePropCount(prop: number, delta: number): void {
    this.propCount[prop] += delta;
    setItem('propCount', this.propCount);
  }

  /** What the player can still take. A ruler beside the plank is in stock until its step is over. */
  getPropLeft(prop: number): number {
    return this.propCount[prop] - (prop === RULER && this.usePropRuler ? 1 : 0);
  }

  /** Its step is over: whoever leaves the game before that has it back. */
  useUpRuler(): void {
    if (!this.usePropRuler) return;
    this.usePropRuler = false;
    this.setPropCount(RULER, -1);
  }

  setPropUnlockState(prop: number, state: number): void {
    this.propUnlockState[prop] = state;
    setItem('propUnlockState', this.propUnlockState);
    QEventMgr.instance.sendEvent(QEventType.UPDATE_PROP);
  }

  setPropUnlockProgress(prop: number, delta: number): void {
    this.propUnlockProgress[prop] += delta;
    setItem('propUnlockProgress', this.propUnlockProgress);
    QEventMgr.instance.sendEvent(QEventType.UPDATE_PROP);
  }

  setUserPropTime(prop: number, delta: number): void {
    this.maxUsePropTime[prop] += delta;
  }

  resetMaxUsePropTime(): void {
    this.maxUsePropTime.fill(MaxUsePropTime);
  }

  getUnlockedPetCount(): number {
    return this.listPetState.filter((state) => state === 2).length;
  }

  getUnlockedPlayerCount(): number {
    return this.listPlayerState.filter((state) => state === 1).length;
  }

  getCanUnlockedPlayerIndex(): number {
    return this.listPlayerState.indexOf(0);
  }

  // Revives

  /** The more props are still locked, the more often a video may help. */
  getMaxReviveCount(): number {
    const locked = [SAW, HAMMER].filter((prop) => this.propUnlockState[prop] === 0).length;
    return Math.max(this.minVideoReviveCount, locked === 0 ? 0 : locked + 1);
  }

  canUseShareRevive(prop: number): boolean {
    const usable = this.propUnlockState[prop] === 1 && this.propCount[prop] > 0;
    return !usable && this.shareReviveFlag < this.getMaxReviveCount();
  }

  canUsePropRevive(prop: number): boolean {
    return this.propUnlockState[prop] === 1 && this.propCount[prop] > 0 && this.maxUsePropTime[prop] > 0;
  }

  // The interrupted run

  /**
   * Stores the run, and then what it has taken from the stock. A restart gives that back where the run can't go on: at its
   * first step, or when the memory was full.
   */
  setSceneRecoverData(step = 0, size = 0, gap = 0, nextSize = 0, pet = 0, chest = 0, mended = false): void {
    const run = [this.totalScore, this.shareReviveFlag, ...this.maxUsePropTime, ...(mended ? [1] : [])];
    this.sceneRecoveryData.splice(0, Number.POSITIVE_INFINITY, step, size, gap, nextSize, pet, chest, ...run);
    const isKept = setItem('sceneRecoveryData', this.sceneRecoveryData);
    if (isKept && step !== RecoveryStepCount) setItem('propCount', this.propCount);
  }

  needRecoveryScene(): boolean {
    return this.sceneRecoveryData[0] > RecoveryStepCount;
  }
}

export { HAMMER, RULER, SAW };
