/** The phone's answer to "which game?". */
export interface WebUrlResult {
  /** A game folder under the web root; empty when `url` says where to go. */
  bundle: string;
  /** A full web address, or a folder under the web root. */
  url: string;
}

/** The address that the answer names, or null when it would run a script instead of opening a page. */
export function firstPage({ bundle, url }: WebUrlResult, base = location.href): string | null {
  let address = `${bundle}/index.html`;
  if (bundle === '') address = /https?:\/\//.test(url) ? url : `${url}/index.html`;
  const { protocol } = new URL(address, base);
  return ['http:', 'https:', new URL(base).protocol].includes(protocol) ? address : null;
}
