import { type EaseFunction, type Node3, stopTweens, tween, type Vector3 } from '#engine';

interface Way {
  from: Vector3;
  to: Vector3;
  seconds: number;
  /** Seconds until it begins. */
  delay?: number;
  ease?: EaseFunction;
  callback?: () => void;
}

/** A new one of the same kind takes over from the last. */
function carry(node: Node3, property: 'position' | 'euler' | 'scale', way: Way): void {
  const { from, to, seconds, delay = 0, ease, callback } = way;
  stopTweens(node, property);
  node[property].copy(from);
  tween(node, { [property]: to }, seconds * 1000, { delay: delay * 1000, ease, onDone: callback });
}

export class QTweenPosition {
  static DoTween(node: Node3, way: Way): void {
    carry(node, 'position', way);
  }

  /** Leaves the node where it is. */
  static stop(node: Node3): void {
    stopTweens(node, 'position');
  }
}

/** Turns by local angles as they are given: from 270 to 360 is a quarter turn. */
export class QTweenRotation {
  static DoTween(node: Node3, way: Way): void {
    carry(node, 'euler', way);
  }

  static stop(node: Node3): void {
    stopTweens(node, 'euler');
  }
}

export class QTweenScale {
  static DoTween(node: Node3, way: Way): void {
    carry(node, 'scale', way);
  }

  static stop(node: Node3): void {
    stopTweens(node, 'scale');
  }
}
