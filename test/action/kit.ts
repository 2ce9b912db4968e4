import type { List, Node, Point } from '#engine';
import { UI_ImageBannerMediator } from '../../games/action/framework/overlays/UI_ImageBannerMediator';
import { ZNPlatform } from '../../games/action/framework/platforms/ZNPlatform';
import { CommonSaveData } from '../../games/action/framework/start/CommonSaveData';
import { ZNSDK } from '../../games/action/framework/start/ZNSDK';
import { FGuiEx } from '../../games/action/framework/ui/FGuiEx';
import { UI_GameCenterMediator } from '../../games/action/screens/offers/UI_GameCenterMediator';
import { ZNUI } from '../../games/action/screens/offers/ZNUI';
import { isShown, middleOf } from '../play/handles';

const below = (node: Node): Node[] => [node, ...node.children.flatMap(below)];

/** Handles for the framework's reward screens, overlays and fake ads, which the game itself never opens. */
export const kit = {
  ZNUI,
  ZNPlatform,
  ZNSDK,
  CommonSaveData,
  imageBanner: UI_ImageBannerMediator.instance,
  gameCenter: UI_GameCenterMediator.instance,

  /** The calls of `report` so far, each as its arguments. A node appears as its name. */
  reports: [] as unknown[][],
  /** A callback for screens. */
  report(...args: unknown[]): void {
    kit.reports.push(args.flatMap((arg) => (arg as Node | undefined)?.name ?? arg ?? []));
  },

  /** The latest view of an item. */
  view: (item: string): Node => FGuiEx.views.get(item)!,

  /** The visible nodes of a view. */
  nodes: (item: string): Node[] => below(kit.view(item)).filter(isShown),

  /** The texts that a view shows. */
  texts: (item: string): string[] =>
    kit.nodes(item).flatMap((node) => (node as { text?: string }).text || []),

  /** Returns the middle of a list's cell on the stage. */
  cell: (item: string, list: string, index: number): Point =>
    middleOf((kit.view(item).find(list) as List).cell(index)!),
};
