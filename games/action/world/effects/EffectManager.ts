import { Node3, type Quaternion, timer, type Vector3 } from '#engine';
import { ZNRes } from '../../framework/ui/ZNRes';
import { Awaiters } from '../../framework/utils/Awaiters';
import { ZNDictionary } from '../../framework/utils/ZNDictionary';
import { ResDefine } from '../data/ResDefine';
import { EffectConfig, type EffectRow } from '../data/tables';
import { GlobalUnit } from '../scene/GlobalUnit';
import { EffectScript } from './EffectScript';
import { EffectShowData } from './EffectShowData';

/** The result of an effect that has no index: it has ended, or was never played. */
const NO_INDEX = -1;

const preloaded = (): EffectRow[] => EffectConfig.dataList.filter((row) => row.need_preload);

/** Plays the effects of `EffectConfig` (dust, hits, blasts), each as a copy of its prefab. */
export class EffectManager {
  private static made: EffectManager | null = null;
  private readonly _effectRoot = GlobalUnit.s3d.root.add(new Node3('EffectManager'));
  /** Templates by effect id. */
  private readonly _effectMap = new ZNDictionary<Node3>();
  /** Persistent effects; an effect's index is its position here. */
  private readonly _continueEffects: Node3[] = [];
  /** Timed effects, each as the function that ends it. */
  private readonly timed = new Set<() => void>();

  static get instance(): EffectManager {
    EffectManager.made ??= new EffectManager();
    return EffectManager.made;
  }

  /** Appends the prefabs that the splash screen loads. */
  Preload(urls: string[]): void {
    for (const { model_path } of preloaded()) {
      const url = ResDefine.FixPath(model_path);
      if (url) urls.push(url);
    }
  }

  /** Shows the preloaded effects for one frame behind the splash screen, so that the first hit doesn't stutter. */
  async WarmEffects(): Promise<void> {
    const templates: Node3[] = [];
    for (const row of preloaded()) {
      const url = ResDefine.FixPath(row.model_path);
      const template = url && ZNRes.has(url) ? ZNRes.Get(url) : null;
      if (!template) {
        console.error('特效', row, '不存在');
        continue;
      }
      this._effectMap.set(row.id, template);
      templates.push(this._effectRoot.add(template));
    }
    await Awaiters.NextFrame();
    for (const template of templates) template.remove();
    GlobalUnit.s3d.effects.clear();
  }

  /** Ends a persistent effect. The indices of later ones go down by one. */
  StopEffectByIndex(index: number | null | undefined): void {
    if (typeof index === 'number' && index >= 0) this._continueEffects.splice(index, 1)[0]?.destroy();
  }

  /** Ends all timed effects early, when a level ends. */
  stopTimedEffects(): void {
    for (const end of this.timed) end();
  }

  /** Returns a new copy of an effect, which plays when it is put into the world. Loads its prefab if need be. */
  async GetEffectObjById(effectId: number): Promise<Node3 | null> {
    const row = EffectConfig.data[effectId];
    if (!row) {
      console.error('无效的特效id', effectId);
      return null;
    }
    if (!this._effectMap.has(row.id)) {
      const url = ResDefine.FixPath(row.model_path);
      const template = url && (await ZNRes.LoadAndGet(url));
      if (template) this._effectMap.set(row.id, template);
    }
    return this._effectMap.get(row.id)?.clone() ?? null;
  }

  /**
   * Returns the index of a persistent effect, or −1 when a timed one has ended. `eular` is the rotation of a runner whose
   * dust flies backwards.
   */
  async PlayEffectByData(showData: EffectShowData, eular: Vector3 | null = null): Promise<number> {
    const { effectId, continueTime, setPos, setRot, setScale, parent } = showData;
    // A loaded effect starts within the tick: after an `await` it would miss the frame of the hit.
    const copy = this._effectMap.get(effectId)?.clone() ?? (await this.GetEffectObjById(effectId));
    if (!copy) return NO_INDEX;
    Object.assign(copy.getScript(EffectScript)!, {
      loop: !continueTime,
      follows: parent !== null,
      heading: eular?.y ?? null,
    });
    copy.active = false; // until it is in its place
    (parent ?? this._effectRoot).add(copy);
    if (setPos) copy.worldPosition = setPos;
    if (setRot) copy.worldQuaternion = setRot;
    if (setScale) copy.worldScale = setScale;
    copy.active = true;
    if (!continueTime) return this._continueEffects.push(copy) - 1;
    return new Promise((done) => {
      const end = (): void => {
        this.timed.delete(end);
        timer.clear(this, end);
        copy.destroy();
        done(NO_INDEX);
      };
      this.timed.add(end);
      timer.once(continueTime * 1000, this, end);
    });
  }

  /** `PlayEffectByData` with the usual values as arguments; `duringTime` is in seconds. */
  PlayEffectById(
    effectId: number,
    duringTime = 2,
    pos: Vector3 | null = null,
    rot: Quaternion | null = null,
    eular: Vector3 | null = null,
  ): Promise<number> {
    const showData = new EffectShowData(effectId);
    showData.continueTime = duringTime;
    showData.setPos = pos;
    showData.setRot = rot;
    return this.PlayEffectByData(showData, eular);
  }
}
