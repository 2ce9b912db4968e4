import { handles, placeOnScreens, restOf } from '../play/handles'; // first: it holds the game's time
import '../../games/manicure/main';
import {
  Label,
  loader,
  type Node,
  type Node3,
  openScreens,
  type Point,
  stage,
  type Texture,
  Vector3,
} from '#engine';
import { UserDataStore } from '../../games/manicure/data/UserDataStore';
import { ManicureSession } from '../../games/manicure/ManicureSession';
import { AudioOption } from '../../games/manicure/names';
import { SceneOpener } from '../../games/manicure/SceneOpener';
import { ManicureScene } from '../../games/manicure/scene/ManicureScene';
import { GameStartView } from '../../games/manicure/script/core/GameStartView';
import { MainLayer } from '../../games/manicure/script/core/MainLayer';
import { AudioVibrateManager } from '../../games/manicure/sound/AudioVibrateManager';
import type { Act } from '../play/Fingers';
import { nailBox, nailMiddles } from './nailMiddles';
import { Worker } from './Worker';

/** What the player's finger does next. A look is picked by a tap on its cell. */
const acts: Act[] = [];
const finger = { x: 0, y: 0 };
const act = (kind: Act['kind'], x = finger.x, y = finger.y): void => {
  Object.assign(finger, { x, y });
  acts.push({ kind, x, y });
};
const worker = new Worker({
  // Where a thumb rests: tools follow the drag, not the spot.
  press: () => act('down', 480, stage.height * 0.62),
  // The bottle of the stencils counts moves, not their length: short ones stay on the screen.
  drag: (dx, dy) => act('move', finger.x + dx, finger.y + (dx === 0 ? dy / 3 : dy)),
  release: () => act('up'),
  pick: () => {
    const { x, y } = game.middleOf('list2/0')!;
    act('down', x, y);
    act('up');
  },
});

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
  nailMiddles,

  openHome: () => openScreens().find((screen): screen is GameStartView => screen instanceof GameStartView),
  openHud: () => openScreens().find((screen): screen is MainLayer => screen instanceof MainLayer),

  /** What a player who knows the game would do now. */
  think(): Act[] {
    const hud = game.openHud();
    const offers = hud?.selectNode.visible === true && hud.selectNode.bottom === 0;
    if (offers && !game.offered) worker.offer();
    game.offered = offers;
    worker.tick();
    return acts.splice(0);
  },
  offered: false,

  /** Fingers whose nail is not wholly on the screen, or lies under the end screen's title, coins or button. */
  coveredNails(): number[] {
    const { world } = ManicureScene.instance.salon;
    const covers = ['title', 'bjjlsp', 'scoreTxt', 'adGetBtn'].map(
      (name) => Reflect.get(openScreens().at(-1)!, name) as Node,
    );
    const isFree = (place: Vector3): boolean => {
      const point = world.camera!.toStage(place);
      const isUnder = (node: Node): boolean => {
        const { x, y } = node.toLocal(point);
        return x > 0 && x < node.width && y > 0 && y < node.height;
      };
      return point.x > 0 && point.x < stage.width && !covers.some(isUnder);
    };
    return [1, 2, 3, 4, 5].filter((finger) => {
      const { min, max } = nailBox(finger);
      const y = (min.y + max.y) / 2;
      return ![min.x, max.x].every((x) => [min.z, max.z].every((z) => isFree(new Vector3(x, y, z))));
    });
  },

  /** Names of the tools on the shop's turntable, each with the number of the skin that it wears. */
  turntable: (): string[] =>
    ManicureScene.instance.salon.shopTaiziNode.children.map((tool) => `${tool.name} ${game.skinOf(tool)}`),

  /** The file of the shop's skins that a card or file wears, as "2_4"; the model in use of a polisher. */
  skinOf(tool: Node3): string | undefined {
    const source = tool.sharedMaterial?.map?.source;
    if (!source) return tool.children.find(({ active, name }) => active && /\d$/.test(name))?.name;
    const skins = [2, 3].flatMap((tab) => [1, 2, 3, 4, 5, 6].map((number) => `${tab}_${number}`));
    return skins.find((skin) => loader.get<Texture>(`res/image/${skin}.png`)?.source === source);
  },

  /** A message with these words is on the stage. */
  said(words: string): boolean {
    const search = (node: Node): boolean =>
      (node instanceof Label && node.text.includes(words)) || node.children.some(search);
    return search(stage);
  },

  /** Names of the open screens, the lowest first. */
  get screens(): string[] {
    return openScreens().map(({ path }) => path.replace(/^\w+\/|\.\w+$/g, ''));
  },

  middleOf: placeOnScreens,

  /** Where to tap on a node; null if it never shows. */
  restOf(name: string): Promise<Point | null> {
    return restOf(() => placeOnScreens(name), 16);
  },
};
export type Game = typeof game;
Object.assign(globalThis, { game });
