import { Ease, type EaseFunction, type Node3, Script, timer, Vector3 } from '#engine';

/** Carries one quality of a 3D node from one value to another. A new one of the same kind takes over from the last. */
abstract class QTween extends Script<Node3> {
  private readonly from = new Vector3();
  private readonly to = new Vector3();
  private readonly now = new Vector3();
  private duration = 0;
  private executeTime = 0;
  private ease: EaseFunction = Ease.linear;

  protected abstract apply(value: Vector3): void;

  initParam(from: Vector3, to: Vector3, seconds: number, ease: EaseFunction): void {
    this.from.copy(from);
    this.to.copy(to);
    this.duration = seconds;
    this.ease = ease;
    this.executeTime = 0;
    this.enabled = true;
  }

  /** Leaves the node where it is. */
  stop(): void {
    this.enabled = false;
  }

  override onUpdate(): void {
    this.executeTime += timer.delta / 1000;
    if (this.executeTime < this.duration) {
      const progress = this.ease(this.executeTime / this.duration);
      this.apply(this.now.lerpVectors(this.from, this.to, progress));
      return;
    }
    this.apply(this.to);
    this.stop();
  }
}

interface Way {
  from: Vector3;
  to: Vector3;
  seconds: number;
  ease?: EaseFunction;
}

function tweenOf(type: new () => QTween, node: Node3, { from, to, seconds, ease = Ease.linear }: Way): void {
  (node.getScript(type) ?? node.addScript(type)).initParam(from, to, seconds, ease);
}

export class QTweenPosition extends QTween {
  static DoTween(node: Node3, way: Way): void {
    tweenOf(QTweenPosition, node, way);
  }

  protected apply(value: Vector3): void {
    this.owner.position.copy(value);
  }
}

/** Turns by local angles as they are given: from 270 to 360 is a quarter turn. */
export class QTweenRotation extends QTween {
  static DoTween(node: Node3, way: Way): void {
    tweenOf(QTweenRotation, node, way);
  }

  protected apply(value: Vector3): void {
    this.owner.euler.copy(value);
  }
}
