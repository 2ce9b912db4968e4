import { type Node3, Script } from '#engine';
import type { DeerArms } from './DeerArms';

/** The clip of the wild punches calls `fight` where the first one lands. */
export class Fight extends Script<Node3> {
  arms!: DeerArms;

  fight(): void {
    this.arms.attStepOneAtt();
  }
}
