import { room, type Version } from '../scene';

/** The page's title tells when the first picture was there, in ms since the page was asked for. */
export async function showFirst(open: (parent: HTMLElement) => Promise<Version>): Promise<void> {
  const version = await open(room());
  version.frame();
  version.settle();
  document.title = String(performance.now());
}
