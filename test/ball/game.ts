import { handles, middleOf, placeOnScreens, restOf } from '../play/handles'; // first: it holds the game's time
import '../../games/ball/main';
import { loader, type Node, openScreens, type Point, stage, ticker } from '#engine';
import type { GuidePoint } from '../../games/ball/content/world/drive/guide';
import { GameGlobals } from '../../games/ball/GameGlobals';
import { GameUserData } from '../../games/ball/GameUserData';
import { UIManager } from '../../games/ball/UIManager';
import type { Act } from '../play/Fingers';
import { pause } from '../play/pause';
import { Runner } from './Runner';

/** The game as it ships, with handles for tests. */
const game = {
  ...handles,
  loader,
  GameGlobals,
  GameUserData,
  UIManager,

  /** Plays the course that is on until another screen opens over the run. Returns the ticks it took. */
  async play(line: GuidePoint[], patience = 14_400): Promise<number> {
    game.follow(line);
    let ticks = 0;
    while (ticks < patience && game.screens.length === 1) {
      const act = game.think();
      if (act) touch(act);
      ticker.step();
      if (++ticks % 10 === 0) await pause();
    }
    touch({ kind: 'up', x: 0, y: 0 });
    return ticks;
  },

  runner: null as Runner | null,

  follow(line: GuidePoint[]): void {
    game.runner = new Runner(line);
  },

  /** What a player's thumb would do now. */
  think(): Act | null {
    return (GameGlobals.curLevelManager?.isPlaying && game.runner?.next()) || null;
  },

  /** A quick tap, by the page's own events. */
  async tapAt(x: number, y: number): Promise<void> {
    touch({ kind: 'down', x, y });
    ticker.step(2);
    touch({ kind: 'up', x, y });
    await game.run(3);
  },

  /** Middles of all that can be pressed on the topmost screen. */
  get buttons(): { x: number; y: number }[] {
    const found: Node[] = [];
    const search = (node: Node): void => {
      if (!node.visible) return;
      if (node.hears('click')) found.push(node);
      node.children.forEach(search);
    };
    openScreens().slice(-1).forEach(search);
    return found.map(middleOf);
  },

  /** Names of the open screens, the lowest first. */
  get screens(): string[] {
    return openScreens().map(({ path }) => path.replace('UIPanel/', ''));
  },

  middleOf: placeOnScreens,

  textOf(label: string): string {
    return Object(openScreens().at(-1))[label].text;
  },

  /** The middle of a node once it shows and has come to rest; null if that never happens. */
  restOf(name: string): Promise<Point | null> {
    return restOf(() => placeOnScreens(name));
  },
};
export type Game = typeof game;
Object.assign(globalThis, { game });

/** The page's own form of a touch, for long runs: quicker than the browser's way from outside. */
function touch({ kind, x, y }: Act): void {
  const canvas = document.querySelector('canvas')!;
  const scale = canvas.clientWidth / stage.width;
  const place = { clientX: x * scale, clientY: y * scale };
  canvas.dispatchEvent(new PointerEvent(`pointer${kind}`, { ...place, pointerId: 1, bubbles: true }));
}
