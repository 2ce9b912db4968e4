import { SdkNativeUtils } from '../../core/SdkNativeUtils';
import { facade } from '../../facade';
import { ask } from './hostCalls';
import { MiniGamePlatform } from './MiniGamePlatform';
import { type ShortcutConfig, shortcutDefaults } from './shortcutConfig';

/** The app can't do it. */
const UNSUPPORTED = -10005;

/** How a player keeps a Kuaishou game: by an icon on the desktop, or a place among the favourites. */
export abstract class KuaishouKeepsakes extends MiniGamePlatform {
  shortcutConfig: ShortcutConfig = { ...shortcutDefaults };
  hasShortcutStartTime = false;
  countInsta = 0;
  countCommUse = 0;
  /** Turns taken while both prompts are open. */
  showShortCount = 0;

  inShortcutStartTime(): boolean {
    const passed = (Date.now() - facade.getLaunchTime()) / 1000;
    if (passed >= (this.shortcutConfig.startTime ?? 0)) this.hasShortcutStartTime = false;
    return this.hasShortcutStartTime;
  }

  /** Asks for whichever is missing; for both in turn. */
  override async installShortcut(): Promise<boolean | undefined> {
    if (this.inShortcutStartTime()) {
      facade.logInfo('在快捷方式的开始时间之内');
      return undefined;
    }
    const { installShortcutNum = 0, addCommonUseNum = 0 } = this.shortcutConfig;
    const type = await this.showShortType();
    if (type === 0 && this.countInsta < installShortcutNum) {
      this.countInsta++;
      return this.addShortcut();
    }
    if (type === 1 && this.countCommUse < addCommonUseNum) {
      this.countCommUse++;
      return this.addCommonUse();
    }
    return undefined;
  }

  /** 0 the icon, 1 the favourites, -1 nothing is missing. */
  async showShortType(): Promise<number> {
    const hasIcon = await this.hasShortcut();
    const isFavourite = await this.hasCommonUse();
    if (hasIcon && isFavourite) return -1;
    if (!hasIcon && !isFavourite) return this.showShortCount++ % 2;
    return hasIcon ? 1 : 0;
  }

  override async hasShortcutInstalled(): Promise<boolean> {
    return (await this.hasShortcut()) && (await this.hasCommonUse());
  }

  async hasShortcut(): Promise<boolean> {
    if (this.shortcutConfig.installShortcut !== 1) return true;
    try {
      return !!(await ask(this.host, 'checkShortcut')).installed;
    } catch (error) {
      const { code, msg } = failure(error);
      if (code === UNSUPPORTED) facade.logInfo('暂不支持添加桌面功能');
      return code === UNSUPPORTED || msg !== 'apk info is invalid';
    }
  }

  async addShortcut(): Promise<boolean> {
    facade.logInfo('开始添加到桌面');
    if (SdkNativeUtils.isIOS) return false;
    return this.offer('addShortcut', '添加桌面成功', '暂不支持添加桌面功能', '添加桌面失败: ');
  }

  async hasCommonUse(): Promise<boolean> {
    if (this.shortcutConfig.addCommonUse !== 1) return true;
    try {
      return !!(await ask(this.host, 'checkCommonUse')).isCommonUse;
    } catch (error) {
      const { code, msg } = failure(error);
      if (code === UNSUPPORTED) facade.logInfo('暂不支持设为常用功能');
      else facade.logInfo('设为常用查询失败', msg);
      return true;
    }
  }

  async addCommonUse(): Promise<boolean> {
    facade.logInfo('开始添加到常用');
    return this.offer('addCommonUse', '设为常用成功', '暂不支持设为常用功能', '设为常用失败');
  }

  private async offer(what: string, done: string, unsupported: string, failed: string): Promise<boolean> {
    try {
      await ask(this.host, what);
      facade.logInfo(done);
      return true;
    } catch (error) {
      const { code, msg } = failure(error);
      if (code === UNSUPPORTED) facade.logInfo(unsupported);
      else facade.logInfo(failed, msg);
      return false;
    }
  }
}

const failure = (error: unknown): { code?: number; msg?: string } => (error as object | undefined) ?? {};
