/** The phone's web view: a frame that shows one page at a time. */
const frame = document.querySelector<HTMLIFrameElement>('#view')!;
const home = document.querySelector<HTMLElement>('#home')!;

// The browser's "forward" would bring back a game that was left: it would run, and be heard, under the hall.
frame.addEventListener('load', () => {
  const isHidden = !document.body.classList.contains('in-game');
  if (isHidden && shownPath() !== 'blank') leavePage();
});

/** The hall shows which card was tapped for at least this long, however fast the game's page comes. */
const CHOICE_MS = 350;
let chosenAt = 0;
let leaveHall = 0;

/** The start page has nothing to show; behind it the hall stays until the game's own page is there. */
frame.addEventListener('load', () => {
  const path = shownPath();
  if (path === '/index.html') return;
  if (path === null) home.hidden = false; // no page of ours: it has no way back
  clearTimeout(leaveHall);
  const rest = Math.max(0, CHOICE_MS - (performance.now() - chosenAt));
  leaveHall = window.setTimeout(() => document.body.classList.remove('entering'), rest);
});

/** null: somebody else's page, or the browser's own that says that there is no network. */
function shownPath(): string | null {
  try {
    return frame.contentWindow!.location.pathname;
  } catch {
    return null;
  }
}

export function showPage(address: string): void {
  document.body.classList.add('in-game', 'entering');
  chosenAt = performance.now();
  frame.contentWindow?.location.replace(address);
  frame.focus();
}

export function leavePage(): void {
  document.body.classList.remove('in-game', 'entering');
  frame.contentWindow?.location.replace('about:blank');
}

export function reloadPage(): void {
  frame.contentWindow?.location.reload();
}

/** Calls a function that the shown page offers to its phone; a page without it hears nothing. */
export function callPage(name: string, ...args: unknown[]): void {
  const page = frame.contentWindow as unknown as Record<string, unknown> | null;
  const target = page?.[name];
  if (typeof target === 'function') target(...args);
}
