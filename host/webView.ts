/** The phone's web view: a frame that shows one page at a time. */
const frame = document.querySelector<HTMLIFrameElement>('#view')!;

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
