/** The phone's web view: a frame that shows one page at a time. */
const frame = document.querySelector<HTMLIFrameElement>('#view')!;

// The browser's "forward" would bring back a game that was left: it would run, and be heard, under the hall.
frame.addEventListener('load', () => {
  const isHidden = !document.body.classList.contains('in-game');
  if (isHidden && frame.contentWindow?.location.href !== 'about:blank') leavePage();
});

export function showPage(address: string): void {
  document.body.classList.add('in-game');
  frame.contentWindow?.location.replace(address);
  frame.focus();
}

export function leavePage(): void {
  document.body.classList.remove('in-game');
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
