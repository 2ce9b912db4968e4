import { MathUtils, type Quaternion, Vector3 } from '#engine';
import { Awaiters } from '../../framework/utils/Awaiters';
import { EffectConfig } from '../data/tables';
import { GlobalUnit } from '../scene/GlobalUnit';
import { EFFECTS, type EffectName } from './recipes';
import { sizeAt } from './sizeAt';

/** Shows short-lived things: puffs, sparks, blasts. */
export class EffectManager {
  private static made: EffectManager | null = null;

  static get instance(): EffectManager {
    EffectManager.made ??= new EffectManager();
    return EffectManager.made;
  }

  /** Behind the loading screen, so that the first blow doesn't stutter. */
  async WarmEffects(): Promise<void> {
    GlobalUnit.s3d.effects.clear();
    await Awaiters.NextFrame();
  }

  /**
   * By its number in the effect table. `rot` turns its axis (up); `eular` is the turn of a runner whose dust flies
   * backwards.
   */
  PlayEffectById(
    effectId: number,
    pos: Vector3,
    { rot, eular }: { rot?: Quaternion; eular?: { readonly y: number } } = {},
  ): void {
    const name = EffectConfig.data[effectId]?.model_path as EffectName | undefined;
    if (!name || !EFFECTS[name]) {
      console.error('无效的特效id', effectId);
      return;
    }
    const aim = new Vector3(0, 1, 0);
    if (rot) aim.applyQuaternion(rot);
    if (eular) {
      const yaw = MathUtils.degToRad(eular.y);
      aim.set(-Math.sin(yaw), 0, -Math.cos(yaw));
    }
    GlobalUnit.s3d.effects.play(EFFECTS[name], { place: pos, aim, size: sizeAt(pos) });
  }
}
