import { Ease, type EaseFunction, type Node, type Point, sequence } from '#engine';
import { UI_FlyPanel, UI_view_fly_coin } from '../bindings/overlayViews';
import { EUILayer } from '../ui/EUILayer';
import { Awaiters } from '../utils/Awaiters';
import { MathEx } from '../utils/MathEx';
import { commonPackage } from './CommonMediator';
import { Overlay, TOPMOST } from './Overlay';

/** What the copies look like; a coin of the layout's size where nothing is said. */
interface Look {
  icon?: string | null | undefined;
  size?: { width: number; height: number };
}

interface Flight extends Look {
  from: Point;
  /** Without it the copies only scatter. */
  to?: Point;
  count: number;
  /** Seconds. */
  flyTime: number;
  /** How far they scatter to each side. */
  circleRadius: number;
  ease?: EaseFunction;
}

/** Share of a flight's time until the copies have scattered. */
const SCATTER = 0.6;

const middleOf = (node: Node): Point => node.toStage({ x: node.width / 2, y: node.height / 2 });
const lookOf = ({ skin, width, height }: Node & { skin?: string }): Look => ({
  icon: skin,
  size: { width, height },
});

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

  BoomObjs(source: Node, count: number, flyTime = 1, circleRadius = 10): Promise<void> {
    const ease = Ease.quadOut;
    return this.fly({ ...lookOf(source), from: middleOf(source), count, flyTime, circleRadius, ease });
  }

  BoomCoins(
    source: Node,
    icon: string | null = null,
    count = 100,
    flyTime = 1,
    circleRadius = 10,
  ): Promise<void> {
    return this.fly({ icon, from: middleOf(source), count, flyTime, circleRadius });
  }

  FlyObjs(source: Node, target: Node, count: number, flyTime: number, circleRadius: number): Promise<void> {
    return this.fly({
      ...lookOf(source),
      from: middleOf(source),
      to: middleOf(target),
      count,
      flyTime,
      circleRadius,
    });
  }

  FlyCoins(
    source: Node,
    target: Node,
    icon: string | null = null,
    count = 100,
    flyTime = 1,
    circleRadius = 10,
  ): Promise<void> {
    return this.fly({ icon, from: middleOf(source), to: middleOf(target), count, flyTime, circleRadius });
  }

  /** Resolves when the time is over. It needs nothing more of the source, whose screen may close at once. */
  private async fly(flight: Flight): Promise<void> {
    this.Show();
    if (this.isShow || (await commonPackage())) for (let i = 0; i < flight.count; i++) this.launch(flight);
    await Awaiters.Seconds(flight.flyTime);
  }

  private launch({ icon, size, from, to, flyTime, circleRadius, ease = Ease.quadInOut }: Flight): void {
    const copy = this.ui.add(UI_view_fly_coin.createInstance()!);
    Object.assign(copy, from, size);
    Object.assign(copy.m_icon, size, icon && { skin: icon });
    const scattered = {
      x: from.x + MathEx.Random(-circleRadius, circleRadius),
      y: from.y + MathEx.Random(-circleRadius, circleRadius),
    };
    const ms = flyTime * 1000;
    const way = sequence(copy).tween(copy, scattered, to ? ms * SCATTER : ms, { ease });
    if (to) way.tween(copy, to, ms * (1 - SCATTER), { ease });
    way.call(() => copy.destroy());
  }
}
