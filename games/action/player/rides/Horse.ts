import { Animator, type Contact, type Node3 } from '#engine';
import { EFaction, ELifeState } from '../../world/data/enums';
import { LayerDefine } from '../../world/data/LayerDefine';
import { NodeName } from '../../world/data/NodeName';
import type { ColliderTrigger } from '../../world/entity/ColliderTrigger';
import { GlobalUnit } from '../../world/scene/GlobalUnit';
import { AudioManager } from '../../world/sound/AudioManager';
import { ESoundName } from '../../world/sound/ESoundName';
import type { Deer } from '../deer/Deer';
import { Footstep } from '../deer/Footstep';
import type { Ride } from './Car';
import { HorseFootStep } from './HorseFootStep';
import { HorseMoveScript } from './HorseMoveScript';
import { Mount } from './Mount';

/** Stands about until the deer climbs on. */
export class Horse extends Mount {
  override readonly kind: Ride = 'horse';
  override readonly hasStirrups = true;
  onWater = false;
  deerMaster: Deer | null = null;
  protected readonly clips = [
    ELifeState.idle,
    ELifeState.run,
    ELifeState.runL,
    ELifeState.runR,
    ELifeState.walkL,
    ELifeState.walkR,
    ELifeState.walkBack,
  ];
  declare protected legs: HorseMoveScript;

  protected get ani(): Animator {
    return this.displayObject!.child(0)!.get(Animator)!;
  }

  protected override _init(node: Node3): void {
    super._init(node);
    const model = node.child(0)!;
    model.addScript(Footstep);
    model.addScript(HorseFootStep, { horse: this });
    this.legs = node.addScript(HorseMoveScript, { ride: this });
  }

  riding(deer: Deer): void {
    AudioManager.instance.playSound(ESoundName.horseRide);
    this.legs.setMoveType();
    this.faction = EFaction.friendly;
    this.deerMaster = deer;
  }

  disRiding(): void {
    this.legs.downHorse();
    AudioManager.instance.playSound(ESoundName.horseStop);
    this.faction = EFaction.enemy;
    this.deerMaster = null;
    GlobalUnit.carEularY = undefined;
  }

  override onCollisionStay(_trigger: ColliderTrigger, { collider }: Contact): void {
    if (collider.group === LayerDefine.Plane) this.onWater = collider.node.name.includes(NodeName.swim);
  }
}
