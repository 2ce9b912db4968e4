import { ResUrl } from '../../framework/ui/ResUrl';
import { ZNRes } from '../../framework/ui/ZNRes';
import { fallApart } from '../../world/effects/fallApart';
import { EFFECTS } from '../../world/effects/recipes';
import { Game3d } from '../../world/scene/Game3d';
import { GlobalUnit } from '../../world/scene/GlobalUnit';
import { groundAt } from '../creatures/ground';
import type { Monster } from '../creatures/Monster';

/** Bosses are too big to vanish in a puff: they fly into pieces. */
export async function burst(boss: Monster, prefab: string): Promise<void> {
  const isSameLevel = Game3d.instance.rememberLevel();
  const url = ResUrl.prefab_url(prefab);
  const pieces = url ? await ZNRes.LoadAndGet(url) : null;
  const node = boss.displayObject;
  if (!node || !isSameLevel()) {
    pieces?.destroy();
    return;
  }
  const place = { position: node.worldPosition, turn: node.worldQuaternion };
  boss.dispose();
  GlobalUnit.s3d.effects.play(EFFECTS.collapse, { place: place.position });
  if (pieces) fallApart(pieces, place, place.position, groundAt(place.position) ?? undefined);
}
