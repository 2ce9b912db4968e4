import type { Node } from '#engine';
import { BaseUIMediator } from '../framework/ui/BaseUIMediator';
import { EEventUI } from '../world/events/EEventUI';
import { MesManager } from '../world/events/MesManager';

/** The world stands still while such a screen is open, whoever closes it. */
export abstract class PausingMediator<V extends Node, P = unknown> extends BaseUIMediator<V, P> {
  protected override _OnShow(): void {
    MesManager.instance.eventUI(EEventUI.GamePause);
  }

  protected override _OnHide(): void {
    MesManager.instance.eventUI(EEventUI.GameResume);
  }
}
