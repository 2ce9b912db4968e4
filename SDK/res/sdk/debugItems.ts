import { SdkAD } from '../../ads/SdkAD';
import { SdkConfig } from '../../ads/SdkConfig';
import { SdkUser } from '../../ads/SdkUser';
import { PlatformFlags } from '../../constants';
import { clearStorage, SdkCache } from '../../core/SdkCache';
import { facade } from '../../facade';
import { videoToast } from '../../toast';
import { Verified } from '../privacy/verified';

/** What the items of the developer menu do, by their names in its prefab. */

/** The first list. Switches get their new state. */
export const mainItems: Record<string, (isOn: boolean) => void> = {
  fackAd(isOn) {
    facade.isFakeAd = isOn;
    SdkCache.setItem('sdk_debug_isFakeAd', isOn);
  },
  /** Keeps review mode off, now and at later starts. */
  saveConfig(isOn) {
    SdkCache.setItem('sdk_debug_saveConfig', isOn);
    facade._isShenhe = !isOn;
  },
  consoleInfo() {
    facade.initSdkDebug2();
    const ids = JSON.stringify({ uuid: facade.getOpenIdUuid(), openid: facade.getOpenid() });
    facade.setClipboardData(ids).then(
      () => facade.showToast('成功复制uuid'),
      (error) => facade.showToast(`复制uuid失败:${error}`),
    );
  },
  noVideo(isOn) {
    facade.isNoVideo = isOn;
  },
  videoFail(isOn) {
    facade.isVideoFail = isOn;
  },
  strengthen(isOn) {
    facade.strengthenMode = isOn ? 1 : 0;
    SdkAD.startAutoSpotTimer();
  },
  adUser(isOn) {
    if (isOn) SdkUser.setPromote();
    else SdkUser.resetUser();
    SdkConfig.applySpotConfig();
  },
  /** As if the player's name had been checked. */
  noVerify() {
    Verified.ins?.pass();
  },
  /** Not through the adapter's `clearData`: on Huawei that is the sign-out, which asks a question first. */
  clear() {
    clearStorage();
    facade.quitGame();
  },
};

const { wx, qq, oppo, vivo } = PlatformFlags;
const ALL_BUT_OPPO = Object.values(PlatformFlags).reduce((mask, flag) => mask | flag, 0) & ~oppo;

/** The second list: each asks for one kind of advertisement. `hosts` is a mask; without one it is for all. */
export const adTests: Record<string, { run?: () => void; hosts?: number }> = {
  showBanner: { run: () => facade.showBanner() },
  showSpot: { run: () => facade.showSpot(), hosts: ALL_BUT_OPPO },
  showSpot1: { run: () => facade.showSpot(2), hosts: ALL_BUT_OPPO },
  showSpot2: { run: () => facade.showSpot(3), hosts: ALL_BUT_OPPO },
  showVideoAd: {
    run: () =>
      facade.showVideo((state) => {
        console.log('video:', state);
        facade.showToastDefault(videoToast(state));
      }),
  },
  showGridAd: { hosts: wx | qq | oppo | vivo },
  showGameBanner: { hosts: oppo | vivo },
  showGameDrawer: {
    run: async () => {
      if (!(await facade.showMoreGameSide())) facade.showBoxPortalVIVO();
    },
    hosts: oppo | vivo,
  },
  showCustomAd0: { run: () => facade.showCustomFast(0, 0), hosts: wx | qq | oppo | vivo },
  showCustomAd1: { run: () => facade.showCustomFast(0, 1), hosts: wx | qq | oppo | vivo },
  hideBanner: { run: () => facade.hideBanner() },
  hideAllAd: { run: () => facade.rmvAllAdQueue() },
};

/** The items that "独立广告菜单" unfolds. */
export const groupTests: Record<string, () => void> = {
  showSysBanner: () => facade.showSysBanner(),
  showNativeBanner: () => facade.showNativeBanner(),
  showSysSpot: () => facade.showSysSpot(),
  showNativeSpot: () => facade.showNativeSpot(),
  showSCustom0: () => facade.showCustom(0, 0),
  showSCustom1: () => facade.showCustom(0, 1),
  showMCustom0: () => facade.showCustom(1, 0),
  showMCustom1: () => facade.showCustom(1, 1),
  showLCustom0: () => facade.showCustom(2, 0),
  showLCustom1: () => facade.showCustom(2, 1),
  showCustomFast: () => {
    facade.showCustomFast(0, 0);
    facade.showCustomFast(0, 1);
  },
};
