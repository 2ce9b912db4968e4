import { Vector3 } from '#engine';
import { BiLog } from '../framework/BiLog';
import { UserInfo } from '../framework/records';

const BIG_CITIES = ['北京', '上海', '广州'];

export class QUtil {
  static getMiddlePoint(a: Vector3, b: Vector3): Vector3 {
    return new Vector3().addVectors(a, b).multiplyScalar(0.5);
  }

  /** From min to max, the two ends half as often as what lies between. Colours and voices rely on that. */
  static getRandomInt(min: number, max: number): number {
    return min + Math.round(Math.random() * (max - min));
  }

  /** Reports a click to the maker's statistics. */
  static biReport(id: number): void {
    BiLog.clickStat(id);
  }

  /** The player lives in one of the largest cities. Only a mini-game host knows. */
  static get isBSG(): boolean {
    return BIG_CITIES.includes(UserInfo.userArea);
  }
}
