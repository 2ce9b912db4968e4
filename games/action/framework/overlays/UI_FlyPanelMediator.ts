import { Ease, type Node, type Point, sequence } from '#engine';
import { UI_FlyPanel, UI_view_fly_coin } from '../bindings/commonViews';
import { EUILayer } from '../ui/EUILayer';
import { Awaiters } from '../utils/Awaiters';
import { MathEx } from '../utils/MathEx';
import { commonPackage } from './CommonMediator';
import { Overlay, TOPMOST } from './Overlay';

/** What flies out of something, and perhaps on to something else. */
export interface Flight {
  count: number;
  /** Seconds. */
  flyTime: number;
  /** How far it scatters to each side. */
  circleRadius: number;
  /** Its picture; a coin if nothing is said. */
  icon?: string | undefined;
}

/** Share of a flight's time until the copies have scattered. */
const SCATTER = 0.6;

const middleOf = (node: Node): Point => node.toStage({ x: node.width / 2, y: node.height / 2 });
const pictureOf = (node: Node): string | undefined => (node as Node & { skin?: string }).skin;

/** Coins and other things that fly over all screens, under the toasts. */
export class UI_FlyPanelMediator extends Overlay<UI_FlyPanel> {
  static readonly instance = new UI_FlyPanelMediator();
  protected readonly _classDefine = UI_FlyPanel;

  constructor() {
    super(TOPMOST - 1);
    this._layer = EUILayer.Tip;
  }

  protected override _OnShow(): void {
    this.ui.m_test.destroy();
  }

  BoomObjs(source: Node, flight: Flight): Promise<void> {
    return this.BoomCoins(source, { icon: pictureOf(source), ...flight });
  }

  BoomCoins(source: Node, flight: Flight): Promise<void> {
    return this.fly(source, null, flight);
  }

  FlyObjs(source: Node, target: Node, flight: Flight): Promise<void> {
    return this.FlyCoins(source, target, { icon: pictureOf(source), ...flight });
  }

  FlyCoins(source: Node, target: Node, flight: Flight): Promise<void> {
    return this.fly(source, middleOf(target), flight);
  }

  /** Done when the time is over. */
  private async fly(source: Node, target: Point | null, flight: Flight): Promise<void> {
    await commonPackage();
    this.Show();
    const { count, flyTime, circleRadius: radius, icon } = flight;
    const from = middleOf(source);
    const ms = flyTime * 1000;
    for (let i = 0; i < count; i++) {
      const copy = UI_view_fly_coin.createInstance();
      if (!copy) break;
      this.ui.add(copy);
      Object.assign(copy, from);
      if (icon) copy.m_icon.skin = icon;
      const scattered = {
        x: from.x + MathEx.Random(-radius, radius),
        y: from.y + MathEx.Random(-radius, radius),
      };
      const way = sequence(copy).tween(copy, scattered, target ? ms * SCATTER : ms, { ease: Ease.quadOut });
      if (target) way.tween(copy, target, ms * (1 - SCATTER), { ease: Ease.quadInOut });
      way.call(() => copy.destroy());
    }
    await Awaiters.Seconds(flyTime);
  }
}
