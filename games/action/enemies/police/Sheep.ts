import { Animator, Ease, Particles } from '#engine';
import { ZNUtils } from '../../framework/utils/ZNUtils';
import { ELifeState, ETaskType } from '../../world/data/enums';
import { NodeName } from '../../world/data/NodeName';
import { EEventScene } from '../../world/events/EEventScene';
import { MesManager } from '../../world/events/MesManager';
import { AudioManager } from '../../world/sound/AudioManager';
import { ESoundName } from '../../world/sound/ESoundName';
import { Police } from './Police';

/** Comes in crowds, with a baton that is seen only while it swings. */
export class Sheep extends Police {
  private _attAni: Animator | null = null;
  private _attEff: Particles | null = null;

  protected override initData(): void {
    const node = this.displayObject!;
    const baton = ZNUtils.findChild(node, this.monsterVo.weaponConfig!.weaponNode);
    this._attAni = baton?.get(Animator) ?? null;
    this._attEff = node.child(NodeName.attEff)?.get(Particles) ?? null;
    this.initWeapon?.view(false);
  }

  /** The body runs on by itself; only the baton obeys. */
  override stateChange(): void {
    const attacks = this.lifeState === ELifeState.att;
    this.initWeapon?.view(attacks);
    if (attacks) {
      this._attAni?.play('att', { fade: 0 });
      this._attEff?.play();
    }
    if (this.lifeState === ELifeState.atted || this.ani?.has(this.lifeState)) super.stateChange();
  }

  override canCatched(): boolean {
    return this.isDie();
  }

  override die(): void {
    super.die();
    AudioManager.instance.playSound(ESoundName.sheepDie);
    MesManager.instance.event3d(EEventScene.TaskChange, ETaskType.killSheep);
    this.shrink(400, Ease.linear);
  }
}
