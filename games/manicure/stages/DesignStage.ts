import type { Model } from '#engine';
import type { ManicureScene } from '../scene/ManicureScene';
import type { Design } from './Design';
import { Stage } from './Stage';

/** A stage that decorates one finger. The level's first one brings nails and tools for all. */
export abstract class DesignStage extends Stage {
  constructor(
    scene: ManicureScene,
    protected readonly design: Design,
  ) {
    super(scene);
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
