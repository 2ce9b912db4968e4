import { drawFrame } from './frames'; // first: the game asks for frames as soon as it starts
import '../../games/ball/main';
import { loader, type Node, openScreens, stage, ticker } from '#engine';
import type { GuidePoint } from '../../games/ball/content/world/drive/guide';
import { GameGlobals } from '../../games/ball/GameGlobals';
import { GameUserData } from '../../games/ball/GameUserData';
import { UIManager } from '../../games/ball/UIManager';
import { Runner } from './Runner';
import { Thumb } from './Thumb';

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

  /** Plays the course that is on until another screen opens over the run, or patience is at an end. */
  async play(line: GuidePoint[], patience = 14_400): Promise<number> {
    const thumb = new Thumb();
    const runner = new Runner(thumb, line);
    for (let ticks = 1; ticks <= patience; ticks++) {
      if (GameGlobals.curLevelManager?.isPlaying) runner.act();
      ticker.step();
      if (ticks % 10 === 0) await pause();
      if (game.screens.length > 1) {
        thumb.up();
        return ticks;
      }
    }
    return Number.POSITIVE_INFINITY;
  },

  /** Names of the open screens, the lowest first. */
  get screens(): string[] {
    return openScreens().map(({ path }) => path.replace('UIPanel/', ''));
  },

  /** Middle of a node of the topmost screen that has it, by its field or its path of names: "Item03/buyBtn". */
  middleOf(name: string): { x: number; y: number } | null {
    for (const screen of openScreens().reverse()) {
      const [first, ...rest] = name.split('/');
      let node = ((screen as unknown as Record<string, Node>)[first] ?? screen.find(first)) as Node | null;
      for (const part of rest) node = node?.find(part) ?? null;
      if (node && isShown(node)) return node.toStage({ x: node.width / 2, y: node.height / 2 });
    }
    return null;
  },
};
export type Game = typeof game;
Object.assign(globalThis, { game });

function isShown(node: Node): boolean {
  return node.visible && node.scaleX !== 0 && (node.parent === null || isShown(node.parent));
}
