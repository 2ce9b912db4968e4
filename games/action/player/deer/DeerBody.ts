import { Body, Collider, type Node3, Vector3 } from '#engine';
import { LayerDefine } from '../../world/data/LayerDefine';
import type { DeerMoveScript } from './DeerMoveScript';

/** On its feet; thrown about by physics; lying where it is; in the mecha; or without any body, while something carries it. */
type Mode = 'walk' | 'loose' | 'still' | 'pilot' | 'none';

/** Lying on a roof it doesn't slide off. */
const LYING_FRICTION = 2.5;

/** Damping of a limp body in the air, and of one that drags along the ground: a log would roll to the end of the town. */
const IN_AIR = { linearDamping: 0, angularDamping: 0.4 };
const ON_GROUND = { linearDamping: 2.5, angularDamping: 4 };
/** From its middle down: nearer than this it drags. */
const FLOOR_BELOW = 0.65;
const MIDDLE = [0, 0.52, 0] as const;
/** On a slope the floor may be higher there than it was at its feet. */
const FLOOR_ABOVE = 0.7;
const FLOORS = {
  group: LayerDefine.Ray,
  mask: LayerDefine.Plane | LayerDefine.Build | LayerDefine.Car,
};

/** Four balls in a row of two by two: it can lie on nothing but its side. On the shape that it walks with it stands on its nose. */
const LIMP: Collider['shapes'] = [0.27, 0.73].flatMap((y) =>
  [-0.3, 0.3].map((z) => ({ kind: 'sphere' as const, radius: 0.25, center: [0, y, z] as const })),
);

/** In the mecha it is a trigger that reaches down to the mecha's feet, and meets only pick-ups: blows hit the mecha. */
const PILOT: Collider['shapes'] = [{ kind: 'capsule', radius: 0.9, height: 4, center: [0, -0.9, 0] }];
const PICK_UPS = LayerDefine.Default;

/** The deer's one body in all its conditions. */
export class DeerBody {
  private now: Mode = 'none';
  /** Shape while it stands or walks. */
  private readonly upright: Collider['shapes'];
  private readonly mask: number;

  constructor(
    private readonly model: Node3,
    private readonly moveScript: DeerMoveScript,
  ) {
    this.upright = model.get(Collider)!.shapes;
    this.mask = model.get(Collider)!.mask;
    moveScript.setMoveType();
    this.mode = 'walk';
  }

  get mode(): Mode {
    return this.now;
  }
  set mode(mode: Mode) {
    if (mode === this.now) return;
    this.now = mode;
    const { model } = this;
    this.moveScript.openCharacter(mode === 'walk');
    const collider = model.get(Collider)!;
    collider.shapes = mode === 'loose' ? LIMP : mode === 'pilot' ? PILOT : this.upright;
    collider.trigger = mode === 'pilot';
    collider.mask = mode === 'pilot' ? PICK_UPS : this.mask;
    collider.enabled = mode !== 'none';
    collider.friction = mode === 'loose' ? LYING_FRICTION : 0.5;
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

  /** Call it now and then while it is loose: on the ground it comes to rest. */
  drag(): void {
    const { model } = this;
    const middle = model.toWorld(new Vector3(...MIDDLE));
    const floor = model.world!.physics.castRay(middle, middle.clone().setY(middle.y - FLOOR_BELOW), FLOORS);
    Object.assign(model.get(Body)!, floor ? ON_GROUND : IN_AIR);
  }

  /** Upright. Thrown about, it gets up where its middle lies: about its feet it would turn into the car beside it. */
  straighten(): void {
    const { model } = this;
    if (this.now !== 'loose') {
      model.euler.set(0, model.euler.y, 0);
      return;
    }
    const middle = model.toWorld(new Vector3(...MIDDLE));
    model.euler.set(0, model.euler.y, 0);
    const from = middle.clone().setY(middle.y + FLOOR_ABOVE);
    const floor = model.world!.physics.castRay(from, middle.clone().setY(middle.y - FLOOR_BELOW), FLOORS);
    model.worldPosition = middle.setY(floor ? floor.point.y + 0.05 : middle.y - MIDDLE[1]);
  }

  /** Spins it by chance; `over`: the range of its somersaults (radians a second). */
  tumble(over: number): void {
    this.model.get(Body)!.angularVelocity = new Vector3(dice(over), dice(10), dice(over));
  }
}

const dice = (range: number): number => (0.5 - Math.random()) * range;
