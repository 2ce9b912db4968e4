import { type Node3, Vector3 } from '#engine';

/** Left of here (the tool's own x) the handle begins to lie over the nail, and over this way it swings out. */
const NAIL_X = -0.015;
const WAY = 0.04;
/** The nail's middle, and how far above and below it the handle is out of the way. */
const NAIL_Z = 0.318;
const HALF = 0.022;
/** Degrees towards the nail's tip, and towards the hand. */
const UP = 62;
const DOWN = 30;
/** Right of the nail it points this far towards the player, so that its painted grip is on the screen. */
const BESIDE = 48;
const EASE = 0.22;

/** A tool's handle points to the right: where its head goes left of the nail, it swings aside around the head. */
export class HandleSwing {
  private readonly start: Vector3;
  private readonly yaw: number;
  private turn = -BESIDE;

  constructor(
    /** The node that follows the finger. */
    private readonly tool: Node3,
    /** The tool's body, right below. */
    private readonly body: Node3,
    /** The middle of the head, seen from the tool. */
    private readonly head: Vector3,
  ) {
    this.start = body.position.clone().sub(head);
    this.yaw = body.euler.y;
  }

  /** At every tick; `rest` = back to how it is held. */
  follow(rest: boolean): void {
    const { x, z } = this.tool.position;
    const left = within((NAIL_X - x) / WAY, 0, 1);
    const above = within((NAIL_Z - z) / HALF, -1, 1);
    const wanted = rest ? 0 : left * above * (above > 0 ? UP : DOWN) - (1 - left) * BESIDE;
    this.turn += (wanted - this.turn) * EASE;
    this.body.euler.y = this.yaw + this.turn;
    this.body.position
      .copy(this.start)
      .applyAxisAngle(UPWARDS, (this.turn * Math.PI) / 180)
      .add(this.head);
  }
}

const UPWARDS = new Vector3(0, 1, 0);
const within = (value: number, low: number, high: number): number => Math.min(high, Math.max(low, value));
