import { FOR_SURE, Vector3 } from '#engine';
import { ResUrl } from '../../framework/ui/ResUrl';
import { ZNRes } from '../../framework/ui/ZNRes';
import { ZNUtils } from '../../framework/utils/ZNUtils';
import { ETaskReward } from '../data/enums';
import { WeaponConfig } from '../data/tables';
import { TaskManager } from '../rules/TaskManager';
import type { Population } from './Population';

const SWORD = 10;
/** Weapons lent to the player at the start, in this order. */
const LENT = [SWORD, 3, 9, 4, 6];
/** The one that lies before the deer otherwise, where the player sees it. */
const FIRST_WEAPON = 6;

/** Together with the level: who goes wild at once takes up a sword that is there. */
export function loadFirstWeapons(): Promise<void> {
  const rows = (lent() ?? [FIRST_WEAPON]).map((id) => WeaponConfig.data[id]);
  const prefabs = rows.flatMap(({ weaponPrefabName, prefabName }) => [weaponPrefabName, prefabName]);
  return ZNRes.LoadAsync(ResUrl.prefab_urls(prefabs.filter(Boolean)), undefined, FOR_SURE);
}

export function dropFirstWeapons(level: Population): void {
  const deer = level.deer?.displayObject;
  if (!deer) return;
  const beside = (x: number, z: number): Vector3 => ZNUtils.translate(deer, new Vector3(x, 0, z));
  const weapons = lent();
  if (!weapons) level.dropWeapon(FIRST_WEAPON, beside(Math.random() * 2 - 1, 2));
  // The deer puts the guns on at once. The sword stays where it is put: ahead on the right, clear of the camera.
  else for (const id of weapons) level.dropWeapon(id, id === SWORD ? beside(-1.2, 1) : beside(0, 0));
}

/** None in most levels. */
function lent(): readonly number[] | null {
  const count = TaskManager.instance.lent(ETaskReward.weapons);
  return count ? LENT.slice(0, count) : null;
}
