import type { UI_GameUI } from '../../framework/bindings/mainViews';
import type { LifeSprite } from '../../world/entity/LifeSprite';
import { EEventScene } from '../../world/events/EEventScene';
import { Game3d } from '../../world/scene/Game3d';
import { GlobalUnit } from '../../world/scene/GlobalUnit';
import { BloodBar } from './BloodBar';
import { HudPart } from './HudPart';

/** One bar for each that was just hit. */
export class FloatingBars extends HudPart {
  private readonly bars = new Map<number, BloodBar>();

  constructor(ui: UI_GameUI) {
    super(ui);
    this.hear(EEventScene.HpChange, this.hit);
    this.hear(EEventScene.ClearHPBar, this.died);
  }

  /** Forgets a bar that has ended. */
  clearBloodBar(bar: BloodBar): void {
    for (const [id, kept] of this.bars) if (kept === bar) this.bars.delete(id);
  }

  private hit(life: LifeSprite, att: number): void {
    if (life === Game3d.instance.deer || !GlobalUnit.camera.enabled) return;
    const bar = this.bars.get(life.onlyId) ?? this.add(life.onlyId);
    bar?.setLifeSprite(life);
    bar?.hpChange(att);
  }

  private add(id: number): BloodBar | null {
    const bar = BloodBar.createInstance();
    if (!bar) return null;
    // However it ends, it is forgotten.
    bar.once('removed', () => this.clearBloodBar(bar));
    this.bars.set(id, bar);
    // Below everything that is pressed or read.
    this.ui.addAt(bar, this.ui.children.indexOf(this.ui.m_touchView) + 1);
    return bar;
  }

  private died(life: LifeSprite): void {
    this.bars.get(life.onlyId)?.destroy();
  }
}
