import { timer, Vector3 } from '#engine';
import { ZNUtils } from '../../framework/utils/ZNUtils';
import { EFaction } from '../../world/data/enums';
import { LayerDefine } from '../../world/data/LayerDefine';
import { NodeName } from '../../world/data/NodeName';
import { LifeSprite } from '../../world/entity/LifeSprite';
import { entityOf } from '../../world/entity/owners';
import { Game3d } from '../../world/scene/Game3d';
import { GlobalUnit } from '../../world/scene/GlobalUnit';
import { AudioManager } from '../../world/sound/AudioManager';
import { LaserEye } from './LaserEye';
import { Weapon } from './Weapon';

const { Build, Car, Deer, Plane, Ray } = LayerDefine;
/** The beams reach past what they aim at. */
const OVERSHOOT = 10;
const SOUND_EVERY_MS = 300;
const VOLUME = 0.3;

/** Two eyes with a beam each. Their owner aims them, by `aimTarget`, while they are open. */
export class Laser extends Weapon {
  private eyes: LaserEye[] = [];
  private _laserAtt = false;
  private soundCount = 200;

  override initData(): void {
    const node = this.displayObject!;
    this.eyes = [NodeName.laser1, NodeName.laser2]
      .map((name) => ZNUtils.findChild(node, name))
      .filter((eye) => eye !== null)
      .map((eye) => new LaserEye(eye));
  }

  protected override _att(): void {
    for (const eye of this.eyes) eye.open = true;
    this._laserAtt = true;
  }

  /** Every tick while it strikes. True when a beam lies on the deer, which it hurts and flings. */
  aimTarget(pos: Vector3 | null | undefined): boolean {
    if (!pos || !this._laserAtt) return false;
    this.soundCount += timer.delta;
    const hits = this.eyes.map((eye) => this.rayToPos(eye, pos));
    const { deer } = Game3d.instance;
    if (!deer || !hits.includes(true)) return false;
    deer.atted(this.weaponConfig.att);
    deer.flyed(this.displayObject!.worldPosition);
    return true;
  }

  override stopAtt(): void {
    super.stopAtt();
    for (const eye of this.eyes) eye.open = false;
  }

  private rayToPos(eye: LaserEye, pos: Vector3): boolean {
    const from = eye.node.worldPosition;
    const way = new Vector3().subVectors(pos, from);
    const end = from.clone().add(way.setLength(way.length() + OVERSHOOT));
    const hit = GlobalUnit.s3d.physics.castRay(from, end, { group: Ray, mask: Build | Car | Deer | Plane });
    const onGround = hit?.collider.group === Plane;
    eye.shine(hit?.point ?? end, hit !== null, onGround);
    if (onGround && this.soundCount >= SOUND_EVERY_MS) {
      this.soundCount = 0;
      AudioManager.instance.playSound('laser', 1, undefined, 0, VOLUME);
    }
    if (!hit) return false;
    const rider = entityOf(hit.collider);
    const inCar =
      hit.collider.group === Car && rider instanceof LifeSprite && rider.faction === EFaction.friendly;
    return hit.collider.group === Deer || inCar;
  }
}
