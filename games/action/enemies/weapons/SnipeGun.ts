import type { Node3, Vector3 } from '#engine';
import { ZNUtils } from '../../framework/utils/ZNUtils';
import { EFaction } from '../../world/data/enums';
import { LayerDefine } from '../../world/data/LayerDefine';
import { NodeName } from '../../world/data/NodeName';
import { GlobalUnit } from '../../world/scene/GlobalUnit';
import { Gun } from './Gun';

const { Build, Car, Deer, Default, Ray } = LayerDefine;
const WALLS = Build | Default;

/** Fires only while its red line lies on the deer. */
export class SnipeGun extends Gun {
  /** Where the line ended last. */
  point3d: Vector3 | null = null;
  private ray: Node3 | null = null;

  override initData(): void {
    this.weaponScript.canAtt = false;
    this.ray = this.displayObject && ZNUtils.findChild(this.displayObject, NodeName.ray);
    this.faction = EFaction.enemy;
  }

  /**
   * Looks for the deer; true while it sees it. Who holds it must see the deer, too: a barrel can stick out of a wall, and
   * behind that no blow would reach him.
   */
  aimTarget(pos: Vector3 | null | undefined, holder?: Vector3): boolean {
    const from = this.ray?.worldPosition;
    if (!pos || !from) return false;
    const { attRange } = this.weaponConfig;
    if (from.distanceTo(pos) > attRange) {
      this.draw(0);
      return false;
    }
    const end = pos.clone().sub(from).setLength(attRange).add(from);
    const hit = GlobalUnit.s3d.physics.castRay(from, end, { group: Ray, mask: WALLS | Car | Deer });
    if (hit) this.point3d = hit.point;
    const chest = holder?.clone().setY(from.y);
    const isWalled =
      chest && GlobalUnit.s3d.physics.castRay(pos, chest, { group: Ray, mask: WALLS }) !== null;
    const seen = !isWalled && hit?.collider.group === Deer;
    if (!seen) this.weaponScript.canAtt = false;
    this.draw(hit?.distance ?? attRange);
    return seen;
  }

  /** ms until it could fire again. */
  attInterval(): number {
    return this.weaponScript.attInterval;
  }

  openAtt(): void {
    this.weaponScript.canAtt = true;
  }

  override stopAtt(): void {
    super.stopAtt();
    this.weaponScript.canAtt = false;
    this.draw(0);
  }

  private draw(length: number): void {
    if (this.ray) this.ray.scale.z = length;
  }
}
