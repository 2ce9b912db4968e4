import { type Node3, Script, Vector3 } from '#engine';
import { ELifeState } from '../../world/data/enums';
import type { Deer } from './Deer';
import { EDeerAniName } from './EDeerAniName';

const ABOVE_GROUND = 0.03;
/** At this height it would be gone; but it never gets smaller than `MIN_SIZE`. */
const FADE_HEIGHT = 5;
const MIN_SIZE = 0.3;
const CLIPS_WITHOUT: readonly string[] = [EDeerAniName.Doll_1, EDeerAniName.Doll_2, EDeerAniName.riding];

/** The patch of dusk under the deer: stays on the ground while the deer jumps. */
export class ShadowFollow extends Script<Node3> {
  deer!: Deer;
  private readonly initScale = new Vector3();

  override onAwake(): void {
    this.initScale.copy(this.owner.scale);
  }

  override onLateUpdate(): void {
    const { deer, owner } = this;
    const model = deer.displayObject;
    if (!model) return;
    const place = model.worldPosition;
    const ground = owner.worldPosition.y;
    const jumps = deer.lifeState === ELifeState.jump;
    owner.worldPosition = place.setY(jumps ? ground : place.y + ABOVE_GROUND);
    owner.euler.set(0, model.euler.y, 0);
    owner.scale.copy(this.initScale).multiplyScalar(this.sizeAt(jumps ? model.worldPosition.y - ground : 0));
  }

  private sizeAt(height: number): number {
    if (height < 0 || !this.deer.displayObject!.active || CLIPS_WITHOUT.includes(this.deer.aniName)) return 0;
    return Math.max(MIN_SIZE, Math.min(1, (FADE_HEIGHT - height) / FADE_HEIGHT));
  }
}
