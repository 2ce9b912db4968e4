import { stopTweens, tween } from '#engine';
import { UI_loadView } from '../../framework/bindings/mainViews';
import { BaseUIMediator } from '../../framework/ui/BaseUIMediator';
import { EUILayer } from '../../framework/ui/EUILayer';

const SHORT_NECK = 60;
const LONG_NECK = 150;
const GROW_MS = 1500;

/** A level is being built: a neck grows. The HUD takes its place when all is there. */
export class UI_LoadMediator extends BaseUIMediator<UI_loadView> {
  static readonly instance = new UI_LoadMediator();
  protected readonly _classDefine = UI_loadView;

  constructor() {
    super();
    this._layer = EUILayer.Main;
  }

  /** 0..100. */
  setPlan(plan: number): void {
    if (!this.isShow) return;
    const { m_plan: bar } = this.ui;
    bar.value = plan;
    bar.m_protxt.text = `加载中...${Math.floor(plan)}%`;
  }

  protected override _OnShow(): void {
    this.setPlan(0);
    const { m_neckCom: neck } = this.ui;
    neck.height = SHORT_NECK;
    tween(neck, { height: LONG_NECK }, GROW_MS);
  }

  protected override _OnHide(): void {
    stopTweens(this.ui.m_neckCom);
  }
}
