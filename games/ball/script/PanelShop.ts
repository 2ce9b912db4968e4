import { type BitmapLabel, type Button, type Node, Screen } from '#engine';
import { quvoSdk } from '#sdk';
import { COINS, GameUserData, SKINS } from '../GameUserData';
import { equipSkin, unlockSkin } from '../skins';
import { UIManager } from '../UIManager';
import { onClick } from './controls';
import { SkinPreview } from './SkinPreview';

/** Skin 4 is not for sale: the sign-in gives it. */
const SIGN_IN_SKIN = 4;
const jinBiNumBerArray: Record<number, number> = { 1: 300, 2: 2000, 3: 5000, 5: 5000, 6: 5000 };

/** Sells and equips the six ball skins. */
export class PanelShop extends Screen {
  declare closeBtn: Node;
  declare goldTex: BitmapLabel;
  declare roleRender: Node;
  private preview!: SkinPreview;

  override onOpened(): void {
    UIManager.gameUI?.showGoldIn(this.goldTex);
    this.preview = new SkinPreview(this.roleRender);
    for (const skin of SKINS) {
      onClick(this.slot(skin, 'useBtn'), () => this.equip(skin));
      onClick(this.slot(skin, 'buyBtn'), () => this.buy(skin));
    }
    this.UpdateItem();
    onClick(this.closeBtn, () => this.leave());
    quvoSdk.showSpot();
  }

  override onDestroy(): void {
    this.preview.destroy();
  }

  private slot(skin: number, part: string): Node {
    return this.find(`Item0${skin}`)!.child(part)!;
  }

  private UpdateItem(): void {
    if (this.destroyed) return;
    const equipped = GameUserData.GetUserData('EquipHat');
    for (const skin of SKINS) {
      const owned = GameUserData.ownsSkin(skin);
      this.slot(skin, 'yiShiYong').visible = skin === equipped;
      this.slot(skin, 'useBtn').visible = owned && skin !== equipped;
      this.slot(skin, 'buyBtn').visible = !owned;
      if (skin !== SIGN_IN_SKIN) this.showPrice(skin);
    }
    this.preview.showWuPin(equipped - 1);
  }

  /** The button is grey while the player has too few coins. */
  private showPrice(skin: number): void {
    const button = this.slot(skin, 'buyBtn') as Button;
    const price = jinBiNumBerArray[skin];
    (button.child('gold') as BitmapLabel).text = `${price}`;
    button.skin = `UIRes/shop/Button_shop_${GameUserData.IsCanLessProp(COINS, price) ? '02' : 'dear'}.png`;
  }

  /** The player may have won a skin or coins by the time that screen closes. */
  private openOver(name: 'Sign' | 'GetCoin'): void {
    void UIManager.ShowUIPanel(name, false, (screen) => screen.once('removed', () => this.UpdateItem()));
  }

  private equip(skin: number): void {
    equipSkin(skin);
    GameUserData.SaveData();
    this.UpdateItem();
  }

  private buy(skin: number): void {
    if (GameUserData.ownsSkin(skin)) {
      this.equip(skin); // bought meanwhile in another page of the game
    } else if (skin === SIGN_IN_SKIN) {
      this.openOver('Sign');
    } else if (GameUserData.IsCanLessProp(COINS, jinBiNumBerArray[skin])) {
      unlockSkin(skin);
      GameUserData.LessProp(COINS, jinBiNumBerArray[skin]);
      UIManager.gameUI?.refreshGoldUI();
      this.equip(skin);
    } else {
      quvoSdk.showToast('金币不足');
      this.openOver('GetCoin');
    }
  }

  private leave(): void {
    if (UIManager.gameUI) UIManager.gameUI.isShowShop = true;
    GameUserData.SaveData();
    this.close();
  }
}
