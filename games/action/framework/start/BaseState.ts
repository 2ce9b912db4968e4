/** There is no next state: the present one stays. */
const STAY = 0;

/** A phase of the game. It ends itself by setting `nextState` and `isFinished`. */
export abstract class BaseState {
  isFinished = false;
  nextState = STAY;
  /** Seconds since it was entered, and of the last tick. */
  passTime = 0;
  deltaTime = 0;

  constructor(readonly id: number) {}

  GetNextState(): number {
    return this.isFinished ? this.nextState : STAY;
  }

  OnEnter(exitState: BaseState | null, param?: unknown): void {
    this.isFinished = false;
    this.nextState = STAY;
    this.passTime = 0;
    this.deltaTime = 0;
    this._DoEnter(exitState, param);
  }

  OnRunning(param: unknown, dt: number): void {
    if (this.isFinished) return;
    this.deltaTime = dt;
    this.passTime += dt;
    this._DoRunning(param);
  }

  OnExit(enterState: BaseState | null, param?: unknown): void {
    this._DoExit(enterState, param);
  }

  OnLateUpdate(dt: number): void {
    if (!this.isFinished) this._DoLateUpdate(dt);
  }

  protected _DoEnter(_exitState: BaseState | null, _param?: unknown): void {}
  protected _DoRunning(_param?: unknown): void {}
  protected _DoExit(_enterState: BaseState | null, _param?: unknown): void {}
  protected _DoLateUpdate(_dt: number): void {}
}
