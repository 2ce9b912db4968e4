import { type Node3, Vector3 } from '#engine';
import { NodeName } from '../../world/data/NodeName';
import { EFFECTS } from '../../world/effects/recipes';
import { GlobalUnit } from '../../world/scene/GlobalUnit';

/** Metres a second sideways from which tyres smoke, and ticks between two puffs. */
const MIN_SMOKE_SPEED = 3;
const PUFF_EVERY = 3;

/** Dust behind the rear wheels of a car that slides. */
export class Skid {
  private ticks = 0;

  /** A tick in which the car slides sideways. */
  slide(car: Node3, speed: number): void {
    if (speed < MIN_SMOKE_SPEED || ++this.ticks % PUFF_EVERY) return;
    const aim = car.forward.negate().add(new Vector3(0, 0.4, 0));
    for (const { worldPosition: place } of car.child(NodeName.bTyre)?.children ?? []) {
      place.y = car.worldPosition.y + 0.1;
      GlobalUnit.s3d.effects.play(EFFECTS.skid, { place, aim });
    }
  }
}
