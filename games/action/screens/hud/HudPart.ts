import { type Handler, timer } from '#engine';
import type { UI_GameUI } from '../../framework/bindings/mainViews';
import { EEventUI } from '../../world/events/EEventUI';
import { MesManager } from '../../world/events/MesManager';

/** One concern of the HUD, made anew at every showing, so that nothing of the last level is left in it. */
export abstract class HudPart {
  private readonly heard: [event: string, handler: Handler][] = [];

  constructor(protected readonly ui: UI_GameUI) {
    // The level is over: nothing that was planned happens any more.
    this.hear(EEventUI.CloseTimer, this.stopTimers);
  }

  /** Until the HUD closes. */
  protected hear(event: string, handler: Handler): void {
    MesManager.instance.on(event, this, handler);
    this.heard.push([event, handler]);
  }

  protected stopTimers(): void {
    timer.clearAll(this);
  }

  dispose(): void {
    for (const [event, handler] of this.heard) MesManager.instance.off(event, this, handler);
    timer.clearAll(this);
  }
}
