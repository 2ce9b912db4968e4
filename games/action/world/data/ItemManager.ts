import type { Vector3 } from '#engine';
import { Singleton } from '../../framework/utils/Singleton';

export class ItemManager extends Singleton {
  /** The deer's position in the world; its movement script writes it every tick. */
  PlayerPos: Vector3 | null = null;
}
