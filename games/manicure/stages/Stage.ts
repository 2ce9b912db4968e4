import type { Model, Node3 } from '#engine';
import { ManicureSession as S } from '../ManicureSession';
import type { StageMachine } from './StageMachine';
import { moveTool } from './toolReach';

/** One kind of work. It goes in steps (`nSteps`), moved on by time, by touches and by what the player picks. */
export abstract class Stage {
  constructor(protected readonly machine: StageMachine) {}

  /** Its files are there: a new round begins, perhaps still behind the home screen. */
  abstract enter(model: Model): void;
  /** The level is over. */
  abstract leave(): void;

  /** The game starts with this stage. */
  begin?(): void;
  /** Another finger, in the same level. */
  nextFinger?(): void;
  /** The level's last finger is done: those nobody worked on copy what was made here. */
  copy?(): void;
  touchDown?(): void;
  touchUp?(): void;
  /** The finger has moved, in pixels of the stage: tools go along. */
  drag(dx: number, dy: number): void {
    if (S.curTool?.active) moveTool(S.curTool, dx, dy);
  }
  /** Nobody has touched for a while: shows once more what to do, if it is the player's turn. */
  remind?(): void;
  /** A look has been picked from the list, by number from 1. */
  pick?(look: number): void;
  /** What it left on the finger makes way for the nails of the next stage. */
  hideNail?(): void;
  /** Moves along with the hand. */
  follow?(clip: string): void;

  /** Runs later, unless the game has ended by then. */
  protected later(ms: number, job: () => void): void {
    this.machine.after(ms, () => {
      if (S.bStart) job();
    });
  }

  /** A fresh copy of the stage's file in the salon. */
  protected setUp(model: Model): Node3 {
    return model.create({ parent: this.machine.salon.gameNode });
  }
}
