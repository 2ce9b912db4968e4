import { loadTexture, type Node3 } from '#engine';
import { ManicureSession as S } from '../ManicureSession';

const SKINS = [1, 2, 3, 4, 5, 6] as const;
export const POLISHER_TAB = 1;
export const CARD_TAB = 2;
export const FILE_TAB = 3;

/** Shows one of the six polishers that hang on the node, by default the one in use, and answers it. */
export function getToolT(polisher: Node3, index = S.shopSelect[POLISHER_TAB]): Node3 {
  for (const number of SKINS) polisher.at(`Polisher00${number}`).active = number === index + 1;
  return polisher.at(`Polisher00${index + 1}`);
}

/** The skin that each tool was asked to wear last: an earlier one may arrive later. */
const wanted = new WeakMap<Node3, number>();

/** Dresses a card or a file, by default in the skin in use. */
export async function changeToolT(tool: Node3, tab: number, index = S.shopSelect[tab]): Promise<void> {
  wanted.set(tool, index);
  const picture = await loadTexture(`res/image/${tab}_${index + 1}.png`);
  const look = picture && !tool.destroyed && wanted.get(tool) === index && tool.material;
  if (!look) return;
  look.map = picture;
  look.needsUpdate = true;
}
