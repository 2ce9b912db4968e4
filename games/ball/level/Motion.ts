import { Animator, type Node3, type Vector3 } from '#engine';

/** Coins further from the ball than this stand still: there they are eight pixels wide. */
const COIN_DISTANCE = 35;
/** So far before the next course its machines begin, all at once: they keep time with each other. */
const NEXT_COURSE_DISTANCE = 80;

interface Place {
  at: Vector3;
}

/**
 * Plays the clips of machines and coins only near the player. A scene has hundreds of them, and each costs time in every
 * tick.
 */
export class Motion {
  private readonly coins: (Place & { animator: Animator })[];
  private next: (Place & { course: Node3 }) | null;

  /** `number`: of the course that is played, from 1. */
  constructor(scene: Node3, number: number) {
    const courseOf = (one: number): Node3 | null => scene.child(`Guan${one}`);
    for (let one = 1; courseOf(one); one++) run(courseOf(one)!, one === number);
    this.coins = [...courseOf(number)!.all()].flatMap((node) => {
      const animator = isCoin(node) && node.get(Animator);
      return animator ? { animator, at: node.worldPosition } : [];
    });
    const course = courseOf(number + 1);
    this.next = course && { course, at: course.child('PlayerStart')!.worldPosition };
  }

  /** Now and then. */
  look(ball: Vector3): void {
    for (const { animator, at } of this.coins) animator.enabled = at.distanceTo(ball) < COIN_DISTANCE;
    if (!this.next || this.next.at.distanceTo(ball) > NEXT_COURSE_DISTANCE) return;
    run(this.next.course, true);
    this.next = null;
  }
}

const isCoin = (node: Node3): boolean => node.name === 'CoinHolder';

/** Starts and stops a course's machines; its coins wait for the ball. */
function run(course: Node3, on: boolean): void {
  for (const node of course.all()) {
    const animator = node.get(Animator);
    if (animator) animator.enabled = on && !isCoin(node);
  }
}
