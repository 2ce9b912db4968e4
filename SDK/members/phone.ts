import type { Node } from '#engine';
import { PlatformFlags } from '../constants';
import { createFromPrefab } from '../core/prefab';
import { facade } from '../facade';
import { DotManager } from '../reports/DotManager';
import { showToast } from '../toast';

interface ModalOptions {
  confirm?: () => void;
  cancel?: () => void;
  [field: string]: unknown;
}

const SHORTCUT_HOSTS =
  PlatformFlags.web |
  PlatformFlags.tt |
  PlatformFlags.oppo |
  PlatformFlags.vivo |
  PlatformFlags.huawei |
  PlatformFlags.kuaishou;

/** What the phone can do for a game besides advertisements. */
export const phoneMembers = {
  showToast(message: string): void {
    facade.sdk?.showToast(message);
  },
  showToastDefault(message: string): void {
    showToast(message);
  },
  showModal(options: ModalOptions = {}): void {
    // An adapter that runs the handlers itself passes no answer.
    const success = (answer: { confirm?: boolean; cancel?: boolean } = {}): void => {
      if (answer.confirm) options.confirm?.();
      else if (answer.cancel) options.cancel?.();
    };
    facade.sdk?.showModal({ success, ...options });
  },
  showLoading(title = ''): void {
    facade.sdk?.showLoading({ title });
  },
  hideLoading(): void {
    facade.sdk?.hideLoading();
  },

  vibrateShort(): void {
    facade.sdk?.vibrateShort();
  },
  vibrateLong(): void {
    facade.sdk?.vibrateLong();
  },
  /** A long vibration is one piece; a short one is made of short ones, 10 ms apart. */
  vibrateCustom(time: number): void {
    if (time > 300) {
      facade.vibrateLong();
      return;
    }
    for (let rest = time, at = 1; rest >= 0; rest -= 30, at += 10)
      setTimeout(() => facade.vibrateShort(), at);
  },

  setClipboardData(text: unknown): Promise<void> {
    return facade.sdk?.setClipboardData(text) ?? Promise.reject();
  },
  async shareAppMessage(): Promise<boolean | undefined> {
    return facade.sdk?.shareAppMessage();
  },
  showShare(): void {
    if (facade.shareData.length) facade.sdk?.shareAppMessage();
  },
  setRankingData(key: string, score: number, extend?: unknown): void {
    facade.sdk?.setRankingData(key, score, extend);
  },
  quitGame(): void {
    facade.sdk?.quitGame();
  },
  clearData(): void {
    facade.sdk?.clearData();
  },
  async jumpApp(entry: { jumpData: unknown; id: string }, type?: string): Promise<void> {
    if ((await facade.sdk?.jumpApp(entry.jumpData)) && type) DotManager.setadtrack(entry.id, type);
  },

  // Add to desktop

  /** Puts the offer into its holder, which disappears where there is nothing to offer. */
  async fastAddShortcutBtn(holder: Node): Promise<void> {
    if (facade.isPlatform(SHORTCUT_HOSTS)) {
      await facade.addInstallShortcut(holder);
      console.log('numChildren', holder.numChildren);
      if (holder.numChildren) return;
    }
    holder.visible = false;
  },

  async addInstallShortcut(place?: Node | { node?: Node }): Promise<boolean> {
    const parent = place && 'add' in place ? place : place?.node;
    if (!parent || ((await facade.hasShortcutInstalled()) && !facade.isTestMode)) return false;
    const button = await createFromPrefab('sdkPref/sdk/Shortcut.json');
    if (!button) return false;
    parent.add(button);
    button.on('click', async () => {
      if (await facade.installShortcut(true)) button.destroy();
      else facade.showToastDefault('---添加失败,请稍后再试---');
    });
    return true;
  },

  async hasShortcutInstalled(): Promise<boolean | undefined> {
    if (facade.canShowShortcut) return facade.sdk?.hasShortcutInstalled();
    facade.logInfo('能否显示添加桌面canShowShortcut: ', facade.canShowShortcut);
    return true;
  },

  /** Asks by itself only now and then; `force` is for the player's own wish. */
  async installShortcut(force = false): Promise<boolean | undefined> {
    if (!force) {
      if (!facade._canAutoShortcut) {
        facade.logInfo('桌面图标为到间隔时间');
        return false;
      }
      facade._canAutoShortcut = false;
      facade._isShortcutResting = true;
      facade.logInfo('桌面图标延迟', facade.shortcutSpace);
      setTimeout(() => {
        facade._canAutoShortcut = true;
        facade._isShortcutResting = false;
        facade.logInfo('桌面图标可用');
      }, facade.shortcutSpace * 1000);
    }
    await facade.sdk?.installShortcut();
    return facade.sdk?.hasShortcutInstalled();
  },

  async installCommonUse(): Promise<boolean | undefined> {
    await facade.sdk?.installCommonUse();
    return facade.sdk?.hasCommonUseInstalled();
  },
};
