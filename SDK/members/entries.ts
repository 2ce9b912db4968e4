import { classOf, Node, type Point, timer } from '#engine';
import { launchTime } from '../constants';
import { createFromPrefab } from '../core/prefab';
import { facade } from '../facade';
import { agrees, type HostFunctions } from '../platform/miniGames/hostCalls';
import { LuPingBtn } from '../res/sdk/LuPingBtn';
import { SliderBar, type SliderBarConfig } from '../res/sdk/sliderBar/SliderBar';

/** What some mini-game hosts have around a game: a side bar to come back from, a recorder, a forum. */
export const entryMembers = {
  // The side bar from which players come back; a host without one hides the place of its button

  async showSliderBarBtn(parent: Node, hasReward?: boolean): Promise<void> {
    if (!(await facade.checkSliderBarIsAvaliable()) && !facade.isTestMode) {
      parent.visible = false;
      return;
    }
    facade.sliderBarHasReward = !!hasReward;
    facade.logInfo('展示侧边栏按钮====showSliderBarBtn===hasReward:', hasReward);
    const button = await createFromPrefab('sdkPref/sdk/sliderBar/sliderBarBtn.json');
    if (button && !parent.destroyed) Object.assign(parent.add(button), { x: 0, y: 0 });
  },

  /** Explains the side bar and pays its daily reward. There is never more than one page. */
  async showSliderBarPage(): Promise<void> {
    if (facade.isSliderBarPageShow || facade.sdkRoot?.child('sliderBarPage')) return;
    facade.isSliderBarPageShow = true;
    const page = await createFromPrefab('sdkPref/sdk/sliderBar/sliderBarPage.json');
    if (page) facade.sdkRoot?.add(page);
    timer.once(100, SliderBar, () => {
      facade.isSliderBarPageShow = false;
    });
  },
  setSliderBarConfig(config: SliderBarConfig): void {
    SliderBar.sliderBarConfig = config;
  },
  isSliderBarLaunch(): boolean {
    return facade.sdk?.isSliderBarLaunch() ?? false;
  },
  async checkSliderBarIsAvaliable(): Promise<boolean> {
    return facade.sdk?.checkSliderBarIsAvaliable() ?? false;
  },
  canJumpSliderBar(): boolean {
    return facade.sdk?.canJumpSliderBar() ?? false;
  },
  jumpSliderBar(): void {
    facade.sdk?.jumpSliderBar();
  },

  // Screen recording. State: 0 idle, 1 recording, 2 paused

  async addLuPingBtn(options: { node?: Node; vec?: Partial<Point>; isWhite?: boolean } = {}): Promise<void> {
    if (!facade.isTt) return;
    const button = await createFromPrefab('sdkPref/sdk/LuPingBtn.json');
    const parent = options.node ?? facade.sdkRoot;
    if (!button || !parent || parent.destroyed) return;
    if (options.vec) Object.assign(button, { x: options.vec.x ?? 0, y: options.vec.y ?? 0 });
    facade._luPingBtn = button.getScript(LuPingBtn);
    parent.add(button);
    facade._luPingBtn?.init(options.isWhite);
  },
  get luPingSt(): number {
    return facade._luPingSt;
  },
  set luPingSt(state: number) {
    facade._luPingSt = state;
    if (facade._luPingBtn?.owner) facade._luPingBtn.refresh();
  },
  startLuPing(seconds = 300): void {
    if (facade.luPingSt !== 0) return;
    facade.luPingSt = 1;
    facade.logInfo('开始录屏');
    facade.sdk?.startLuPing(seconds);
  },
  pauseLuPing(): void {
    if (facade.luPingSt !== 1) return;
    facade.luPingSt = 2;
    facade.sdk?.pauseLuPing();
  },
  resumeLuPing(): void {
    if (facade.luPingSt !== 2) return;
    facade.luPingSt = 1;
    facade.sdk?.resumeLuPing();
  },
  stopLuPing(call: () => void = () => {}): void {
    if (facade.luPingSt === 0) return;
    facade.luPingSt = 0;
    facade.logInfo('结束录屏');
    facade._onLuPingStop = call;
    facade.sdk?.stopLuPing();
  },
  shareLuPing(call?: (result: number) => void): void {
    void facade.sdk?.shareLuPing(call);
  },
  /** Opens a game's own panel for a finished recording; its script "ShareVideo" gets `call` as `shareCall`. */
  async showShareVideo(call: () => void): Promise<void> {
    const panel = await createFromPrefab('prefab/ShareVideo.json');
    if (!panel) return;
    const ShareVideo = classOf('ShareVideo');
    const script = ShareVideo && panel.getScript(ShareVideo);
    if (script) Object.assign(script, { shareCall: call });
    facade.sdkRoot?.add(panel);
  },

  // WeChat: the forum's button lies over a node, and the host wants to hear of the start

  showForum(place?: unknown): void {
    if (!facade.isWx) return;
    if (!(place instanceof Node)) {
      facade.sdk?.showForum(place);
      return;
    }
    const scale = facade.screenScale;
    const { x, y } = place.toStage({ x: 0, y: 0 });
    place.visible = true;
    facade.sdk?.showForum({
      icon: '',
      style: {
        left: (x + place.pivotX) * scale,
        top: (y + place.pivotY) * scale,
        width: place.width * scale,
        height: place.height * scale,
      },
    });
  },
  closeForum(): void {
    facade.sdk?.closeForum();
  },

  /** Each scene once: 1001 loading, 1002 home, 7 the game begins. */
  async wxReportScene(sceneId: number): Promise<void> {
    const { wx } = globalThis as unknown as { wx?: HostFunctions };
    if (!facade.isWx || !wx?.reportScene || facade.wxReportSceneFlag.includes(sceneId)) return;
    facade.wxReportSceneFlag.push(sceneId);
    const isTaken = await agrees(wx, 'reportScene', { sceneId, costTime: Date.now() - launchTime });
    facade.logInfo(`场景id=${sceneId}, 上报${isTaken ? '成功' : '失败'}`);
  },
  reportScene: {
    load: (id = 1001) => facade.wxReportScene(id),
    home: (id = 1002) => facade.wxReportScene(id),
    start: () => facade.wxReportScene(7),
  } as Record<'load' | 'home' | 'start', (id?: number) => Promise<void>>,
};
