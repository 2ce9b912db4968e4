import type { Model } from '#engine';
import type { Design } from './Design';
import { Stage } from './Stage';
import type { StageMachine } from './StageMachine';

/** A stage that decorates one finger. The level's first one brings nails and tools for all. */
export abstract class DesignStage extends Stage {
  constructor(
    machine: StageMachine,
    protected readonly design: Design,
  ) {
    super(machine);
  }

  override enter(model: Model): void {
    this.design.setUp(() => this.setUp(model));
    this.run();
  }

  override nextFinger(): void {
    this.run();
  }

  /** The present step. */
  protected abstract run(): void;

  override leave(): void {
    this.design.leave();
  }
}
