import { BitmapLabel, Ease, stopTweens, tween, Vector3 } from '#engine';
import type { UI_GameUI } from '../../framework/bindings/mainViews';
import { ETaskType } from '../../world/data/enums';
import { EEventScene } from '../../world/events/EEventScene';
import { Game3d } from '../../world/scene/Game3d';
import { GlobalUnit } from '../../world/scene/GlobalUnit';
import { HudPart } from './HudPart';

/** Metres above the feet, and stage units beside the person and upwards. */
const HEIGHT = 1.2;
const BESIDE = 120;
const RISE = 70;
const SHOW_MS = 1100;
const FADE_MS = 250;

/** A "+1" that rises beside a person who has joined the deer for the first time. */
export class JoinMark extends HudPart {
  private readonly label = new BitmapLabel();

  constructor(ui: UI_GameUI) {
    super(ui);
    Object.assign(this.label, {
      font: 'coin',
      fontSize: 84,
      anchorX: 0.5,
      anchorY: 0.5,
      mouseEnabled: false,
    });
    this.hear(EEventScene.TaskChange, this.show);
  }

  override dispose(): void {
    stopTweens(this.label);
    this.label.destroy();
    super.dispose();
  }

  private show(deed: ETaskType): void {
    const person = deed === ETaskType.deerOnePeople && Game3d.instance.deerPeoples.at(-1);
    if (!person) return;
    const { label } = this;
    const chest = person.pos().add(new Vector3(0, HEIGHT, 0));
    const flight = { rise: 0 };
    // It stays beside the person while the camera turns.
    const follow = (): void => {
      if (label.destroyed) return;
      const { x, y, behind } = GlobalUnit.camera.toStage(chest);
      Object.assign(label, { x: x + BESIDE, y: y - flight.rise, visible: !behind });
    };
    stopTweens(label);
    Object.assign(this.ui.add(label), { text: '+1', alpha: 1, scaleX: 0.3, scaleY: 0.3 });
    follow();
    tween(label, { scaleX: 1, scaleY: 1 }, FADE_MS, { ease: Ease.backOut });
    tween(flight, { rise: RISE }, SHOW_MS, { ease: Ease.quadOut, onUpdate: follow });
    tween(label, { alpha: 0 }, FADE_MS, { delay: SHOW_MS - FADE_MS });
  }
}
