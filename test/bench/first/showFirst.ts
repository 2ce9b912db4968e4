import { room, type Version } from '../scene';

/** `window.started` tells when the first picture was there, in ms since the page was asked for. */
export async function showFirst(open: (parent: HTMLElement) => Promise<Version>): Promise<void> {
  const version = await open(room());
  version.frame();
  version.settle();
  Object.assign(window, { started: performance.now() });
}
