import type { BaseState } from './BaseState';

/** The phases of the game by number, and the one it is in. */
export class StateMachine {
  currState: BaseState | null = null;
  lastState: BaseState | null = null;
  private readonly _states = new Map<number, BaseState>();

  get count(): number {
    return this._states.size;
  }

  Add(state: BaseState): void {
    this._states.set(state.id, state);
  }

  Remove(id: number): boolean {
    return this._states.delete(id);
  }

  RemoveAll(): void {
    this._states.clear();
    this.currState = null;
  }

  Find(id: number): BaseState | undefined {
    return this._states.get(id);
  }

  /** false: there is no such state, and nothing changes. */
  ChangeState(id: number, param?: unknown): boolean {
    const next = this.Find(id);
    if (!next) {
      console.error(`不存在的状态ID:${id}`);
      return false;
    }
    this.currState?.OnExit(next, param);
    this.lastState = this.currState;
    this.currState = next;
    next.OnEnter(this.lastState, param);
    return true;
  }

  ExitCurrState(param?: unknown): void {
    this.currState?.OnExit(null, param);
    this.currState = null;
  }

  /** Goes on to the next state if the present one is done. false: to one that doesn't exist. */
  LogicUpdate(dt: number): boolean {
    const next = this.currState?.GetNextState();
    if (next && !this.ChangeState(next)) return false;
    this.OnRunning(undefined, dt);
    return true;
  }

  OnRunning(param: unknown, dt: number): void {
    this.currState?.OnRunning(param, dt);
  }
}
