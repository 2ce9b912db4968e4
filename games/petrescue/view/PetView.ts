import { type Button, type Image, type Label, type List, type Node, View } from '#engine';
import { QBaseUI } from '../core/QBaseUI';
import { QGameData } from '../core/QGameData';
import { QUIMgr, UI } from '../core/QUIMgr';
import { QGameConfig } from '../data/QGameConfig';
import { QGameConst } from '../data/QGameConst';
import { QGamePlay } from '../run/QGamePlay';
import { showCard, widenRow } from './cardRow';

class PetViewUI extends View {
  declare btnBack: Button;
  declare lblName: Label;
  declare imgNotAcquire: Image;
  declare lblUnlock: Label;
  declare ListPet: List<number>;
}

interface PetCard extends Node {
  imgPetPicture: Image;
  imgPetUnlock: Image;
  lblAreUnlock: Label;
  imgPitchOn: Image;
}

/** The twelve pets: which are rescued, and how they look. Everything counts in rescue order. */
export class PetView extends QBaseUI<PetViewUI> {
  constructor() {
    super('PetViewUI', new PetViewUI());
  }

  protected override init(): void {
    const { ListPet, btnBack, lblUnlock } = this.view;
    const count = QGameConfig.MaxPetCount;
    lblUnlock.text = `${QGameData.instance.getUnlockedPetCount()}/${count}解锁`;
    btnBack.on('click', this.onClickBtnBack, this);
    widenRow(ListPet);
    ListPet.render = (card, index) => this.draw(card as PetCard, index);
    ListPet.on('pick', this.choose, this);
    ListPet.data = Array.from({ length: count }, (_, index) => index);
    ListPet.selectedIndex = 0;
    this.choose(0);
  }

  private isRescued(index: number): boolean {
    return QGameData.instance.listPetState[index] === 2;
  }

  private draw(card: PetCard, index: number): void {
    const rescued = this.isRescued(index);
    card.imgPetPicture.skin = `icon/npc${QGameConfig.getPetResIndex(index)}.png`;
    card.imgPetPicture.alpha = rescued ? 1 : 0.5;
    card.imgPetUnlock.visible = !rescued;
    card.lblAreUnlock.visible = rescued;
    card.imgPitchOn.visible = index === this.view.ListPet.selectedIndex;
  }

  private choose(index: number): void {
    this.view.lblName.text = QGameConst.PetName[QGameConfig.getPetResIndex(index)];
    this.view.imgNotAcquire.visible = !this.isRescued(index);
    QGamePlay.instance.showUIPet(index);
    showCard(this.view.ListPet, index);
  }

  private onClickBtnBack(): void {
    QUIMgr.instance.removeUI(UI.UI_Pet);
    QGamePlay.instance.resetUIPet();
    QUIMgr.instance.createUI(UI.UI_Main);
  }
}
