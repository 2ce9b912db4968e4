import { type Node3, Vector3 } from '#engine';
import { PreRenderUpdate } from '../deer/PreRenderUpdate';
import { DragChain } from './DragChain';

const UP = new Vector3(0, 1, 0);

/** The boss throws its hand at the deer: the little brother of the deer's own neck. */
export class dogBossArmBone extends DragChain {
  private readonly updateCom: PreRenderUpdate;

  constructor(model: Node3) {
    super(model, ['Bip002 R Forearm', 'Bip002 R Hand']);
    this.updateCom = model.addScript(PreRenderUpdate);
    this.updateCom.onPreRenderFunc = () => this.onUpdate();
    this.Disable();
  }

  override Enable(): void {
    super.Enable();
    this.updateCom.enabled = true;
  }

  /** May come at any time. */
  Release(): void {
    this.letGo();
    this.Disable();
  }

  /** The clip has the arm again, and the boss stands upright. */
  Disable(): void {
    this.unregister();
    this.updateCom.enabled = false;
    this.model.euler.set(0, this.model.euler.y, 0);
  }

  private onUpdate(): void {
    this.snatch();
    this.face();
    const mirrored = this.model.worldPosition.multiplyScalar(2).sub(this._target);
    this.bones.forEach(({ node }, i) => {
      node.worldPosition = this.pointMasses[i + 1].currentPos;
    });
    this.bones.at(-1)!.node.lookAt(mirrored, UP);
  }
}
