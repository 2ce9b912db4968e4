import { MathUtils, type Node3, registerClass, Script, timer, Vector3 } from '#engine';
import { EFFECTS, type EffectName } from './recipes';
import { sizeAt } from './sizeAt';

const aim = new Vector3();

/** The script of an effect prefab: plays a recipe at its node when the node is shown. Emitted particles outlive the node. */
export class EffectScript extends Script<Node3> {
  /** Set by the prefab. */
  recipe!: EffectName;
  /** Plays again each time it has ended. */
  loop = false;
  /** The particles move with the node. */
  follows = false;
  /** Heading in degrees of a runner whose dust flies backwards; null aims the effect along the node's up axis. */
  heading: number | null = null;

  override onEnable(): void {
    this.play();
  }

  override onDisable(): void {
    timer.clearAll(this);
  }

  private play(): void {
    const { owner, heading } = this;
    const place = owner.worldPosition;
    if (heading === null) aim.set(0, 1, 0).applyQuaternion(owner.worldQuaternion);
    else aim.setFromSphericalCoords(1, Math.PI / 2, MathUtils.degToRad(heading + 180));
    const size = sizeAt(place) * owner.worldScale.x;
    const on = this.follows ? owner : undefined;
    const seconds = owner.world!.effects.play(EFFECTS[this.recipe], { place, aim, size, on });
    if (this.loop) timer.once(seconds * 1000, this, this.play);
  }
}

registerClass('EffectScript', EffectScript);
