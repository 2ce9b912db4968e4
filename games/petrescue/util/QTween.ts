import { Ease, type EaseFunction, type Node3, Script, stopTweens, tween, type Vector3 } from '#engine';

type Callback = (caller: object | null) => void;

/** Tweens one property of its node. A node has one of each kind, so a new tween replaces the last one of its kind. */
abstract class QTween extends Script<Node3> {
  protected abstract readonly property: 'position' | 'euler' | 'scale';
  private ease: EaseFunction = Ease.linear;

  /** Starts the node's component of this kind, which is added on first use. Times are in seconds. */
  static DoTween<T extends QTween>(
    this: new () => T,
    node: Node3,
    from: Vector3,
    to: Vector3,
    seconds: number,
    delay = 0,
    callback: Callback | null = null,
    caller: object | null = null,
    ease: EaseFunction = Ease.linear,
  ): T {
    const component = node.getScript(this) ?? node.addScript(this);
    component.ease = ease;
    component.initParam(from, to, seconds, delay, callback, caller);
    return component;
  }

  initParam(
    from: Vector3,
    to: Vector3,
    seconds: number,
    delay = 0,
    callback: Callback | null = null,
    caller: object | null = null,
  ): void {
    const { owner, property, ease } = this;
    const onDone = (): void => {
      this.enabled = false;
      callback?.(caller);
    };
    stopTweens(owner, property);
    this.enabled = true;
    owner[property].copy(from);
    tween(owner, { [property]: to }, seconds * 1000, { delay: delay * 1000, ease, onDone });
  }

  /** Leaves the node as it is now. */
  stop(): void {
    stopTweens(this.owner, this.property);
    this.enabled = false;
  }
}

export class QTweenPosition extends QTween {
  protected readonly property = 'position';
}

/** Turns by local angles as they are given: from 270 to 360 is a quarter turn. */
export class QTweenRotation extends QTween {
  protected readonly property = 'euler';
}

export class QTweenScale extends QTween {
  protected readonly property = 'scale';
}
