import type { Node } from '#engine';
import { UI_CommomToastMediator } from '../../framework/overlays/UI_CommomToastMediator';
import { UI_CommondLoadMediator } from '../../framework/overlays/UI_CommondLoadMediator';
import { UI_CommonLockScreenMediator } from '../../framework/overlays/UI_CommonLockScreenMediator';
import { UI_FlyPanelMediator } from '../../framework/overlays/UI_FlyPanelMediator';
import { COIN_ICON } from './rewards';
import { UI_BonusBoxMediator } from './UI_BonusBoxMediator';
import { UI_CommonEndLoseMediator } from './UI_CommonEndLoseMediator';
import { UI_CommonEndRewardMediator } from './UI_CommonEndRewardMediator';
import { UI_CommonEndShareMediator } from './UI_CommonEndShareMediator';
import { UI_CommonOfflineMediator } from './UI_CommonOfflineMediator';
import { UI_CommonOneMoreMediator } from './UI_CommonOneMoreMediator';
import { UI_CommonRollMediator } from './UI_CommonRollMediator';
import { UI_CommonSetMediator } from './UI_CommonSetMediator';
import { UI_CommonSignMediator } from './UI_CommonSignMediator';
import { UI_CommonTrySkinMediator } from './UI_CommonTrySkinMediator';
import { UI_CommonUnlockProgressMediator } from './UI_CommonUnlockProgressMediator';
import { UI_ExSkinMediator } from './UI_ExSkinMediator';

interface Opens<Data> {
  Show(data?: Data): void;
}
const opener =
  <Data>(screen: Opens<Data>) =>
  (data?: Data): void =>
    screen.Show(data);

const SKIN = { type: 1, value: 9, icon: 'offer/gift.png' };
const fly = UI_FlyPanelMediator.instance;

/** One door to messages, effects and ready-made offers, for games that want them. */
export const ZNUI = {
  Toast(text: string): void {
    console.log('[Toast]', text);
    UI_CommomToastMediator.instance.Show(text);
  },
  ShowLoading(text: string, big = false): void {
    if (UI_CommondLoadMediator.instance.isShow) console.log('加载弹窗界面已打开');
    else UI_CommondLoadMediator.instance.Show([text, big]);
  },
  HideLoading: (): void => UI_CommondLoadMediator.instance.Hide(),
  LockScreen: (): void => UI_CommonLockScreenMediator.instance.Show(),
  UnlockScreen: (): void => UI_CommonLockScreenMediator.instance.Hide(),

  BoomObjs: (from: Node, count = 10, time = 1, radius = 60): Promise<void> =>
    fly.BoomObjs(from, count, time, radius),
  BoomCoins: (from: Node, icon: string | null = null, count = 10, time = 1, radius = 60): Promise<void> =>
    fly.BoomCoins(from, icon, count, time, radius),
  FlyObjsTo: (from: Node, to: Node, count = 10, time = 1, radius = 60): Promise<void> =>
    fly.FlyObjs(from, to, count, time, radius),
  FlyCoinsTo: (
    from: Node,
    to: Node,
    icon: string | null = null,
    count = 10,
    time = 1,
    radius = 60,
  ): Promise<void> => fly.FlyCoins(from, to, icon, count, time, radius),

  ShowSignUI: opener(UI_CommonSignMediator.instance),
  ShowOneMore: opener(UI_CommonOneMoreMediator.instance),
  ShowEndShare: opener(UI_CommonEndShareMediator.instance),
  ShowEndReward: opener(UI_CommonEndRewardMediator.instance),
  ShowEndLose: opener(UI_CommonEndLoseMediator.instance),
  ShowUnlockProgress: opener(UI_CommonUnlockProgressMediator.instance),
  ShowOffline: opener(UI_CommonOfflineMediator.instance),
  ShowTrySkin: opener(UI_CommonTrySkinMediator.instance),
  ShowSet: opener(UI_CommonSetMediator.instance),
  ShowRoll: opener(UI_CommonRollMediator.instance),

  /** With rewards to look at. */
  ShowBonusBox(): void {
    console.error('demo 数据');
    const coins = [10, 20, 30, 40, 50, 60, 70, 80].map((value) => ({ type: 0, value, icon: COIN_ICON }));
    UI_BonusBoxMediator.instance.Show({
      datas: [...coins, SKIN],
      onGetSkin: () => ZNUI.Toast('恭喜获得皮肤'),
    });
  },
  /** With a skin to look at. */
  ShowExSKin(): void {
    console.error('demo 数据');
    UI_ExSkinMediator.instance.Show({
      datas: [SKIN],
      onGetSkin: () => ZNUI.Toast(`恭喜获得限定 皮肤 ${SKIN.value}`),
    });
  },
};
