import { storage } from '#engine';
import { IN_USE, ManicureSession, OWNED } from '../ManicureSession';
import { ManicureScene } from '../scene/ManicureScene';

const POLISHERS = 1;

/**
 * Takes a tool into use (index from 0), bought or won just now or owned before. false = the phone has no room for it: it
 * will be locked again after a restart, so what was paid for it must be there again, too.
 */
export function updateData(tab: number, index: number): boolean {
  ManicureSession.rereadOwned();
  const { shopTools, shopSelect } = ManicureSession;
  shopTools[tab] = shopTools[tab].map((state, i) =>
    i === index ? IN_USE : state === IN_USE ? OWNED : state,
  );
  shopSelect[tab] = index;
  ManicureSession.nCurUsing = index;
  const isKept = ManicureSession.setJson('ShopTools', shopTools);
  ManicureSession.setJson('ShopSelect', shopSelect);
  storage.set('nCurSelect', `${index}`);
  // The next level's first stage is prepared already, and it may show the polisher. A video may end later: a
  // level that runs or is being paid for stays as it is.
  const { bStart, bGameWin } = ManicureSession;
  if (tab === POLISHERS && !bStart && !bGameWin) ManicureScene.instance.machine.loadGameState();
  return isKept;
}
