import { type Image, type List, type Node, Screen } from '#engine';
import { quvoSdk } from '#sdk';
import { GameGlobals } from '../GameGlobals';
import { GameUserData } from '../GameUserData';
import { UIManager } from '../UIManager';
import { onClick } from './controls';

const LEVELS = 12;
/** Cells above the player's own row when the list opens, if there are so many. */
const ABOVE = 6;

/** Every level up to the player's own can be played again. */
export class PanelLevel extends Screen {
  declare bg: Node;
  declare m_list: List<number>;
  declare btn_close: Node;

  override onOpened(): void {
    this.m_list.render = (cell, index) => this.drawCell(cell, index + 1);
    this.m_list.data = Array.from({ length: LEVELS }, (_, i) => i + 1);
    this.m_list.scrollTo(Math.max(0, GameGlobals.curSelectLevel - 1 - ABOVE));
    this.m_list.on('pick', (index) => this.pick(index + 1));
    onClick(this.btn_close, () => this.close());
    UIManager.openUITween(this.bg, () => quvoSdk.showSpot());
  }

  private drawCell(cell: Node, level: number): void {
    const box = cell.child('box') as Image;
    box.skin = `level/box_${GameUserData.sceneOf(level) + 1}.png`;
    box.child('won')!.visible = level < GameGlobals.curSelectLevel;
    box.child('current')!.visible = level === GameGlobals.curSelectLevel;
    (box.child('level') as Node & { text: string }).text = `${level}`;
    box.child('mengban')!.visible = level > GameGlobals.curSelectLevel;
  }

  private pick(level: number): void {
    if (level > GameGlobals.curSelectLevel) return;
    GameGlobals.PlaySound('but');
    this.close();
    UIManager.gameUI?.playLevel(level);
  }
}
