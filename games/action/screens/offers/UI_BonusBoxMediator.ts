import { UI_BonusBox, type UI_BonusItem, type UI_tog_key } from '../../framework/bindings/commonViews';
import { EPlatformType } from '../../framework/platforms/IPlatform';
import { MathEx } from '../../framework/utils/MathEx';
import { onClick } from '../onClick';
import { connectVideoBox, host, OfferMediator, toast, watchVideo } from './OfferMediator';
import { COINS, type CommonRewardData, payCoins } from './rewards';

const BOXES = [0, 1, 2, 3, 4, 5, 6, 7, 8];
const VIDEO_BOXES = 3;
const KEYS = 3;
/** The first three rewards are rare. */
const WEIGHTS = [2, 2, 2, 5, 5, 5, 5, 5, 5];

/** Nine boxes and three keys; some boxes, and all when the keys are gone, open for a video. */
export class UI_BonusBoxMediator extends OfferMediator<UI_BonusBox, CommonRewardData> {
  static readonly instance = new UI_BonusBoxMediator();
  protected readonly _classDefine = UI_BonusBox;
  protected readonly hint = '请传入CommonRewardData用于初始化宝箱界面';
  protected readonly defaults: CommonRewardData = { datas: [] };
  private keyCount = KEYS;
  private adItems: readonly number[] = [];
  /** What each opened box held. */
  private readonly opened = new Map<number, { icon: string; text: string }>();

  protected override _OnShow(): void {
    super._OnShow();
    const { ui } = this;
    this.keyCount = KEYS;
    this.adItems = MathEx.RandomArrayFromArray(BOXES, VIDEO_BOXES);
    this.opened.clear();
    ui.m_btn_close.visible = host().platform === EPlatformType.Oppo;
    onClick(ui.m_btn_close, () => this.Hide());
    ui.m_keyList.render = (cell, index) => {
      (cell as UI_tog_key).m_select.index = index < this.keyCount ? 1 : 0;
    };
    ui.m_keyList.data = BOXES.slice(0, KEYS);
    ui.m_boxList.render = (cell, index) => this.fill(cell as UI_BonusItem, index);
    ui.m_boxList.data = BOXES;
    ui.m_boxList.on('pick', (index: number) => void this.clickBox(index));
    this.showKeys();

    connectVideoBox(ui);
    onClick(ui.m_btn_ad, () => void this.addKey());
  }

  private fill(cell: UI_BonusItem, index: number): void {
    const prize = this.opened.get(index);
    cell.m_ad.index = this.adItems.includes(index) ? 1 : 0;
    cell.m_isclicked.index = prize ? 1 : 0;
    if (!prize) return;
    cell.m_icon.skin = prize.icon;
    cell.m_title.text = prize.text;
  }

  private showKeys(): void {
    this.ui.m_keyList.refresh();
    this.ui.m_txt_count.text = `可免费开启${this.keyCount}个宝箱`;
  }

  private async clickBox(index: number): Promise<void> {
    if (this.opened.has(index)) return;
    const isFree = this.keyCount > 0 && !this.adItems.includes(index);
    const { ui, data } = this;
    if (isFree || (await watchVideo())) this.getBonus(index, ui, data);
  }

  /** A video may end when the screen is closed. */
  private getBonus(index: number, ui: UI_BonusBox, { datas, onGetSkin }: CommonRewardData): void {
    const prize = MathEx.RandomFromWithWeight(datas, WEIGHTS);
    if (!prize) return;
    const text = `${prize.type === COINS ? '金币' : '皮肤'}${prize.value}`;
    toast(`恭喜获得${text}`);
    if (prize.type === COINS) payCoins(prize.value);
    else onGetSkin?.();
    if (ui.destroyed) return;
    this.opened.set(index, { icon: prize.icon, text });
    if (this.keyCount > 0) {
      this.keyCount--;
      this.ui.m_canclose.index = this.keyCount === 0 ? 1 : 0;
    }
    this.ui.m_boxList.refresh();
    this.showKeys();
  }

  /** Unticked, the same button leads out. */
  private async addKey(): Promise<void> {
    if (this.ui.m_tog.m_selected.index === 0) {
      this.Hide();
      return;
    }
    if (!(await watchVideo()) || !this.isShow) return;
    this.keyCount = KEYS;
    this.showKeys();
  }
}
