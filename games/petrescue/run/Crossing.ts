import type { Vector3 } from '#engine';
import { HAMMER, QGameData, SAW } from '../core/QGameData';
import { judgeLanding, walkSeconds } from '../logic/landing';
import type { PlankWorld } from '../scenery/PlankWorld';

/** Metres by the metre that a plank hangs down which reached nothing: everybody sees its end below the edge that it missed. */
const SLOPE = 0.09;

/** The plank that has been laid down last: did it reach the next platform, and how far does the player get on it? */
export class Crossing {
  /** 0 landed, -1 too short, 1 too long. */
  readonly moveResult: -1 | 0 | 1;
  readonly multiplier: number;
  /** How far the plank goes down by the metre. */
  readonly slope: number;
  /** From its foot to the middle of the next platform. */
  readonly goodPlankLength: number;
  /** Where the player is safe, and where the plank really ends. */
  readonly moveEndPos: Vector3;
  readonly realPos: Vector3;
  /** The plank missed, but a revive may mend it. */
  readonly canRevive: boolean;
  readonly seconds: number;

  constructor({ current, next }: PlankWorld, length: number) {
    const { foot } = current;
    const { place, halfSize } = next!;
    this.goodPlankLength = foot.distanceTo(place);
    const landing = judgeLanding(length, this.goodPlankLength, halfSize);
    this.moveResult = landing.result;
    this.multiplier = landing.multiplier;
    this.slope = this.moveResult < 0 ? SLOPE : 0;
    const onPlank = (way: number) => current.onward(foot, way).setY(foot.y - way * this.slope);
    this.moveEndPos = this.landed ? place : onPlank(landing.safeLength);
    this.realPos = this.landed ? place : onPlank(length);
    this.canRevive = !this.landed && mayRevive(this.missingProp);
    this.seconds = walkSeconds(this.canRevive ? landing.safeLength : length);
  }

  get landed(): boolean {
    return this.moveResult === 0;
  }

  get missingProp(): number {
    return this.moveResult < 0 ? HAMMER : SAW;
  }

  /** Whoever may still be saved waits before it gets dangerous. */
  get stop(): Vector3 {
    return this.canRevive ? this.moveEndPos : this.realPos;
  }
}

function mayRevive(prop: number): boolean {
  const data = QGameData.instance;
  return data.canUseShareRevive(prop) || data.canUsePropRevive(prop);
}
