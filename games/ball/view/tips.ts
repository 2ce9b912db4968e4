import { type Image, type Label, loadPrefab, Node } from '#engine';
import { skinPicture } from '../skinPictures';

/** A word that rises over the ball and fades: mode 0 blue, 1 pink. */
export async function gameTip(mode: 0 | 1, text: string): Promise<Node | null> {
  const tip = (await loadPrefab('prefab/GameTip'))?.create() as GameTipUI | undefined;
  if (!tip) return null;
  const [shown, hidden] = mode === 0 ? [tip.BLUE, tip.PINK] : [tip.PINK, tip.BLUE];
  shown.text = text;
  hidden.visible = false;
  return tip;
}

/** A little ball in a skin; an empty node if its layout is missing, because the game goes on when it has landed. */
export async function propTip(skin: number): Promise<Node> {
  const tip = (await loadPrefab('prefab/PropTip'))?.create() as PropTipUI | undefined;
  if (!tip) return new Node();
  tip.iconImage.skin = skinPicture(skin);
  return tip;
}

type GameTipUI = Node & { BLUE: Label; PINK: Label };
type PropTipUI = Node & { iconImage: Image };
