import type { Vector3 } from '#engine';
import { ResUrl } from '../../framework/ui/ResUrl';
import { ZNRes } from '../../framework/ui/ZNRes';
import { EFFECTS } from '../../world/effects/recipes';
import { Game3d } from '../../world/scene/Game3d';
import { GlobalUnit } from '../../world/scene/GlobalUnit';
import { SceneManager } from '../../world/scene/SceneManager';
import { BreakScript } from '../buildings/BreakScript';
import { groundAt } from '../creatures/ground';
import type { Monster } from '../creatures/Monster';

/** Whoever is too big to vanish flies into pieces. */
export async function burst(boss: Monster, prefab: string): Promise<void> {
  const { scene } = Game3d.instance;
  const url = ResUrl.prefab_url(prefab);
  const pieces = url ? await ZNRes.LoadAndGet(url) : null;
  const node = boss.displayObject;
  // The level may have ended meanwhile.
  if (!node || scene !== Game3d.instance.scene) {
    pieces?.destroy();
    return;
  }
  const place: Vector3 = node.worldPosition;
  const turn = node.worldQuaternion;
  boss.dispose();
  GlobalUnit.s3d.effects.play(EFFECTS.collapse, { place });
  if (!pieces) return;
  SceneManager.instance.getNowScene()!.scene.add(pieces);
  pieces.worldPosition = place;
  pieces.worldQuaternion = turn;
  BreakScript.startBreak(pieces.children, place, groundAt(place) ?? place.y);
}
