import { drawFrame } from '../ball/frames'; // first: the game asks for frames as soon as it starts
import '../../games/petrescue/main';
import { type Node, stage, ticker } from '#engine';
import { QGameData } from '../../games/petrescue/core/QGameData';
import { GameState, QGamePlay } from '../../games/petrescue/core/QGamePlay';
import { QSceneMgr } from '../../games/petrescue/core/QSceneMgr';
import { QUIMgr, UI } from '../../games/petrescue/core/QUIMgr';

/** Room for what comes from outside: files, the phone's answers. */
const pause = (): Promise<void> => new Promise((done) => setTimeout(done, 0));

/** The game as it ships, with handles for tests. */
const game = {
  GameState,
  UI,
  drawFrame,
  stage,

  get play() {
    return QGamePlay.instance;
  },
  get data() {
    return QGameData.instance;
  },
  get screens() {
    return QUIMgr.instance;
  },
  get scene() {
    return QSceneMgr.instance;
  },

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

  /** The gap before the player, as a plank has to bridge it. */
  get gap(): { middle: number; half: number; speed: number } {
    const { current, next } = QGamePlay.instance['world'];
    return {
      middle: current.foot.distanceTo(next!.place),
      half: next!.halfSize,
      speed: QGamePlay.instance.plankStrenchSpeed,
    };
  },

  get plank(): number {
    return QGamePlay.instance['world'].current.plank.length;
  },

  /** A node of the topmost screen that has it. */
  node(name: string): Node | null {
    for (const screen of [...stage.children].reverse()) {
      const node = (screen as unknown as Record<string, Node | undefined>)[name];
      if (node && isShown(node)) return node;
    }
    return null;
  },

  /** Its middle, once it has come to rest; null if that never happens. */
  async restOf(name: string): Promise<{ x: number; y: number } | null> {
    let last: { x: number; y: number } | null = null;
    const rests = await game.until(() => {
      for (let ticks = 0; ticks < 5; ticks++) ticker.step();
      const node = game.node(name);
      const now = node?.toStage({ x: node.width / 2, y: node.height / 2 }) ?? null;
      const still = !!now && !!last && Math.hypot(now.x - last.x, now.y - last.y) < 1;
      last = now;
      return still;
    });
    return rests ? last : null;
  },

  textOf(name: string): string | undefined {
    return (game.node(name) as unknown as { text: string } | null)?.text;
  },
};
export type Game = typeof game;
Object.assign(globalThis, { game });

function isShown(node: Node): boolean {
  return node.visible && (node.parent === null || isShown(node.parent));
}
