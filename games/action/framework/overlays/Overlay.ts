import type { Node } from '#engine';
import { bindViews } from '../bindings/bindViews';
import * as views from '../bindings/overlayViews';
import { EUILayer } from '../ui/EUILayer';
import { CommonMediator } from './CommonMediator';

bindViews(views);

/** Above everything on its layer. */
export const TOPMOST = Number.MAX_SAFE_INTEGER;

/** Lies over all screens for a while, and closes none of them. */
export abstract class Overlay<V extends Node, P = unknown> extends CommonMediator<V, P> {
  constructor(order = TOPMOST) {
    super();
    this._layer = EUILayer.Popup;
    this._sortOrder = order;
  }
}
