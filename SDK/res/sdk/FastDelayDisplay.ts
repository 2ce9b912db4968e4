import { type Node, Script, stopTweens, timer, tween } from '#engine';

const GROW_MS = 200;
/** Full size of the nodes that are still on their way: asking again must not take their size for it. */
const fullSizes = new WeakMap<Node, { scaleX: number; scaleY: number }>();

/**
 * Lets a button pop in late, by the delay of the online parameters: as a script on the button, or at once by
 * `new FastDelayDisplay(button)`.
 */
export class FastDelayDisplay extends Script {
  constructor(button?: Node) {
    super();
    if (button) popIn(button);
  }

  override onAwake(): void {
    if (globalThis.quvoSdk) popIn(this.owner);
  }
}

export function popIn(button: Node): void {
  const size = fullSizes.get(button) ?? { scaleX: button.scaleX, scaleY: button.scaleY };
  fullSizes.set(button, size);
  stopTweens(button);
  Object.assign(button, { scaleX: 0, scaleY: 0 });
  timer.once(globalThis.quvoSdk?.getBtnDalayDisplay() ?? 0, button, grow, button, size);
}

function grow(button: Node, size: { scaleX: number; scaleY: number }): void {
  tween(button, size, GROW_MS, { onDone: () => fullSizes.delete(button) });
}
