import { timer } from '#engine';
import type { UI_GameUI } from '../../framework/bindings/mainViews';
import { PeopleManager } from '../../player/deer/PeopleManager';
import { Const } from '../../world/data/Const';
import { EDeerForm, ETaskType } from '../../world/data/enums';
import { TaskManager } from '../../world/rules/TaskManager';
import { Game3d } from '../../world/scene/Game3d';
import { HudPart } from './HudPart';

const EVERY_TICKS = 6;

/** Rings on the buttons that are of use with what is near: catching it, or giving it antlers where the task asks for that. */
export class Hints extends HudPart {
  constructor(ui: UI_GameUI) {
    super(ui);
    timer.everyFrame(this, this.update, EVERY_TICKS);
  }

  private update(): void {
    const { ui } = this;
    const { deer, canHandLife, peoples } = Game3d.instance;
    if (!deer?.displayObject) return;
    const recruits = TaskManager.instance.taskVo?.taskConfig.taskType === ETaskType.deerOnePeople;
    const isSword = !!canHandLife && 'weaponType' in canHandLife;
    // While the task is to recruit, only the button that counts for it is lit beside a person.
    ui.m_flipCom.visible = !!canHandLife && deer.deerForm !== EDeerForm.Crazy && (isSword || !recruits);
    ui.m_catchSign.skin = isSword ? 'hud/takeSword.png' : 'hud/grab.png';

    const aimed = PeopleManager.instance.aimPeople;
    const from = deer.pos();
    ui.m_recruitHint.visible = recruits && !!aimed && !aimed.isDeer;
    ui.m_recruitWord.skin = aimed?.isDeer ? 'hud/takeAntlers.png' : 'hud/giveAntlers.png';
    ui.m_aimHint.visible =
      recruits &&
      !ui.m_recruitHint.visible &&
      peoples.some(
        (one) =>
          one.displayObject?.active &&
          !one.isDeer &&
          !one.isDie() &&
          one.pos().distanceTo(from) < Const.canContralPeopleDis,
      );
  }
}
