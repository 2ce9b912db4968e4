import type { Node3 } from '#engine';

/** A hinge platform gives way: its animator sits two levels above the part that is touched. */
export function tipPlatform(touched: Node3): void {
  touched.parent?.parent?.animator?.play('HingePlatform');
}
