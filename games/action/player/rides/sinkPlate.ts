import { type Node3, tween } from '#engine';
import { cast } from '../../world/entity/cast';

/** How far the plate sinks (metres). */
const DEPTH = 0.7;
const SINK_MS = 1000;

/** A plate gives way under whoever steps on it. Once both are down, the mecha comes. */
export function sinkPlate({ position }: Node3): void {
  tween(position, { y: position.y - DEPTH }, SINK_MS, { onDone: () => cast.MechaBorn?.Check() });
}
