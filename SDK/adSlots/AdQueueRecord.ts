import { Node } from '#engine';
import { facade } from '../facade';
import { AdvertFrame } from './AdvertFrame';

/** What can stand in the queue: a node that the SDK has drawn, a slot of host ads, or anything with calls of its own. */
export type QueuedAd = Node | AdvertFrame | { name?: string; hide?(): void };

export interface AdCalls {
  show?: () => void;
  hide?: () => void;
  close?: () => void;
}

/** An ad that is on the screen or waits for its turn. It stays with its ad, also outside the queue. */
export interface AdQueueRecord {
  ad: QueuedAd;
  /** `ShowType` and `AdSource`. */
  show: number;
  source: number;
  showCall?: () => void;
  hideCall?: () => void;
  closeCall?: () => void;
}

/** What a native ad brings along on its node. */
export interface NativeModel {
  track?: string;
  adId?: string;
  delayShow?: number;
  delayClose?: number;
  closeCall?: () => void;
  clickBtns?: Node[];
  clickBtnTxt?: Node | null;
  clickBtnImg?: Node | null;
  logo?: Node;
}

/** A node with a native ad on it. */
export type NativeNode = Node & { $model?: NativeModel };

/** What happens to an ad that was queued without calls of its own. */
export function usualCalls(ad: QueuedAd): AdCalls {
  if (ad instanceof Node) return nodeCalls(ad);
  if (!(ad instanceof AdvertFrame)) return {};
  const hide = (what: string) => () => {
    ad.hide();
    facade.logInfo(`队列--${what}系统广告：${ad.name}`);
  };
  return {
    show: () => {
      ad.show(ad._showOpt);
      facade.logInfo(`队列--显示系统广告：${ad.name}`);
    },
    hide: hide('隐藏'),
    // A slot is never destroyed, only hidden.
    close: hide('关闭'),
  };
}

function nodeCalls(node: NativeNode): AdCalls {
  return {
    show: () => showNode(node),
    hide: () => {
      node.visible = false;
      facade.logInfo(`队列--隐藏节点广告：${node.name}`);
    },
    close: () => {
      node.remove();
      facade.logInfo(`队列--关闭节点广告：${node.name}`);
    },
  };
}

function showNode(node: NativeNode): void {
  const { $model: model, parent } = node;
  const button = facade.nativeBannerBtn;
  if (node.name === 'NativeBanner' && model && button) model.clickBtns = [button];
  if (!parent || !isSeen(parent)) {
    facade.rmvAdQueue(node);
    return;
  }
  node.visible = true;
  facade.logInfo(`队列--显示节点广告：${node.name}`);
  if (model) facade.adTrackPust('show', model.track ?? '', model.adId);
}

/** Is it on the stage, and everything above it visible? */
export function isSeen(node: Node): boolean {
  if (!node.live) return false;
  for (let at: Node | null = node; at; at = at.parent) if (!at.visible) return false;
  return true;
}
