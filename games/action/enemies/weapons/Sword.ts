import { type Node3, timer } from '#engine';
import { OimoManager, type Rig } from '../../player/physics/OimoManager';
import { LayerDefine } from '../../world/data/LayerDefine';
import type { LifeSprite } from '../../world/entity/LifeSprite';
import { AudioManager } from '../../world/sound/AudioManager';
import { ESoundName } from '../../world/sound/ESoundName';
import { Weapon } from './Weapon';

const { Build, Car, Plane } = LayerDefine;
const BODY = { group: LayerDefine.Weapon, mask: Plane | Build | Car };
/** By then it has come to rest, and loses its body: each body keeps the colliders around it in the physics step. */
const FALL_MS = 4000;

/** For the wild deer's hand. Lying in the world, it falls onto whatever is below it. */
export class Sword extends Weapon {
  private oimoRig: Rig | null = null;

  override initData(): void {
    this.drop();
  }

  catch(_hand: Node3): void {
    AudioManager.instance.playSound(ESoundName.pickSword);
  }

  putDowned(): void {
    this.drop();
  }

  override wear(lifeSprite: LifeSprite, wearNode: Node3): void {
    this.closeRig();
    super.wear(lifeSprite, wearNode);
  }

  override takeOff(): void {
    super.takeOff();
    this.drop();
  }

  /** It may have lain on the house that has gone. */
  override TyrFailOnBuildDestory(): void {
    if (!this.oimoRig) this.drop();
  }

  closeRig(): void {
    OimoManager.instance.RemoveRig(this.oimoRig);
    this.oimoRig = null;
  }

  override dispose(): void {
    this.closeRig();
    super.dispose();
  }

  /** Lets a lying sword fall from where it is now. */
  private drop(): void {
    if (!this.lies || !this.displayObject) return;
    this.closeRig();
    this.oimoRig = OimoManager.instance.CreateBoxFromObj(this.displayObject, BODY);
    timer.once(FALL_MS, this, this.closeRig);
  }
}
