import { isPromoteType, isRemainType, oneDayMs, SdkUserType } from '../constants';
import { SdkCache } from '../core/SdkCache';
import { SdkConfig } from './SdkConfig';

interface SdkUserData {
  type: SdkUserType;
  /** First start on this device, or the last reset; ms since the epoch. */
  time: number;
}

/** The player's class on this device: it chooses the ad schedule. */
export class SdkUser {
  static readonly UserDataKay = 'SdkUser_UserData';
  static readonly VideoCountKey = 'SdkUser_VideoCount';
  static readonly oneDayMs = oneDayMs;
  static userData: SdkUserData;

  static init(): void {
    SdkUser.getSaveData();
    if (!SdkUser.userData.time) {
      SdkUser.userData.time = Date.now();
      SdkUser.setSaveData();
    }
  }

  /** Ends the first stage when its time has come; true when the class changed. */
  static checkUserType(): boolean {
    if (SdkConfig.getLocalQueryData().local || SdkUser.isRemainUser()) return false;
    const needed = Number(SdkConfig.remainCheckParam?.video) || Number.POSITIVE_INFINITY;
    const hasStayed = Date.now() - SdkUser.userData.time > SdkUser.oneDayMs / 2;
    if (!hasStayed && SdkUser.getVideoCount() < needed) return false;
    SdkUser.userData.type = SdkUser.isPromoteUser() ? SdkUserType.promoteRemain : SdkUserType.remain;
    SdkUser.setSaveData();
    return true;
  }

  static isRemainUser(): boolean {
    return isRemainType(SdkUser.getUserType());
  }

  static isNormalUser(): boolean {
    return SdkUser.getUserType() === SdkUserType.normal;
  }

  static isPromoteUser(): boolean {
    return isPromoteType(SdkUser.getUserType());
  }

  static getUserType(): SdkUserType {
    return SdkUser.userData?.type ?? SdkUserType.normal;
  }

  static setPromote(): void {
    if (!SdkUser.isPromoteUser()) SdkUser.userData.type = SdkUserType.promote;
    SdkUser.setSaveData();
  }

  static resetUser(): void {
    SdkUser.userData = { type: SdkUserType.normal, time: Date.now() };
    SdkUser.setSaveData();
  }

  static getVideoCount(): number {
    return SdkCache.getItem(SdkUser.VideoCountKey, 0);
  }

  static addVideoCount(): void {
    SdkCache.setItem(SdkUser.VideoCountKey, SdkUser.getVideoCount() + 1);
    if (SdkUser.checkUserType()) SdkConfig.applySpotConfig();
  }

  static getSaveData(): void {
    const text = SdkCache.getItem(SdkUser.UserDataKay, '');
    if (!text) {
      SdkUser.initSaveData();
      return;
    }
    try {
      const data = JSON.parse(text);
      if (typeof data?.type !== 'number' || typeof data.time !== 'number') throw new Error(text);
      SdkUser.userData = data;
    } catch (error) {
      console.error('sdk: unreadable user record, starting afresh:', error);
      SdkUser.initSaveData();
    }
  }

  static initSaveData(): void {
    SdkUser.userData = { type: SdkUserType.normal, time: 0 };
    SdkUser.setSaveData();
  }

  static setSaveData(): void {
    SdkCache.setItem(SdkUser.UserDataKay, JSON.stringify(SdkUser.userData));
  }
}
