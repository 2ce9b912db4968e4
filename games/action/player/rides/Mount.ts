import { type Animator, Ease, type Node3, tween, type Vector3 } from '#engine';
import { ELifeState } from '../../world/data/enums';
import { RiskManager } from '../../world/rules/RiskManager';
import { Car } from './Car';
import type { LeggedMove } from './LeggedMove';

const SHRINK_MS = 200;

/** Whatever is ridden and is no car: it has clips for what it does, and vanishes when it dies. */
export abstract class Mount extends Car {
  shadow!: Node3;
  /** The states that have a clip of their name. */
  protected abstract readonly clips: readonly ELifeState[];
  protected abstract get ani(): Animator;
  /** The flying cow never walks. */
  protected legs?: LeggedMove;

  protected override _init(node: Node3): void {
    this.shadow = node.find('shadow')!;
  }

  override get hidesRider(): boolean {
    return false;
  }

  override get driveSpr(): Node3 | null {
    return this.displayObject?.find('mount') ?? null;
  }

  override stateChange(): void {
    if (this.clips.includes(this.lifeState)) this.ani.play(this.lifeState, { fade: 0.12 });
  }

  /** Cars are knocked off their round and settle; these stand on their own legs. */
  override onCollisionEnter(): void {}
  override onTriggerEnter(): void {}

  override giveWay(way: Vector3): void {
    this.legs?.giveWay(way);
  }

  override die(): void {
    this.setMotion(ELifeState.die, true);
    RiskManager.instance.addIntegral(this._dieIntegral);
    const node = this.displayObject!;
    tween(node.scale, { x: 0.01, y: 0.01, z: 0.01 }, SHRINK_MS, {
      ease: Ease.backIn,
      onDone: () => void this.clear(),
    });
  }
}
