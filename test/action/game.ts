import { handles, isShown, middleOf, restOf } from '../play/handles'; // first: it holds the game's time
import '../../games/action/main';
import { Collider, loader, type Node, Node3, type Point, sound, stage, timer } from '#engine';
import type {
  UI_failView,
  UI_GameUI,
  UI_levelView,
  UI_loadView,
  UI_Main,
  UI_SettlementView,
  UI_skinShow,
  UI_winView,
} from '../../games/action/framework/bindings/mainViews';
import { EUILayer } from '../../games/action/framework/ui/EUILayer';
import { FGuiEx } from '../../games/action/framework/ui/FGuiEx';
import type { Car } from '../../games/action/player/rides/Car';
import { CarManager } from '../../games/action/player/rides/CarManager';
import { nextCorner } from '../../games/action/screens/hud/nextCorner';
import { UI_GameUIMediator } from '../../games/action/screens/hud/UI_GameUIMediator';
import { UI_MainMediator } from '../../games/action/screens/menus/UI_MainMediator';
import { GameData } from '../../games/action/world/data/GameData';
import { LayerDefine } from '../../games/action/world/data/LayerDefine';
import { EffectManager } from '../../games/action/world/effects/EffectManager';
import { entityOf } from '../../games/action/world/entity/owners';
import { EEventScene } from '../../games/action/world/events/EEventScene';
import { EEventUI } from '../../games/action/world/events/EEventUI';
import { MesManager } from '../../games/action/world/events/MesManager';
import { dropItemManager } from '../../games/action/world/pickups/dropItemManager';
import type { ITEM_TYPE } from '../../games/action/world/pickups/ITEM_TYPE';
import { RiskManager } from '../../games/action/world/rules/RiskManager';
import { Game3d } from '../../games/action/world/scene/Game3d';
import { GlobalUnit } from '../../games/action/world/scene/GlobalUnit';
import { AudioManager } from '../../games/action/world/sound/AudioManager';
import { Driver } from './Driver';
import { Gunner } from './Gunner';
import { kit } from './kit';
import { Leaner } from './Leaner';
import { Player } from './Player';
import { ViewWatch } from './ViewWatch';

interface Views {
  GameUI: UI_GameUI;
  Main: UI_Main;
  levelView: UI_levelView;
  loadView: UI_loadView;
  skinShow: UI_skinShow;
  SettlementView: UI_SettlementView;
  winView: UI_winView;
  failView: UI_failView;
}

/** None before the layers are there. */
const viewsOn = (layer: EUILayer): readonly Node[] => FGuiEx.getLayer(layer)?.children ?? [];

/** Middle of something on the topmost screen that has it, by its path of names: "rockerCom/item". */
function middle(path: string): Point | null {
  const views = [stage, ...Object.values(EUILayer).flatMap((layer) => viewsOn(layer))];
  for (const view of views.reverse()) {
    let node: Node | null = view;
    for (const name of path.split('/')) node = node?.find(name) ?? null;
    if (node && isShown(node)) return middleOf(node);
  }
  return null;
}

const player = new Player((path: string): Point | null => middle(path));

/** The game as it ships, with handles for tests. */
const game = {
  ...handles,
  loader,
  sound,
  Node3,
  GameData,
  GlobalUnit,
  LayerDefine,
  EEventScene,
  EEventUI,
  RiskManager,
  CarManager,
  AudioManager,
  EffectManager,
  dropItemManager,
  nextCorner,
  kit,

  get world(): Game3d {
    return Game3d.instance;
  },

  get hud() {
    return UI_GameUIMediator.instance.ui;
  },

  get audio(): AudioManager {
    return AudioManager.instance;
  },

  /** The level stands, and the deer may walk. */
  get running(): boolean {
    return Game3d.instance.gameScript !== null;
  },

  /** Starts a level from anywhere, and waits for it, and for what lies there to be picked up. */
  async play(level: number): Promise<boolean> {
    for (const screen of [...FGuiEx.panels, UI_MainMediator.instance]) screen.Hide();
    globalThis.restartRandom?.(); // whatever was played before
    void Game3d.instance.startLvGame(level);
    await game.run(5); // the level before is still there for a moment
    const isThere = () => Game3d.instance.weapons.every(({ displayObject }) => displayObject);
    return game.until(() => game.running && isThere(), 60);
  },

  say: (event: EEventUI, data?: unknown): void => MesManager.instance.eventUI(event, data),

  tell: (event: EEventScene, data?: unknown): void => MesManager.instance.event3d(event, data),

  /** Events that came since the last `listen`. */
  heard: [] as string[],
  listen(...events: string[]): void {
    const heard: string[] = [];
    game.heard = heard;
    for (const event of events) MesManager.instance.on(event, heard, () => void heard.push(event));
  },

  /** What may grow without anybody noticing. */
  get weight(): Record<string, number> {
    const { physics, root, scene } = GlobalUnit.s3d;
    let nodes = 0;
    for (const _ of root.all()) nodes++;
    return {
      nodes,
      bodies: physics.raw.bodies.len(),
      colliders: physics.raw.colliders.len(),
      meshes: scene.children.length,
      listeners: MesManager.instance.size,
      timers: timer.pending,
      files: loader.size,
    };
  },

  /** Items of the open screens, the lowest first. */
  get screens(): string[] {
    return Object.values(EUILayer).flatMap((layer) =>
      viewsOn(layer).map((view) => (view.constructor as { itemName?: string }).itemName ?? ''),
    );
  },

  /** All that can be pressed on the topmost screen. */
  get buttons(): Node[] {
    const found: Node[] = [];
    const search = (node: Node): void => {
      if (!node.visible) return;
      if (node.hears('click')) found.push(node);
      node.children.forEach(search);
    };
    Object.values(EUILayer)
      .flatMap((layer) => viewsOn(layer))
      .slice(-1)
      .forEach(search);
    return found;
  },

  middleOf: middle,
  /** The open view of an item, to read its fields. */
  view: <Name extends keyof Views>(item: Name) => FGuiEx.views.get(item) as Views[Name],
  /** The pick-up of a kind that lies on the roads. */
  pickUp: (type: ITEM_TYPE) => dropItemManager.instance?.find(type) ?? null,
  /** Those that stand: nobody runs after the traffic. */
  cars: () =>
    Game3d.instance.cars.filter(
      ({ carConfig, displayObject }) =>
        !/^(cattle|Mecha)$/.test(carConfig.carPrefabName) && !displayObject?.name.includes('sport'),
    ),
  /** What brings the police fastest. */
  trouble: () => [
    ...game.cars(),
    ...Game3d.instance.builds.filter(({ isBlock, _dieIntegral }) => isBlock && _dieIntegral > 1),
  ],
  /** One that stands somewhere, by its prefab. */
  rideOf: (prefab: string): Car => {
    const parked = Game3d.instance.scene!.prefabs[prefab]?.find(({ name }) => !name.startsWith('sport'));
    return entityOf(parked?.get(Collider)) as Car;
  },
  trees: () => Game3d.instance.builds.filter((one) => one.feelsAs === 'tree'),
  player,
  gunner: new Gunner(player),
  driver: new Driver(player),
  leaner: new Leaner(player),
  viewWatch: new ViewWatch(),

  restOf: (path: string): Promise<Point | null> => restOf(() => middle(path)),
};
export type Game = typeof game;
Object.assign(globalThis, { game });
