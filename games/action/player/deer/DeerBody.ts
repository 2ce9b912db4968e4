import { Body, Collider, type Node3, Vector3, Walker } from '#engine';

/** On its feet; thrown about by physics; lying where it is; or without any body, while something carries it. */
type Mode = 'walk' | 'loose' | 'still' | 'none';

/** Lying on a roof it doesn't slide off. */
const CLINGS = 2.5;

/** Degrees on which it finds a hold: the steepest roofs. */
const ROOFS = 52;

/** The deer's one body in all its conditions. */
export class DeerBody {
  private now: Mode = 'none';

  constructor(private readonly model: Node3) {
    model.addComponent({ type: 'walker', step: 0.3, slope: ROOFS });
    this.mode = 'walk';
  }

  get mode(): Mode {
    return this.now;
  }
  set mode(mode: Mode) {
    if (mode === this.now) return;
    this.now = mode;
    const { model } = this;
    model.get(Walker)!.enabled = mode === 'walk';
    const collider = model.get(Collider)!;
    collider.enabled = mode !== 'none';
    collider.friction = mode === 'loose' ? CLINGS : 0.5;
    model.get(Body)!.kinematic = mode !== 'loose';
  }

  get mass(): number {
    return this.model.get(Body)!.mass;
  }

  /** Only while it is loose. */
  get velocity(): Vector3 {
    return this.model.get(Body)!.velocity;
  }
  set velocity(to: Vector3) {
    this.model.get(Body)!.velocity = to;
  }

  /** Metres per second², up is positive. */
  set gravity(y: number) {
    this.model.get(Body)!.gravity = new Vector3(0, y, 0);
  }

  /** Spins it by chance; `over`: the range of its somersaults (radians a second). */
  tumble(over: number): void {
    this.model.get(Body)!.angularVelocity = new Vector3(dice(over), dice(10), dice(over));
  }
}

const dice = (range: number): number => (0.5 - Math.random()) * range;
