import { MathUtils, type Node3, Quaternion, Script, Vector3 } from '#engine';
import { EDeerForm, ELifeState } from '../../world/data/enums';
import { LayerDefine } from '../../world/data/LayerDefine';
import type { IDeer } from '../../world/entity/roles';
import { findNeck } from './neckBones';

const WALLS = { group: LayerDefine.Ray, mask: LayerDefine.Build };
const HEAD_HEIGHT = 1.1;
/** Distances from the deer's middle to a wall: where the neck begins to lean, and where the body stops. */
const LEAN_FROM = 0.95;
const LEAN_FULL = 0.4;
const MAX_LEAN = 50;
/** Share of the rest of its way that the lean covers in a tick. */
const LEAN_SHARE = 0.3;
const [from, to, side] = [new Vector3(), new Vector3(), new Vector3()];
const turn = new Quaternion();

/** Leans the neck back before a wall: the head reaches further forward than the deer's collider. Only for the picture. */
export class NeckAtWalls extends Script<Node3> {
  deer!: IDeer;
  private bones: Node3[] = [];
  private lean = 0;

  /** How much of its reach the wall leaves to a neck that aims (0..1). */
  get room(): number {
    return 1 - this.lean / MAX_LEAN;
  }

  override onAwake(): void {
    this.bones = findNeck(this.owner);
  }

  override onPreRender(): void {
    const { deer, owner, bones } = this;
    if (deer.openBuwawa || deer.isDriving || deer.deerForm !== EDeerForm.Normal) {
      this.lean = 0;
      return;
    }
    this.lean += (this.wantedLean() - this.lean) * LEAN_SHARE;
    if (this.lean < 0.5) return;
    const [root, head] = [bones[0], bones.at(-1)!];
    const upright = head.worldQuaternion;
    side.set(1, 0, 0).applyQuaternion(owner.worldQuaternion);
    turn.setFromAxisAngle(side, -MathUtils.degToRad(this.lean));
    root.worldQuaternion = turn.multiply(root.worldQuaternion);
    head.worldQuaternion = upright;
  }

  private wantedLean(): number {
    const { deer, owner } = this;
    if (deer.lifeState === ELifeState.att) return 0; // a butt has to reach the wall
    from.copy(owner.worldPosition);
    from.y += HEAD_HEIGHT;
    to.copy(from).addScaledVector(owner.forward, LEAN_FROM);
    const wall = owner.world!.physics.castRay(from, to, WALLS);
    return wall ? MAX_LEAN * Math.min(1, MathUtils.inverseLerp(LEAN_FROM, LEAN_FULL, wall.distance)) : 0;
  }
}
