import { timer, Vector3 } from '#engine';
import { UI_bloodBar } from '../../framework/bindings/mainViews';
import { EActionType, MonoHelper } from '../../framework/start/MonoHelper';
import { Const } from '../../world/data/Const';
import type { LifeSprite } from '../../world/entity/LifeSprite';
import { Game3d } from '../../world/scene/Game3d';
import { GlobalUnit } from '../../world/scene/GlobalUnit';
import { besideDeer } from './besideDeer';
import { changeHealth, setHealth } from './health';

/** Health of whoever was just hit, over the place of the blow; it follows along and goes after a moment. */
export class BloodBar extends UI_bloodBar {
  private life: LifeSprite | null = null;
  /** The place of the blow, on the one who was hit: a whale turns as it dives. */
  private readonly place = new Vector3();
  /** Of the deer: -1 left, 1 right, 0 not yet. */
  private side: -1 | 0 | 1 = 0;

  setLifeSprite(life: LifeSprite): void {
    if (life === this.life) return;
    const isNew = !this.life;
    this.life = life;
    if (!isNew) return;
    this.visible = false; // until it has its place
    MonoHelper.instance.AddAction(EActionType.Update, this, this._LogicUpdate);
  }

  /** Shows the blow as it was dealt; armour takes its part from the health alone. */
  hpChange(att: number): void {
    const { life } = this;
    if (!life || this.destroyed) return;
    setHealth(this, life.hpLimit, life.lastHp);
    changeHealth(this, life.hp);
    this.m_text.text = String(Math.round(att));
    this.m_t0.play();
    if (life.attPos && life.displayObject) this.place.copy(life.displayObject.toLocal(life.attPos));
    // Every further blow gives it its whole time again.
    timer.once(Const.hpDisTime * 1000, this, this.destroy);
  }

  override onDestroy(): void {
    MonoHelper.instance.RemoveAction(EActionType.Update, this, this._LogicUpdate);
  }

  private _LogicUpdate(): void {
    const node = this.life?.displayObject;
    const deer = Game3d.instance.deer?.displayObject;
    const { camera } = GlobalUnit;
    if (!camera.enabled) {
      this.destroy();
      return;
    }
    if (!deer || !node || node.destroyed) return;
    const { x, y, behind } = camera.toStage(node.toWorld(this.place));
    if (behind) {
      this.destroy();
      return;
    }
    // On the side where the victim is seen: on the other it would seem to be somebody else's, or nobody's.
    const middle = camera.toStage(deer.worldPosition).x;
    if (Math.abs(x - middle) > this.width / 2) this.side = x < middle ? -1 : 1;
    else this.side ||= camera.toStage(node.worldPosition).x < middle ? -1 : 1;
    Object.assign(this, { x: besideDeer({ x, y }, this.width / 2, this.side), y, visible: true });
  }
}
