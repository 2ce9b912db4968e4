import { Node, stage } from '#engine';
import { SdkAD } from '../ads/SdkAD';
import { SdkConfig } from '../ads/SdkConfig';
import { SdkUser } from '../ads/SdkUser';
import { launchTime, PlatformFlags, type PlatformName, SdkVersion } from '../constants';
import { createFromPrefab } from '../core/prefab';
import { SdkCache } from '../core/SdkCache';
import { SdkNativeUtils } from '../core/SdkNativeUtils';
import { SdkUtils } from '../core/SdkUtils';
import { fillParent, shield } from '../core/shield';
import { facade } from '../facade';
import { SdkRecommend } from '../moreGames/SdkRecommend';
import { findHost } from '../platform/hosts';
import { PlatformBase, type SdkOptions } from '../platform/PlatformBase';
import { DotManager } from '../reports/DotManager';
import { SdkDebug } from '../res/sdk/SdkDebug';
import { SdkDebugDev } from '../res/sdk/SdkDebugDev';
import { variant } from '../variant';
import { resetChanceVideo } from './ads';
import { pageConfig } from './pageConfig';

/** Above everything of the game. */
const TOP = 9999;
const ANALYTICS_HOSTS =
  PlatformFlags.kuaishou | PlatformFlags.alipay | PlatformFlags.huawei | PlatformFlags.tt | PlatformFlags.wx;

