import { handles, isShown, middleOf, restOf } from '../play/handles'; // first: it holds the game's time
import '../../games/petrescue/main';
import { Animator, classOf, type List, type Node, type Point, stage } from '#engine';
import { QGameData } from '../../games/petrescue/core/QGameData';
import { QSoundMgr } from '../../games/petrescue/core/QSoundMgr';
import { QUIMgr, UI } from '../../games/petrescue/core/QUIMgr';
import { GameState, QGamePlay } from '../../games/petrescue/run/QGamePlay';
import { QSceneMgr } from '../../games/petrescue/scenery/QSceneMgr';
import { type Zandu_UnlitMaterial, Zandu_UnlitShader } from '../../games/petrescue/util/Zandu_UnlitMaterial';

/** The game as it ships, with handles for tests. */
const game = {
  ...handles,
  GameState,
  UI,

  unlitMaterial(): Zandu_UnlitMaterial {
    Zandu_UnlitShader.initShader();
    return new (classOf('Zandu_UnlitShader') as typeof Zandu_UnlitMaterial)();
  },

  get play() {
    return QGamePlay.instance;
  },
  get data() {
    return QGameData.instance;
  },
  get screens() {
    return QUIMgr.instance;
  },
  get sound() {
    return QSoundMgr.instance;
  },
  get scene() {
    return QSceneMgr.instance;
  },

  /** What the player's figure does. */
  get clip(): string {
    return QGamePlay.instance.player.sprite3D.get(Animator)!.current;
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

  /** A node of the topmost screen that has it. */
  node(name: string): Node | null {
    for (const screen of [...stage.children].reverse()) {
      const node = (screen as unknown as Record<string, Node | undefined>)[name];
      if (node && isShown(node)) return node;
    }
    return null;
  },

  /** Null while it doesn't show. */
  middleOf(name: string): Point | null {
    const node = game.node(name);
    return node && middleOf(node);
  },

  /** Where to tap on a node; null if it never shows. */
  restOf: (name: string): Promise<Point | null> => restOf(() => game.middleOf(name), 16),

  middleOfCard(list: string, index: number): Point {
    return middleOf((game.node(list) as List).cell(index)!);
  },

  textOf(name: string): string | undefined {
    return (game.node(name) as unknown as { text: string } | null)?.text;
  },
};
export type Game = typeof game;
Object.assign(globalThis, { game });
