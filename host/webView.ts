/** The phone's web view: a frame that shows one page at a time. */
const frame = document.querySelector<HTMLIFrameElement>('#view')!;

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
  if (shownPath() === '/index.html') return;
  watchForTrouble();
  clearTimeout(leaveHall);
  const rest = Math.max(0, CHOICE_MS - (performance.now() - chosenAt));
  leaveHall = window.setTimeout(() => document.body.classList.remove('entering'), rest);
});

/** A page that can't be reached has no way back to the hall, and a game that can't go on covers its own. */
function watchForTrouble(): void {
  const cover = frame.contentDocument?.querySelector('#cover');
  const look = () => {
    const isStuck = shownPath() === null || cover?.classList.contains('trouble') === true;
    document.body.classList.toggle('stuck', isStuck);
  };
  if (cover) new MutationObserver(look).observe(cover, { attributes: true });
  look();
}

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
