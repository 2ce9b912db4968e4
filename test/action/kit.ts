import { type List, type Node, type Point, stage } from '#engine';
import * as commonViews from '../../games/action/framework/bindings/commonViews';
import * as loadViews from '../../games/action/framework/bindings/loadViews';
import * as mainViews from '../../games/action/framework/bindings/mainViews';
import * as overlayViews from '../../games/action/framework/bindings/overlayViews';
import type { ViewClass } from '../../games/action/framework/bindings/views';
import { commonPackage } from '../../games/action/framework/overlays/CommonMediator';
import { UI_FakeInterstitalMediator } from '../../games/action/framework/overlays/UI_FakeInterstitalMediator';
import { UI_FakeRewardADMediator } from '../../games/action/framework/overlays/UI_FakeRewardADMediator';
import { UI_ImageBannerMediator } from '../../games/action/framework/overlays/UI_ImageBannerMediator';
import { ZNPlatform } from '../../games/action/framework/platforms/ZNPlatform';
import { ZNSDK } from '../../games/action/framework/start/ZNSDK';
import { FGuiEx } from '../../games/action/framework/ui/FGuiEx';
import { UI_BonusBoxMediator } from '../../games/action/screens/offers/UI_BonusBoxMediator';
import { UI_GameCenterMediator } from '../../games/action/screens/offers/UI_GameCenterMediator';
import { ZNUI } from '../../games/action/screens/offers/ZNUI';
import { isShown, middleOf } from '../play/handles';

const below = (node: Node): Node[] => [node, ...node.children.flatMap(below)];

/** A node of the open screen. */
const named = (name: string): Node => FGuiEx.panelLayer.find(name)!;

/** Handles for the framework's reward screens, overlays and fake ads, which the game itself never opens. */
export const kit = {
  ZNUI,
  ZNPlatform,
  ZNSDK,
  bonusBox: UI_BonusBoxMediator.instance,
  imageBanner: UI_ImageBannerMediator.instance,
  gameCenter: UI_GameCenterMediator.instance,

  /** The calls of `report` so far, each as its arguments. A node appears as its name. */
  reports: [] as unknown[][],
  /** A callback for screens. */
  report(...args: unknown[]): void {
    kit.reports.push(args.flatMap((arg) => (arg as Node | undefined)?.name ?? arg ?? []));
  },

  /** Closes what the last test has left open. */
  reset(): void {
    const ads = [UI_FakeRewardADMediator.instance, UI_FakeInterstitalMediator.instance, kit.imageBanner];
    for (const screen of [...FGuiEx.panels, ...ads]) screen.Hide();
    ZNUI.HideLoading();
    ZNPlatform.instance!.HideBannerAd();
    for (const toast of FGuiEx.views.get('CommonToast')?.children.slice(1) ?? []) toast.destroy();
    kit.reports.length = 0;
  },

  /** The latest view of an item. */
  view: (item: string): Node => FGuiEx.views.get(item)!,

  /** Creates every item that has a class, and returns those that don't become one of it. */
  async strangers(): Promise<string[]> {
    await commonPackage();
    const classes: Record<string, ViewClass> = {
      ...loadViews,
      ...mainViews,
      ...overlayViews,
      ...commonViews,
    };
    return Object.keys(classes).filter((name) => !(classes[name].createInstance() instanceof classes[name]));
  },

  /** The visible nodes of a view. */
  nodes: (item: string): Node[] => below(kit.view(item)).filter(isShown),

  /** The texts that a view shows. */
  texts: (item: string): string[] =>
    kit.nodes(item).flatMap((node) => (node as { text?: string }).text || []),

  /** Returns the buttons of a view that reach beyond the top or bottom of the screen. */
  cutOff: (item: string): string[] =>
    kit
      .nodes(item)
      .filter((node) => node.name.startsWith('btn_'))
      .filter(
        (node) =>
          node.toStage({ x: 0, y: 0 }).y < 0 || node.toStage({ x: 0, y: node.height }).y > stage.height,
      )
      .map(({ name }) => name),

  /** Returns points on a node of the open screen, given as shares of its width and height. */
  pointsOn(name: string, across: number, downs: number[]): Point[] {
    const node = named(name);
    return downs.map((down) => node.toStage({ x: node.width * across, y: node.height * down }));
  },

  /** Returns the middle of a list's cell on the stage. */
  cell: (item: string, list: string, index: number): Point =>
    middleOf((kit.view(item).find(list) as List).cell(index)!),
};
