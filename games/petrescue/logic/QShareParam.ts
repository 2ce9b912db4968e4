/** What a rewarded request is for. */
export enum ShareType {
  none = -1,
  unlockProp = 1,
  dial = 2,
  pet = 3,
  groupRank = 4,
  result = 5,
  home = 6,
  revive = 7,
}

/** A prize wheel, from its opening to its closing. */
export interface Wheel {
  /** Its table of prizes, and the row that it will stop at. */
  key: number;
  row: number;
  /** One of the day's spins; else a chest was found. */
  isMainView: boolean;
  /** It only shows a spin whose video ended after the wheel that offered it was closed. */
  isOwed: boolean;
  open: boolean;
}

/** One request for a reward. It comes back unchanged when the ad has been watched. */
export class QShareParam {
  shareType = ShareType.none;
  /** In rescue order. */
  petIndex?: number;
  propType?: number;
  /** The one that the spin belongs to. */
  wheel?: Wheel;
  /** Kind of the congratulation that follows. */
  gongxiType?: number;
  /** Given by a mini-game host when the player shared with a group. */
  openGroudId: string | null = null;
  shareTicket: string | null = null;

  static create(shareType: ShareType, what: Partial<QShareParam> = {}): QShareParam {
    return Object.assign(new QShareParam(), what, { shareType });
  }

  /** For nothing and nobody any more. */
  clear(): this {
    this.shareType = this.petIndex = this.propType = this.gongxiType = ShareType.none;
    this.shareTicket = this.openGroudId = null;
    return this;
  }

  toString(): string {
    return `[shareType: ${this.shareType}, propType: ${this.propType}]`;
  }
}
