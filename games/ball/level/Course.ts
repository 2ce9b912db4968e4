import { Body, type Node3, type Vector3 } from '#engine';
import { PushBallScript } from '../ball/PushBallScript';
import { GameGlobals } from '../GameGlobals';
import { flat } from './aim';

const PUSH_BOXES = ['PushBox', 'PushBox3', 'PushBox7', 'PushBox13'];

/** One course of a scene: its named places, and the loose things that are put into it. */
export class Course {
  readonly start: Node3;
  /** Checkpoint groups in course order. */
  readonly spawns: readonly Node3[];
  readonly gateRing: Node3 | null;
  private readonly goal: Vector3;

  constructor(readonly root: Node3) {
    this.start = root.child('PlayerStart')!;
    this.spawns = this.props('Spawn');
    this.gateRing = GameGlobals.getNodeByName(root, 'gate_ring');
    this.goal = flat(GameGlobals.getNodeByName(root, 'Finish')!.worldPosition);
  }

  /** Children of a holder under the course's props. */
  private props(holder: string): readonly Node3[] {
    return this.root.child('Level')?.child('daoju')?.child(holder)?.children ?? [];
  }

  putPushBalls(scene: Node3): void {
    for (const spot of this.props('PushBall')) {
      const ball = GameGlobals.models!.node('PushBall')!.clone(scene);
      ball.worldPosition = spot.worldPosition;
      ball.addScript(PushBallScript);
    }
  }

  /** A spot takes the box of its own name; other names stay empty. */
  putPushBoxes(scene: Node3): void {
    for (const spot of this.props('PushBox')) {
      if (!PUSH_BOXES.includes(spot.name)) continue;
      const box = GameGlobals.models!.node(spot.name)!.clone(scene);
      box.worldPosition = spot.worldPosition;
      box.get(Body)!.linearDamping = 0.6;
    }
  }

  /** Every checkpoint as nobody has touched it: only its trigger shows. */
  resetSpawns(): void {
    for (const spawn of this.spawns) {
      spawn.children.forEach((child, index) => {
        if (index > 0) child.active = false;
      });
    }
  }

  /** The ball in each checkpoint marker wears the player's skin. */
  showSkin(skin: number): void {
    for (const spawn of this.spawns) {
      spawn.children[0].child('ball')?.children.forEach((child, index) => {
        child.active = index + 1 === skin;
      });
    }
  }

  /** Straight over the ground, as the crow flies. */
  distanceToFinish(from: Vector3): number {
    return flat(from).distanceTo(this.goal);
  }

  /** Where the piece of road lies that is nearest to a place, seen from above. */
  roadNear(place: Vector3): Vector3 {
    const roads = [...this.root.all()]
      .filter(({ name }) => name === 'Road')
      .map((road) => road.worldPosition);
    const away = (road: Vector3) => flat(road).distanceTo(flat(place));
    return roads.reduce((nearest, road) => (away(road) < away(nearest) ? road : nearest));
  }
}
