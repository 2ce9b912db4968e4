import { drawFrame } from './frames'; // first: the game asks for frames as soon as it starts
import '../../games/ball/main';
import { loader, type Node, openScreens, stage, ticker } from '#engine';
import type { GuidePoint } from '../../games/ball/content/world/drive/guide';
import { GameGlobals } from '../../games/ball/GameGlobals';
import { GameUserData } from '../../games/ball/GameUserData';
import { UIManager } from '../../games/ball/UIManager';
import { type Act, Runner } from './Runner';

/** Room for what comes from outside: files, the phone's answers. */
const pause = (): Promise<void> => new Promise((done) => setTimeout(done, 0));

/** The game as it ships, with handles for tests. */
const game = {
  stage,
  ticker,
  loader,
  GameGlobals,
  GameUserData,
  UIManager,
  drawFrame,

  async run(ticks: number): Promise<void> {
    for (let i = 1; i <= ticks; i++) {
      ticker.step();
      if (i % 10 === 0) await pause();
    }
  },

  /** Lets time go on until something holds; false = it never did. */
  async until(holds: () => boolean, seconds = 15): Promise<boolean> {
    const end = performance.now() + seconds * 1000;
    while (performance.now() < end) {
      if (holds()) return true;
      ticker.step();
      await pause();
    }
    return false;
  },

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
    return found.map((node) => node.toStage({ x: node.width / 2, y: node.height / 2 }));
  },

  /** Names of the open screens, the lowest first. */
  get screens(): string[] {
    return openScreens().map(({ path }) => path.replace('UIPanel/', ''));
  },

  /** Middle of a node of the topmost screen that has it, by its field or its path of names and numbers: "Item03/buyBtn". */
  middleOf(name: string): { x: number; y: number } | null {
    for (const screen of openScreens().reverse()) {
      const [first, ...rest] = name.split('/');
      let node = ((screen as unknown as Record<string, Node>)[first] ?? screen.find(first)) as Node | null;
      for (const part of rest) node = node?.find(part) ?? node?.child(Number(part)) ?? null;
      if (node && isShown(node)) return node.toStage({ x: node.width / 2, y: node.height / 2 });
    }
    return null;
  },

  /** The same once the node shows and has come to rest; null if that never happens. */
  async restOf(name: string): Promise<{ x: number; y: number } | null> {
    let last: { x: number; y: number } | null = null;
    const rests = await game.until(() => {
      for (let ticks = 0; ticks < 5; ticks++) ticker.step();
      const now = game.middleOf(name);
      const still = now !== null && last !== null && Math.hypot(now.x - last.x, now.y - last.y) < 1;
      last = now;
      return still;
    });
    return rests ? last : null;
  },
};
export type Game = typeof game;
Object.assign(globalThis, { game });

function isShown(node: Node): boolean {
  return node.visible && node.scaleX !== 0 && (node.parent === null || isShown(node.parent));
}

/** The page's own form of a touch, for long runs: quicker than the browser's way from outside. */
function touch({ kind, x, y }: Act): void {
  const canvas = document.querySelector('canvas')!;
  const scale = canvas.clientWidth / stage.width;
  const place = { clientX: x * scale, clientY: y * scale };
  canvas.dispatchEvent(new PointerEvent(`pointer${kind}`, { ...place, pointerId: 1, bubbles: true }));
}
