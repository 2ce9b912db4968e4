import type { Node, Touch } from '#engine';

const stop = (touch: Touch): void => touch.stop();

/** Makes a node fill its parent. */
export function fillParent(node: Node): void {
  Object.assign(node, { left: 0, right: 0, top: 0, bottom: 0 });
}

/** Keeps touches from whatever lies beneath the node, and from a game that listens on the whole stage. */
export function shield(node: Node, isOn = true): void {
  node.blocksTouch = isOn;
  for (const type of ['press', 'move', 'release', 'click']) {
    if (isOn) node.on(type, stop, shield);
    else node.off(type, stop, shield);
  }
}
