import { Animator, Ease, timer, type Vector3 } from '#engine';
import { ZNUtils } from '../../framework/utils/ZNUtils';
import { Const } from '../../world/data/Const';
import { ELifeState, ETaskType } from '../../world/data/enums';
import { EEventScene } from '../../world/events/EEventScene';
import { MesManager } from '../../world/events/MesManager';
import { SnipeGun } from '../weapons/SnipeGun';
import { Police } from './Police';

/** Looks for the deer with a red line, and fires when it stands in it for a moment. */
export class Rabbit extends Police {
  /** It has the deer in its sights, and doesn't move. */
  private _startJuji = false;

  protected override initData(): void {
    this._policeMove!.openRotate = false;
    this._attScript!.openDelayedAim = true;
  }

  protected override animator(): Animator | null {
    const model = ZNUtils.findChild(this.displayObject!, 'tu_mox');
    return model?.get(Animator) ?? super.animator();
  }

  /** Every tick, with where the deer was a second ago. */
  override aimTarget(pos: Vector3): void {
    const gun = this.initWeapon;
    if (!(gun instanceof SnipeGun) || gun.attInterval() > 0 || !this.displayObject) return;
    const { position } = this.displayObject;
    this.displayObject.lookAt(pos.clone().setY(position.y));
    gun.displayObject?.lookAt(pos);
    const sees = gun.aimTarget(pos, this.attedPos());
    if (sees === this._startJuji) return;
    this._startJuji = sees;
    if (this._policeMove) this._policeMove.openFollow = !sees;
    if (sees) timer.loop(Const.rabitAimTime, this, this.openAtt);
    else {
      timer.clear(this, this.openAtt);
      if (this.lifeState === ELifeState.att) this.setMotion(ELifeState.walk, true); // after the deer again
    }
  }

  /** Not before the next look: opened while it rests, the gun would fire at a deer that has gone, and hold it for ever. */
  private openAtt(): void {
    const gun = this.initWeapon;
    if (gun instanceof SnipeGun && gun.attInterval() <= 0) gun.openAtt();
  }

  override die(): void {
    super.die();
    timer.clearAll(this);
    MesManager.instance.event3d(EEventScene.TaskChange, ETaskType.rabbitPolice);
    this.shrink(200, Ease.elasticInOut);
  }
}
