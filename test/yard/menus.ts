/*
 * Starts the action game's framework without its world, then opens one screen that the address
 * names. The order matters: the base address comes before the first file, tables and package
 * before the views are registered, and the saved data before the task and the screen. Tests reach
 * the screens and managers through `window.game` and wait for `window.yard.ready`.
 */
import '../../games/action/cast';
import { loader, loadPackage, registerClass, stage, startStage, ticker } from '#engine';
import { quvoSdk, registerSdk } from '#sdk';
import { addressOf } from '../../games/action/framework/bindings/Items';
import { MainBinder } from '../../games/action/framework/bindings/MainBinder';
import { MAIN } from '../../games/action/framework/bindings/mainItems';
import { ZNPlatform } from '../../games/action/framework/platforms/ZNPlatform';
import { CommonSaveData } from '../../games/action/framework/start/CommonSaveData';
import { ConfigManager } from '../../games/action/framework/start/ConfigManager';
import { SDK_Default } from '../../games/action/framework/start/SDK_Default';
import { ZNSDK } from '../../games/action/framework/start/ZNSDK';
import type { BaseUIMediator } from '../../games/action/framework/ui/BaseUIMediator';
import { FGuiEx } from '../../games/action/framework/ui/FGuiEx';
import { UI_GameFailMediator } from '../../games/action/screens/ends/UI_GameFailMediator';
import { UI_ReviveMediator } from '../../games/action/screens/ends/UI_ReviveMediator';
import { UI_SettlementMediator } from '../../games/action/screens/ends/UI_SettlementMediator';
import { UI_WinMediator } from '../../games/action/screens/ends/UI_WinMediator';
import { UI_GameUIMediator } from '../../games/action/screens/hud/UI_GameUIMediator';
import { UI_GameSkinMediator } from '../../games/action/screens/menus/UI_GameSkinMediator';
import { UI_LevelMediator } from '../../games/action/screens/menus/UI_LevelMediator';
import { UI_LoadMediator } from '../../games/action/screens/menus/UI_LoadMediator';
import { UI_MainMediator } from '../../games/action/screens/menus/UI_MainMediator';
import { UI_SetMediator } from '../../games/action/screens/menus/UI_SetMediator';
import { UI_SettingMediator } from '../../games/action/screens/menus/UI_SettingMediator';
import { ZNUI } from '../../games/action/screens/offers/ZNUI';
import { UI_AdGetCoinMediator } from '../../games/action/screens/popups/UI_AdGetCoinMediator';
import { UI_GetCoinMediator } from '../../games/action/screens/popups/UI_GetCoinMediator';
import { GameData } from '../../games/action/world/data/GameData';
import * as tables from '../../games/action/world/data/tables';
import { EEventScene } from '../../games/action/world/events/EEventScene';
import { MesManager } from '../../games/action/world/events/MesManager';
import { LevelProxy } from '../../games/action/world/rules/LevelProxy';
import { TaskManager } from '../../games/action/world/rules/TaskManager';
import { Game3d } from '../../games/action/world/scene/Game3d';

/**
 * The action game's screens at work, without its town: `/yard/menus?open=levels&level=5&save={"coinCount":2680}`. Build the
 * game first. `?offer=Roll` opens one of the framework's ready-made screens. `window.game` has everything for tests.
 */
const SCREENS: Record<string, BaseUIMediator<never, never>> = {
  home: UI_MainMediator,
  levels: UI_LevelMediator,
  skin: UI_GameSkinMediator,
  settings: UI_SettingMediator,
  pause: UI_SetMediator,
  loading: UI_LoadMediator,
  hud: UI_GameUIMediator,
  settlement: UI_SettlementMediator,
  win: UI_WinMediator,
  fail: UI_GameFailMediator,
  revive: UI_ReviveMediator,
  coins: UI_AdGetCoinMediator,
  gained: UI_GetCoinMediator,
} as never;

/**
 * Adds `Show` to the name and looks for that entry in `ZNUI`: `Roll` opens `ShowRoll`. Platform
 * and SDK are created only on this path. `Object.entries` finds own enumerable properties only,
 * the method is called without a `this`, and an unknown name throws.
 */
function openOffer(name: string): void {
  ZNPlatform.CreateInstance();
  ZNSDK.CreateInstace(SDK_Default, '', '');
  const open = Object.entries(ZNUI).find(([method]) => method === `Show${name}`)?.[1] as () => void;
  open();
}

async function start(): Promise<void> {
  const wanted = new URLSearchParams(location.search);
  await startStage({ width: 1468, height: 750, scaleMode: 'fixedwidth', landscape: true });
  stage.multiTouch = true;
  document.body.style.background = '#86a8d8';
  // From here on all files are those of the game.
  document.head.prepend(Object.assign(document.createElement('base'), { href: '/QV_KAMB_LAYA/' }));
  registerSdk('action');
  // The path is relative, so the base element above has to be in place. Without the file the atlas
  // map is empty.
  loader.setAtlases((await loader.load('fileconfig.json')) ?? {});
  // The tables have to be added before `StartLoad`, whose callback is turned into a promise so
  // that nothing below runs before the tables are there.
  for (const table of Object.values(tables)) ConfigManager.AddConfig(table);
  await new Promise<void>((done) => ConfigManager.StartLoad(done));
  MainBinder.bindAll();
  await loadPackage(MAIN.path);
  const { cast } = await import('../../games/action/world/entity/cast');
  // The keys of `cast.views` are item names in the main package. `addressOf` makes each into the
  // address under which its view class is registered, before a screen is shown.
  for (const [item, view] of Object.entries(cast.views)) registerClass(addressOf(MAIN, item), view);
  FGuiEx.Init();

  // Lays the given fields over the game's data and leaves the others alone: `{"coinCount":2680}`
  // changes just the coins. Nested objects are replaced whole, and text that isn't JSON stops the
  // start here.
  Object.assign(GameData.instance, JSON.parse(wanted.get('save') ?? '{}'));
  CommonSaveData.instance.levelId = Number(wanted.get('level') ?? 2);
  // Comes after the level id is set, since the task is taken from the current level.
  TaskManager.instance.startTask(LevelProxy.instance.nowLevelVo().taskVo);
  // `SCREENS` holds the classes, whatever its type says. Here each is swapped for its `instance`,
  // under the same short name.
  const screens = Object.fromEntries(
    Object.entries(SCREENS).map(([name, screen]) => [
      name,
      (screen as unknown as { instance: object }).instance,
    ]),
  ) as Record<string, BaseUIMediator>;
  const tools = { stage, ticker, quvoSdk, MesManager, EEventScene, Game3d, GameData, CommonSaveData, FGuiEx };
  // Set before a screen opens, so the tools are there even if opening it fails.
  Object.assign(window, { game: { ...tools, screens, tables } });
  const offer = wanted.get('offer');
  // An offer wins over `open`. Otherwise `home` is the default, an unknown name opens nothing, and
  // `with` is parsed as JSON and handed to `Show`; without it `Show` gets undefined.
  if (offer) openOffer(offer);
  else screens[wanted.get('open') ?? 'home']?.Show(JSON.parse(wanted.get('with') ?? 'null') ?? undefined);
  // Comes last, but `Show` isn't awaited: ready means that the screen was asked for, not that it
  // has finished opening.
  Object.assign(window, { yard: { ready: true } });
}

void start();
