import { EActionType, MonoHelper } from '../../framework/start/MonoHelper';
import { Physics } from './Physics';

/** Moves all chains, while any of them is out. */
export class SimulationSystem {
  private static made: SimulationSystem | null = null;
  readonly physics = new Physics();
  private running = false;

  static get inst(): SimulationSystem {
    SimulationSystem.made ??= new SimulationSystem();
    return SimulationSystem.made;
  }

  Update(): void {
    this.physics.Update();
  }

  start(): void {
    if (this.running) return;
    this.running = true;
    MonoHelper.instance.AddAction(EActionType.Update, this, this.Update);
  }

  stop(): void {
    this.running = false;
    MonoHelper.instance.RemoveAction(EActionType.Update, this, this.Update);
  }
}
