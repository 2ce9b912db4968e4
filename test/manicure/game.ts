import { handles, isShown, middleOf, restOf } from '../play/handles'; // first: it holds the game's time
import '../../games/manicure/main';
import { loader, type Node, openScreens, type Point } from '#engine';
import { AudioVibrateManager } from '../../games/manicure/AudioVibrateManager';
import { UserDataStore } from '../../games/manicure/data/UserDataStore';
import { ManicureSession } from '../../games/manicure/ManicureSession';
import { AudioOption } from '../../games/manicure/names';
import { SceneOpener } from '../../games/manicure/SceneOpener';
import { ManicureScene } from '../../games/manicure/scene/ManicureScene';

/** The salon as it ships, with handles for tests. */
const game = {
  ...handles,
  loader,
  ManicureSession,
  ManicureScene,
  SceneOpener,
  UserDataStore,
  AudioVibrateManager,
  AudioOption,

  /** Names of the open screens, the lowest first. */
  get screens(): string[] {
    return openScreens().map(({ path }) => path.replace(/^\w+\/|\.\w+$/g, ''));
  },

  /** Middle of a node of the topmost screen that has it, by its field or its path of names and numbers: "list/2". */
  middleOf(name: string): Point | null {
    for (const screen of openScreens().reverse()) {
      const [first, ...rest] = name.split('/');
      let node = ((screen as unknown as Record<string, Node>)[first] ?? screen.find(first)) as Node | null;
      for (const part of rest) node = node?.find(part) ?? node?.child(Number(part)) ?? null;
      if (node && isShown(node)) return middleOf(node);
    }
    return null;
  },

  /** The same once the node shows and has come to rest; null if that never happens. */
  restOf(name: string): Promise<Point | null> {
    return restOf(() => game.middleOf(name));
  },
};
export type Game = typeof game;
Object.assign(globalThis, { game });
