import { type Node3, stopTweens, tween, type Vector3 } from '#engine';
import { Utils } from '../../framework/utils/Utils';
import { NodeName } from '../../world/data/NodeName';
import type { LifeSprite } from '../../world/entity/LifeSprite';
import { shotStart } from '../../world/entity/shotStart';
import { AudioManager } from '../../world/sound/AudioManager';
import { ESoundName } from '../../world/sound/ESoundName';
import { Bullet } from './Bullet';
import { Weapon } from './Weapon';

/** Metres by which it jumps back in the antlers, by the prefab of its model. */
const RECOIL: Record<string, number> = { handGun: 0.12, AK: 0.1, machine: 0.07, rifle: 0.22, LaserGun: 0.1 };
const RECOIL_MS = 110;

/** Fires one bullet at every blow. */
export class Gun extends Weapon {
  /** From the wearer to the muzzle, as it was when the attack began. */
  private muzzleOffset: Vector3 | null = null;

  override initData(): void {
    this.flash(false);
  }

  override wear(lifeSprite: LifeSprite, wearNode: Node3): void {
    super.wear(lifeSprite, wearNode);
    AudioManager.instance.playSound(ESoundName.wearGun);
  }

  /** The deer attacks with its neck turned to the aim; when the shot leaves, the neck has its clip's pose again. */
  override att(pos?: Vector3 | null, sound?: boolean): boolean | undefined {
    const begins = super.att(pos, sound);
    if (begins && this._lifeSprite) this.muzzleOffset = this.muzzlePos()?.sub(this._lifeSprite.pos()) ?? null;
    return begins;
  }

  override takeOff(): void {
    this.stopAtt();
    if (this.displayObject) stopTweens(this.displayObject.position); // the recoil
    super.takeOff();
  }

  override stopAtt(): void {
    super.stopAtt();
    this.flash(false);
  }

  protected override _att(pos: Vector3 | null): void {
    const from = this.launchPos();
    if (!from || !pos) return;
    void this._createBullet().startAtt(from, Utils.direOneDisV3(pos, from));
    this.flash(true);
    this.kick();
  }

  protected _createBullet(): Bullet {
    return new Bullet(this.weaponConfig, this.faction);
  }

  /** Where a shot starts; null without a muzzle. */
  protected launchPos(): Vector3 | null {
    const muzzle = this.muzzlePos();
    if (!muzzle) console.error('不存在枪口位置', this.weaponConfig.weaponPrefabName);
    const { _lifeSprite: wearer, muzzleOffset } = this;
    return wearer && muzzleOffset ? shotStart(wearer.pos().add(muzzleOffset), wearer.attedPos()) : muzzle;
  }

  /** Only when worn: then it rests at the origin of its place. */
  private kick(): void {
    const place = this._lifeSprite && this.displayObject?.position;
    if (!place) return;
    place.z = -(RECOIL[this.weaponConfig.weaponPrefabName] ?? 0.1);
    tween(place, { z: 0 }, RECOIL_MS);
  }

  private flash(on: boolean): void {
    for (const name of [NodeName.zdke, NodeName.qHuo]) {
      const part = this.displayObject?.child(name);
      if (part) part.active = on;
    }
  }
}
