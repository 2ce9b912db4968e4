import type { Vector3 } from '#engine';

/** A steering behaviour: one of the forces that move a pursuer. */
export interface ISteering {
  /** The factor of its force in the sum. */
  forceWight: number;
  /** False, with an error in the log, when it has no mover. */
  readonly forceEnable: boolean;
  /** Returns its force. The vector is reused by the next call. */
  AddForce(): Vector3;
}
