import { Animator, type Check, type Node3, Particles, storage, Vector3, whole } from '#engine';
import type { LevelData } from './data/LevelData';
import { LocalDataStore } from './data/LocalDataStore';

export const LEVELS = 40;
/** A tool of the shop. */
export const LOCKED = 0;
export const IN_USE = 1;
export const OWNED = 2;

/** By number of a stage or of a shop tab. */
export type Numbers = Record<string, number[]>;

const SHAPES = ['fang', 'yuan', 'jian', 'xieL', 'xieR'] as const;
/** Offers to try a level in one day that name the last levels one after the other. */
const STEADY_OFFERS = 7;

const between = (from: number, to: number) => from + Math.floor(Math.random() * (to - from + 1));

/** Everything that several screens and stages share: how far the player is, what is picked, owned and free. */
export class ManicureSession {
  /** Level in play, 1 to 40. */
  static nCurScene = 1;
  static readonly nTotalScene = LEVELS;
  /** Level number as shown; it counts on after the last level. */
  static nShowScene = 1;
  /** 1 once all levels have been won. */
  static nPassGame = 0;
  /** Level that the offer to try everything names. */
  static nTryuseScene = 1;
  /** Offers of today, and one more. */
  static nTryUseCount = 1;
  static notfirstGameTry = false;
  static _curData: LevelData | null = null;

  /** Place in the level's stages, from 1; how many there are; the present one; the step within it. */
  static nStateSteps = 1;
  static nStateLen = 1;
  static nGameState = 1;
  static nSteps = 1;
  /** How many fingers are decorated, and which of them is in work, from 1. */
  static nDrawLen = 0;
  static nCurFinger = 1;
  /** 0 square, 1 round, 2 pointed, 3 slanted left, 4 slanted right. */
  static sNailShape = 0;

  /** A stage has been loaded: from then on one can play. */
  static bLoadEnd = false;
  static bStart = false;
  /** The work on this finger, or on the whole level, is done. */
  static bGameWin = false;
  /** A finger is down on the game. */
  static bMouseMoving = false;
  static bParticling = false;
  /** The bottle of the stencil is pressed. */
  static bPlayingAni = false;
  /** The hint to swipe has been understood. */
  static bShowSlider = false;
  /** The present painting is complete; further strokes change nothing. */
  static bDrawed = false;
  /** The game can't be given up yet, or any more. */
  static bPlayerMove = true;
  /** All looks are free in this game. */
  static bTryUse = false;
  /** Start as soon as the first stage is there. */
  static bTry = false;
  /** The end screen leads back into the present stage, not on to the next customer. */
  static bAdtoEnd = false;
  /** The player has given up a level. */
  static bClickReset = false;
  /** Shop or sign-in is opening. */
  static bBtnClicked = false;

  /** Look picked in the list, from 0. */
  static nLookSelect = 0;
  /** Base colour picked last, from 0. */
  static nSweared = 0;
  /** Look picked last in a stage of patterns, stencils, ornaments; from 1. */
  static nSelectDraw = 1;
  static nSelectPaper = 1;
  static nSelectBeauty = 1;
  /** 0 to 100 for looks that the customer wanted; paid in coins. */
  static taskScore = 0;

  /** Looks by stage: 1 free, 0 for a video. */
  static tUnlockData: Numbers = {
    2: [1, 1, 1, 1, 1, 1, 1, 0, 0, 0, 0, 0, 0],
    4: Array(11).fill(0),
    5: Array(10).fill(0),
    6: Array(7).fill(0),
  };
  /** Tools by tab of the shop: `LOCKED`, `IN_USE` or `OWNED`. */
  static shopTools: Numbers = {
    1: [1, 0, 0, 0, 0, 0],
    2: [1, 0, 0, 0, 0, 0],
    3: [1, 0, 0, 0, 0, 0],
    4: [1, 0, 0, 0, 0, 0],
  };
  /** Tool in use by tab, from 0. */
  static shopSelect: Record<string, number> = { 1: 0, 2: 0, 3: 0, 4: 0 };
  static nCurUsing = 0;
  static nShopTab = 1;
  /** What follows the finger. */
  static curTool: Node3 | null = null;
  static nTotalCoins = 1000;

  // Of earlier versions; nothing reads them any more.
  static bDeath = false;
  static bTextMove = false;
  static nChangeLen = 0;
  static paySteps: number[] = [];
  static effectNode: Node3 | null = null;
  static smallBubble: Node3 | null = null;
  static handTool: Node3 | null = null;
  static hand2: Node3 | null = null;
  static readonly roleLookAtPoint = new Vector3();
  static readonly upVector3 = new Vector3(0, 1, 0);

  /** Weekday on which the offers were counted last. */
  private static _tempDay = -1;

  /** Takes over what was kept. What was never kept stays as it is. */
  static GetCacheData(): void {
    const S = ManicureSession;
    S.nPassGame = storedNumber('PassGame', 0, 1) ?? S.nPassGame;
    S.nCurUsing = storedNumber('nCurSelect', 0, 5) ?? S.nCurUsing;
    S.rereadOwned();
    if (S.nPassGame === 0) S.nCurScene = storedNumber('CurScene', 1, LEVELS) ?? S.nCurScene;
    S.nShowScene = storedNumber('ShowScene', 1) ?? S.nCurScene;
    S.countOffersOfToday();
    if (storage.get('sevro-notfirstGameTry')) S.notfirstGameTry = true;
  }

