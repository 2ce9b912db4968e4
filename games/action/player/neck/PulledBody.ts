import { Body, Collider, Node3, Quaternion, Vector3 } from '#engine';
import { LayerDefine } from '../../world/data/LayerDefine';

const SOLID = LayerDefine.Plane | LayerDefine.Build | LayerDefine.Car;
const STIFFNESS = 3000;
/** Without it the body would swing for ever; and whoever is pulled through a whole street must not tear through it. */
const DAMPING = 700;
const MAX_FORCE = 40_000;
/** The pull up to a perch: its pace (1/s), how little it swings there (1 = not at all), and its limit (m/s²). */
const PERCH_FREQUENCY = 10;
const PERCH_DAMPING = 0.85;
const MAX_ACCELERATION = 230;
const GRAVITY = 20;
/** How far in front of a wall the way up leads, and how high above its edge. */
const OFF_WALL = 1;
const ABOVE_EDGE = 1.4;

/** What the long neck pulls: a body without legs, which the deer follows. */
export class PulledBody {
  private readonly node: Node3;
  /** Where it is to lie, if the head has caught a roof. */
  private perch: Vector3 | null = null;
  private readonly edge = new Vector3();

  constructor(level: Node3, mass: number) {
    this.node = level.add(new Node3('deerFollow'));
    this.node.active = false;
    this.node.addComponent({
      type: 'collider',
      group: LayerDefine.Deer,
      mask: SOLID,
      friction: 0, // or it hangs on every window sill
      shapes: [{ kind: 'capsule', radius: 0.35, height: 1, center: [0, 0.45, 0] }],
    });
    this.node.addComponent({
      type: 'body',
      mass,
      kinematic: true,
      gravity: [0, -GRAVITY, 0],
      angularDamping: 0.6,
      linearDamping: 0.3,
      fast: true,
    });
  }

  get place(): Vector3 {
    return this.node.worldPosition;
  }

  get velocity(): Vector3 {
    return this.body.velocity;
  }

  /** `caught`: what the head has hold of. `way`: to there along the ground. */
  start(here: Vector3, caught: Vector3, way: Vector3, perch: Vector3 | null): void {
    this.perch = perch;
    this.node.active = true;
    // Nothing on its way keeps it from a roof: eaves, signs and crowns would.
    this.node.get(Collider)!.mask = perch ? 0 : SOLID;
    this.body.kinematic = false;
    this.body.place(here.clone().setY(here.y + 0.05), new Quaternion());
    if (perch)
      this.edge
        .copy(caught)
        .addScaledVector(way, -OFF_WALL)
        .setY(perch.y + ABOVE_EDGE);
  }

  stop(): void {
    this.body.kinematic = true;
    this.node.active = false;
  }

  /** One tick: to its perch, or after the end of the chain. */
  pull(chainEnd: Vector3): void {
    const { body, place, perch, edge } = this;
    if (perch) {
      // Up in front of the wall first, then in over the edge.
      const force = (place.y < perch.y ? edge : perch)
        .clone()
        .sub(place)
        .multiplyScalar(PERCH_FREQUENCY * PERCH_FREQUENCY);
      force
        .addScaledVector(body.velocity, -2 * PERCH_DAMPING * PERCH_FREQUENCY)
        .clampLength(0, MAX_ACCELERATION);
      force.y += GRAVITY;
      body.push(force.multiplyScalar(body.mass));
      return;
    }
    const force = chainEnd.clone().sub(place).multiplyScalar(STIFFNESS);
    body.push(force.addScaledVector(body.velocity, -DAMPING).clampLength(0, MAX_FORCE));
  }

  destroy(): void {
    this.node.destroy();
  }

  private get body(): Body {
    return this.node.get(Body)!;
  }
}
