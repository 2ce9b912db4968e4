import { FOR_SURE } from '#engine';
import { ResUrl } from '../../framework/ui/ResUrl';
import { ZNRes } from '../../framework/ui/ZNRes';
import { OtherProxy } from '../rules/OtherProxy';
import { isPeaceful } from '../rules/RiskManager';

/** Loads the officers of all waves with the level: a wave whose prefab is missing would be lost, and tasks count on it. */
export async function loadPolice(levelId: number): Promise<void> {
  if (isPeaceful(levelId)) return;
  const prefabs = Object.values(OtherProxy.instance.riskVos).flatMap(({ monsterRes }) => monsterRes);
  await ZNRes.LoadAsync(ResUrl.prefab_urls(prefabs), undefined, FOR_SURE);
}