  /**
   * Tools and looks as the phone remembers them: to be called before one is added, because another page of the game may
   * have won some meanwhile. What this page wins is kept at once, so nothing of it is lost.
   */
  static rereadOwned(): void {
    const S = ManicureSession;
    S.shopTools = storedLists('ShopTools', S.shopTools, OWNED);
    S.shopSelect = storedRecord('ShopSelect', S.shopSelect, () => whole(0, 5));
    S.tUnlockData = storedLists('UnlockData', S.tUnlockData, 1);
  }

  private static countOffersOfToday(): void {
    const S = ManicureSession;
    const today = new Date().getDay();
    S._tempDay = storedNumber('TempDay', 0, 6) ?? S._tempDay;
    if (S._tempDay === today) {
      S.nTryUseCount = storedNumber('TryCount', 1) ?? S.nTryUseCount;
      return;
    }
    S._tempDay = today;
    S.nTryUseCount = 1;
    storage.remove('TryCount');
    storage.set('TempDay', String(today));
  }

  static getJson(key: string): Record<string, unknown> {
    return LocalDataStore.getJson(key);
  }

  static setJson(key: string, value: unknown): boolean {
    return LocalDataStore.setJson(key, value);
  }

  /**
   * Stores the level that follows a win, and returns it: the levels in their order, then by chance for ever. The number
   * shown counts on. A page of the game that got further meanwhile keeps its lead, so a second call moves nothing on.
   */
  static storeNextLevel(): { nCurScene: number; nShowScene: number; nPassGame: number } {
    const S = ManicureSession;
    let nPassGame = storedNumber('PassGame', 0, 1) ?? S.nPassGame;
    let nCurScene = between(1, LEVELS);
    let nShowScene = Math.max(S.nShowScene + 1, storedNumber('ShowScene', 1) ?? 1);
    if (nPassGame === 0) {
      nShowScene = Math.max(S.nCurScene + 1, storedNumber('CurScene', 1, LEVELS) ?? 1);
      if (nShowScene > LEVELS) {
        nPassGame = 1;
        storage.set('PassGame', '1');
      } else nCurScene = nShowScene;
      storage.set('CurScene', String(nCurScene));
    }
    storage.set('ShowScene', String(nShowScene));
    return { nCurScene, nShowScene, nPassGame };
  }

  /** Goes on to the level that follows a win. */
  static advance(): void {
    Object.assign(ManicureSession, ManicureSession.storeNextLevel());
  }

  /** As it is before a game. */
  static resetGame(): void {
    const S = ManicureSession;
    S.bStart = S.bGameWin = S.bDrawed = false;
    S.bMouseMoving = S.bParticling = S.bPlayingAni = S.bShowSlider = false;
    S.bTry = S.bTryUse = false;
    S.bPlayerMove = true;
    S.nSteps = S.nStateSteps = S.nStateLen = 1;
    S.nCurFinger = S.nShopTab = 1;
    S.nSelectDraw = S.nSelectPaper = S.nSelectBeauty = 1;
    S.nLookSelect = S.taskScore = 0;
    S.curTool = null;
  }

  /** The level that the next offer names: the precious ones first. */
  static getUseLevel(): number {
    const count = ManicureSession.nTryUseCount;
    return count <= STEADY_OFFERS ? LEVELS + 1 - count : between(25, 39);
  }

  /** Is this nail one that the level decorates by hand? */
  static findFinger(child: number): boolean {
    const { _curData, nDrawLen } = ManicureSession;
    return _curData?.DrawAt?.slice(0, nDrawLen).includes(child) ?? false;
  }

  static getNailNodeName(prefix: string): string {
    return prefix + (SHAPES[ManicureSession.sNailShape] ?? SHAPES[0]);
  }

  static playAnimations(node: Node3 | null | undefined, name: string): void {
    const animator = node?.get(Animator);
    if (!animator) return;
    animator.speed = 1;
    animator.play(name);
  }

  static playCrossFadeAni(node: Node3 | null | undefined, name: string, fade = 1): void {
    node?.get(Animator)?.play(name, { fade });
  }

  /** Starts or stops a puff that hangs on a tool, and brings it to a place of the world. */
  static playParticle(
    node: Node3 | null | undefined,
    play: boolean,
    child: number,
    position?: Vector3,
  ): void {
    const puff = node?.child(child);
    const particles = puff?.get(Particles);
    if (!puff || !particles) return;
    ManicureSession.bParticling = play;
    if (position) puff.worldPosition = position;
    if (play) particles.play();
    else particles.stop();
  }
}

/** A kept record, field by field: what can't be meant stays as it was. */
function storedRecord<T>(
  key: string,
  before: Record<string, T>,
  check: (before: T) => Check<T>,
): Record<string, T> {
  const stored = LocalDataStore.getJson(key);
  return Object.fromEntries(
    Object.entries(before).map(([field, value]) => [field, check(value)(stored[field]) ?? value]),
  );
}

/** Lists of states from 0 to `most`. Those kept by earlier versions may be shorter: the rest stays as it was. */
const storedLists = (key: string, before: Numbers, most: number): Numbers =>
  storedRecord(
    key,
    before,
    (states) => (value) =>
      Array.isArray(value) ? states.map((state, i) => whole(0, most)(value[i]) ?? state) : undefined,
  );

/** A whole number that was kept as text, in quotes or without; null when there is none or it can't be meant. */
function storedNumber(key: string, from: number, to = Number.MAX_SAFE_INTEGER): number | null {
  const text = storage.get(key)?.replace(/^"|"$/g, '');
  const value = text ? Number(text) : Number.NaN;
  return Number.isInteger(value) && value >= from && value <= to ? value : null;
}