/** Starting the SDK. What comes before the first wait runs inside the `init` call; nobody waits for the rest. */
export const startUpMembers = {
  async init(options: SdkOptions = {}): Promise<void> {
    if (facade._inited) return console.error('SDK 已经初始化过了');
    facade._inited = true;
    const start = Date.now();
    facade.costTime.sdkInit = start - launchTime;
    facade._launchTime = start;
    globalThis.quvoSdk = facade;
    facade.Recom = SdkRecommend;

    const Adapter = facade._parsePlatform(options);
    const isAlone = Adapter === PlatformBase;
    if (isAlone) facade.testMode();
    const sdk = new Adapter();
    sdk.init(options);
    facade._initPlatformSdk(sdk);
    facade.logInfo(`平台 ${sdk.ptName}`, `sdk版本 ${SdkVersion}`);
    facade.isPure = !!options.isPure || (isAlone && SdkNativeUtils.isNative);
    facade.initPlatform();
    facade.initSdkRoot();
    DotManager.init();
    SdkUser.init();
    SdkConfig.init();
    SdkAD.init();
    resetChanceVideo();

    await sdk.login();
    facade._loggedIn = true;
    await facade.initGe();
    await facade.initResUtil();
    await facade.initOnlineData();
    facade.costTime.sdkCost = Date.now() - start;
    facade.costTime.total = Date.now() - launchTime;
    await facade.initFirstYinSi();
    SdkUtils.getActivateNum(true);
  },

  /** The adapter for the host that the page runs in. */
  _parsePlatform(options: SdkOptions = {}): new () => PlatformBase {
    const { Adapter, bindsConsent } = findHost(options);
    if (bindsConsent) facade.isProtocol = 0;
    return Adapter;
  },

  /** What depends on the host: its flag, the game's id and version there, its record of `quvoAd`. */
  _initPlatformSdk(sdk: PlatformBase): void {
    const name = sdk.ptName as PlatformName;
    facade.sdk = sdk;
    Object.assign(facade, { [`is${name[0].toUpperCase()}${name.slice(1)}`]: true });
    facade.newPlayer = SdkCache.getItem(SdkCache.NEW_PLAYER, true);
    SdkCache.setItem(SdkCache.NEW_PLAYER, false);
    facade._logDebug = true;
    facade._curPtId = PlatformFlags[name];
    facade._qGameId = pageConfig.gameId(name) ?? globalThis.oppoGetOnlineDataId ?? variant.game;
    sdk.ptVersion = pageConfig.gameVersion(name) ?? sdk.ptVersion;

    if (name === 'web') Object.assign(sdk.ptAdConfig, { appid: '', bid: [], nativeid: ['123'] });

    // Absent when no configuration script has run.
    globalThis.quvoAd ??= {};
    const record = globalThis.quvoAd[name];
    if (record?.protocoltype) facade.protocoltype = Number(record.protocoltype);
    if (record?.ageAppropriate) facade.ageAppropriate = record.ageAppropriate;
    if (record) pageConfig.share(record);
  },

  initPlatform(): void {
    const { sdk } = facade;
    if (!sdk) return;
    const system = sdk.getSystemInfoSync();
    system.platformVersionCode ??= system.SDKVersion;
    system.system ??= system.osVersionName;
    facade._sysInfo = system;
    facade.bannerStartTime = sdk.bannerStartTime;
    facade.nativeStartTime = sdk.nativeStartTime;
    facade.canShowNativeSpot = !facade.isOppo;
    facade._screenScale = system.screenWidth / stage.width;
    facade.logInfo(`宿主 ${system.appName}`);
    facade.appName = system.appName;
    const [short, long] = [stage.width, stage.height].sort((a, b) => a - b);
    facade._gameScale = Math.min(short / 720, long / 1280);
    if (sdk.shareUrl) SdkUtils.get2(sdk.shareUrl, takeShareData);
  },

  initSdkRoot(): void {
    facade._sdkRoot = stage.add(topNode('sdkRoot'));
  },

  /** Some hosts bring an outside analytics client along. Its troubles are not ours. */
  async initGe(): Promise<void> {
    const client = globalThis.analyticsClient;
    const accessToken = facade.sdk?.ptAdConfig.geAccessToken ?? globalThis.geAccessToken;
    const openId = SdkUtils.getOpenid();
    if (!(facade._curPtId & ANALYTICS_HOSTS) || !client || !accessToken || !openId) return;
    facade.geOpen = true;
    try {
      await client.init({ accessToken, openId });
    } catch (error) {
      facade.logInfo('analytics could not start:', error);
    }
  },

  /** The developer menu, and the layer that lies over the game while a video is on its way. */
  async initResUtil(): Promise<void> {
    await facade.initSdkDebug();
    const block = facade._sdkRoot?.add(topNode('block'));
    if (block) {
      block.visible = false;
      shield(block);
      facade._block = block;
    }
    facade.logInfo('完成SDK加载器初始化');
  },

  /** Everything a tester wants to see, on pages without a host. */
  testMode(): void {
    facade.isLog = 1;
    facade.isTestMode = 1;
    facade.strengthenMode = 2;
    facade.videoMark_alpha = 150;
    facade.pushDelayDisplay = 2000;
    facade.adReceiveCheckBox.showBox = true;
    facade.adChestDialog.showChest = true;
    facade.adGridChest.showGridChest = true;
    facade.adProbabilisticBtn.probability = 1;
  },

  /** The hidden developer menu. */
  async initSdkDebug(): Promise<void> {
    const menu = await placeOnTop('sdkPref/sdk/SdkDebugDev.json');
    facade._sdkDebugDev = menu?.getScript(SdkDebugDev) ?? null;
    facade.logInfo(menu ? 'init sdkDebug' : 'init sdkDebug fail');
  },

  /** The inspector, which also shows every log line from now on. */
  async initSdkDebug2(): Promise<void> {
    const inspector = await placeOnTop('sdkPref/sdk/SdkDebug.json');
    facade._sdkDebug = inspector?.getScript(SdkDebug) ?? null;
    facade.logInfo(inspector ? 'init sdkDebug2' : 'init sdkDebug fail');
  },

  /** A game's own panel that leads to the app, if it brings one. */
  async initSdkForceMoveToNative(): Promise<void> {
    const panel = await placeOnTop('prefab/SdkForceMoveToNative.json', TOP - 1);
    facade.logInfo(panel ? 'init SdkForceMoveToNative' : 'init SdkForceMoveToNative fail');
  },

  /** The device's id: the phone's, or 32 characters drawn once. */
  getOpenIdUuid(): string {
    const known = SdkCache.getItem(SdkCache.OPENID_UUID, '');
    if (known) return known;
    const letters = '0123456789ABCDEFGHIGKLMNOPQRSTUVWXYZabcdefghigklmnopqrstuvwxyz';
    const id = Array.from({ length: 32 }, () => letters[SdkUtils.randomInt(letters.length)]).join('');
    SdkCache.setItem(SdkCache.OPENID_UUID, id);
    return id;
  },
};

function topNode(name: string): Node {
  const node = new Node();
  node.name = name;
  node.zOrder = TOP;
  fillParent(node);
  return node;
}

async function placeOnTop(path: string, zOrder = TOP): Promise<Node | null> {
  const node = await createFromPrefab(path);
  if (!node) return null;
  node.zOrder = zOrder;
  return facade.sdkRoot?.add(node) ?? null;
}

function takeShareData(text?: string): void {
  try {
    const list = JSON.parse(text ?? '');
    if (Array.isArray(list)) facade.shareData = list;
  } catch {
    // Without a list there is nothing to share; games ask `showShare`, which then does nothing.
  }
}
