import { Image, Node, type Panel } from '#engine';
import { SdkCache } from '../core/SdkCache';
import { facade } from '../facade';
import type { MoreGame } from './SdkRecommend';

const COLUMNS = 4;
const CELL = { width: 132, height: 136, size: 116 };

/** Puts the other games side by side into the box. */
export function fillBox(box: Node, games: MoreGame[]): void {
  const content = box.find('content');
  const view = box.find('view') as Panel | null;
  if (!content || !view) return;
  for (const old of [...content.children]) old.destroy();
  for (const [i, game] of games.entries()) {
    const picture = content.add(new Image(game.uri));
    const place = { x: (i % COLUMNS) * CELL.width, y: Math.floor(i / COLUMNS) * CELL.height };
    Object.assign(picture, place, { name: game.id, width: CELL.size, height: CELL.size });
    roundOff(picture, CELL.size);
    picture.on('click', () => play(game, 'box'));
  }
  content.height = Math.ceil(games.length / COLUMNS) * CELL.height;
  view.scrollTo(0);
}

/** The red dot stays until the game was tried. */
export function fillIcon(icon: Node, game: MoreGame): void {
  const red = icon.find('red');
  const picture = icon.find('icon');
  if (picture) roundOff(picture, picture.width);
  Object.assign(picture ?? {}, { skin: game.uri });
  if (red) red.visible = !SdkCache.getItem(SdkCache.MG_ICON_CLICK + game.id, false);
  icon.on('click', () => {
    if (red) red.visible = false;
    play(game, 'icon');
  });
}

/** Games' pictures come with corners. */
function roundOff(picture: Node, size: number): void {
  picture.mask = new Node().fillRect(0, 0, size, size, '#ffffff', 1, size / 4);
}

function play(game: MoreGame, place: string): void {
  SdkCache.setItem(SdkCache.MG_ICON_CLICK + game.id, true);
  void facade.jumpApp({ jumpData: game.jumpData, id: game.id }, place);
}
