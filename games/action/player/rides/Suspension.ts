import { MathUtils, type Node3 } from '#engine';

/** Nodes of the bodywork, which sways on the wheels. */
const SHELL = ['near', 'chedeng', 'tou'];
/** A motorbike leans as a whole, with its rider, and into the bend. */
const BIKE = [...SHELL, 'FTyres', 'BTyres', 'ride'];
const INTO_THE_BEND = -3;
/** Degrees for each metre per second², and how far it gives at most. */
const PITCH = 0.16;
const ROLL = 0.24;
const MAX_TILT = 7;
/** Pull and friction in a tick of a spring that swings over once. */
const STIFFNESS = 0.06;
const DAMPING = 0.8;

/** Gives a car weight: it leans out of bends, sits down when it pulls away and dives when it brakes. Only the picture. */
export class Suspension {
  /** The swaying nodes, each with its angles at rest. */
  private readonly parts: readonly { euler: Node3['euler']; x: number; z: number }[];
  private readonly lean: number;
  private readonly tilt = { x: 0, z: 0 };
  private readonly swing = { x: 0, z: 0 };

  constructor(car: Node3) {
    const isBike = car.child('ride') !== null;
    this.lean = isBike ? INTO_THE_BEND * ROLL : ROLL;
    this.parts = (isBike ? BIKE : SHELL).flatMap((name) => {
      const euler = car.child(name)?.euler;
      return euler ? { euler, x: euler.x, z: euler.z } : [];
    });
  }

  /** A tick: how hard it is pushed forward, and to its left (metres per second²). */
  give(ahead: number, left: number): void {
    this.spring('x', -PITCH * ahead);
    this.spring('z', this.lean * left);
    for (const { euler, x, z } of this.parts) {
      euler.x = x + this.tilt.x;
      euler.z = z + this.tilt.z;
    }
  }

  private spring(axis: 'x' | 'z', wanted: number): void {
    const most = axis === 'z' && this.lean < 0 ? -INTO_THE_BEND * MAX_TILT : MAX_TILT;
    const { tilt, swing } = this;
    swing[axis] = (swing[axis] + (MathUtils.clamp(wanted, -most, most) - tilt[axis]) * STIFFNESS) * DAMPING;
    tilt[axis] += swing[axis];
  }
}
