import type { Node, Touch } from '#engine';
import { SdkEvent } from './SdkEvent';

/** Raised on `SdkEvent`, with the touch, for each press that a shield keeps from the stage. */
export const SHIELDED_PRESS = 'QUVOSDK_SHIELDED_PRESS';

const stop = (touch: Touch): void => touch.stop();
const announce = (touch: Touch): void => SdkEvent.emit(SHIELDED_PRESS, touch);

/** Makes a node fill its parent. */
export function fillParent(node: Node): void {
  Object.assign(node, { left: 0, right: 0, top: 0, bottom: 0 });
}

/** Keeps touches from whatever lies beneath the node, and from a game that listens on the whole stage. */
export function shield(node: Node, isOn = true): void {
  node.blocksTouch = isOn;
  const way = isOn ? 'on' : 'off';
  for (const type of ['press', 'move', 'release', 'click']) node[way](type, stop, shield);
  node[way]('press', announce, shield);
}
