import { MathUtils, Vector3 } from '#engine';
import type { UI_GameUI } from '../../framework/bindings/mainViews';
import { EEventScene } from '../../world/events/EEventScene';
import { Game3d } from '../../world/scene/Game3d';
import { GlobalUnit } from '../../world/scene/GlobalUnit';
import { HudPart } from './HudPart';

const UP = new Vector3(0, 1, 0);
/** A blow nearer than this (metres) to the deer's middle has no side. */
const MIDDLE = 0.05;

/** A red flash at the screen's edge, on the side from which the deer was hit: top is ahead, bottom behind. */
export class HitSide extends HudPart {
  constructor(ui: UI_GameUI) {
    super(ui);
    this.hear(EEventScene.DeerAttacked, this.flash);
  }

  private flash(place?: Vector3): void {
    const { ui } = this;
    const { deer } = Game3d.instance;
    if (!place || !deer?.displayObject) return;
    const way = place.clone().sub(deer.pos()).setY(0);
    if (way.length() < MIDDLE) return;
    // Seen from the rig, which looks along +z and has its left at +x.
    way.applyAxisAngle(UP, -MathUtils.degToRad(GlobalUnit.cameraControl.euler.y));
    way.divideScalar(Math.max(Math.abs(way.x), Math.abs(way.z)));
    Object.assign(ui.m_hitSide, { x: ((1 - way.x) * ui.width) / 2, y: ((1 - way.z) * ui.height) / 2 });
    ui.m_hitFrom.play();
  }
}
