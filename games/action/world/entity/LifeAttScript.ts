import { type Node3, Script, timer, type Vector3 } from '#engine';
import { ELifeState } from '../data/enums';
import { DeerVo } from '../rules/DeerVo';
import { MonsterVo } from '../rules/MonsterVo';
import { GlobalUnit } from '../scene/GlobalUnit';
import type { LifeSprite } from './LifeSprite';

/** Range of a weapon that reaches everywhere. */
const ANYWHERE = -1;
/** Ticks of the deer's way that are kept: who is slow to aim shoots at where it was. */
const ROUTE_TICKS = 60;
const ATTACKING: readonly ELifeState[] = [ELifeState.att, ELifeState.attPuase, ELifeState.idleAtt];

/** Asks its owner to attack in every tick, as long as that is switched on and the target in reach. */
export class LifeAttScript extends Script<Node3> {
  autoAtt = false;
  attRange = ANYWHERE;
  openDelayedAim = false;
  /** Where the owner was a second ago. */
  beforeTimePos: Vector3 | null = null;
  private openRouteRecord = false;
  private readonly tempRoute: Vector3[] = [];
  private _self: LifeSprite | null = null;
  private _attAim: LifeSprite | null = null;

  setData(config: DeerVo | MonsterVo, sprite: LifeSprite, attAim: LifeSprite | null = null): void {
    const weapon = config instanceof MonsterVo ? config.weaponConfig : null;
    this.autoAtt = !!weapon;
    this.attRange = weapon?.attRange ?? ANYWHERE;
    this.openRouteRecord = config instanceof DeerVo;
    this._self = sprite;
    this._attAim = attAim;
  }

  startAtt(): void {
    this.autoAtt = true;
  }

  stopAtt(): void {
    this.autoAtt = false;
  }

  override onUpdate(): void {
    const { _self, _attAim } = this;
    if (!_self || timer.delta <= 0 || GlobalUnit.gameOverOrPause) return;
    // Police or a mecha arrive: nobody sees or steers the deer.
    if (GlobalUnit.viewPoliceBorn || !GlobalUnit.camera.enabled) return;
    if (this.openRouteRecord) this.record(_self.attedPos());
    if (!this.autoAtt) return;
    if (this.inReach()) _self.startAtt();
    else if (ATTACKING.includes(_self.lifeState)) _self.setMotion(ELifeState.walk, true);
    const aim = this.openDelayedAim && _attAim?.beforePos();
    if (aim) _self.aimTarget(aim);
  }

  private record(place: Vector3): void {
    this.tempRoute.push(place);
    if (this.tempRoute.length > ROUTE_TICKS) this.beforeTimePos = this.tempRoute.shift()!;
  }

  private inReach(): boolean {
    if (this.attRange === ANYWHERE) return true;
    return !!this._attAim && this.owner.worldPosition.distanceTo(this._attAim.pos()) < this.attRange;
  }
}
