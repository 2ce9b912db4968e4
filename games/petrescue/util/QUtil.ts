import { type Node3, Vector3 } from '#engine';
import { BiLog } from '../framework/BiLog';
import { UserInfo } from '../framework/records';
import { gameMark, signedAddress } from '../framework/signature';

const BIG_CITIES = ['北京', '上海', '广州'];

export class QUtil {
  /** Exactly where its parent is. */
  static localNormalize(node: Node3): void {
    node.position.set(0, 0, 0);
    node.euler.set(0, 0, 0);
    node.scale.setScalar(1);
  }

  static vec3ToStr({ x, y, z }: Vector3): string {
    return `[${x},${y},${z}]`;
  }

  static getVector3Zero(): Vector3 {
    return new Vector3(0, 0, 0);
  }

  static getVector3One(): Vector3 {
    return new Vector3(1, 1, 1);
  }

  /** 0, false and an empty list are empty, too. */
  static isNullOrEmpty(value: unknown): boolean {
    return !value || (Array.isArray(value) && value.length === 0);
  }

  /** Three neighbours, the current one in their middle unless it stands at an end. */
  static getListData(count: number, current: number): number[] {
    const first = Math.max(0, Math.min(current - 1, count - 3));
    return [first, first + 1, first + 2];
  }

  /** Where the share service tells the game's share cards. */
  static getShareUrl(): string {
    const time = Math.floor(Date.now() / 1000);
    return signedAddress({ act: 'api.getShareConfig', time, game_mark: gameMark() });
  }

  static getMiddlePoint(a: Vector3, b: Vector3): Vector3 {
    return new Vector3().addVectors(a, b).multiplyScalar(0.5);
  }

  /** From min to max, the two ends half as often as what lies between. Colours and voices rely on that. */
  static getRandomInt(min: number, max: number): number {
    return min + Math.round(Math.random() * (max - min));
  }

  /** Reports a click to the maker's statistics. */
  static biReport(id: number, params?: readonly unknown[]): void {
    BiLog.clickStat(id, params);
  }

  /** The player lives in one of the largest cities. Only a mini-game host knows. */
  static get isBSG(): boolean {
    return BIG_CITIES.includes(UserInfo.userArea);
  }
}
