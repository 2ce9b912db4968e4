/** The phone's answer to "which game?". */
export interface WebUrlResult {
  /** A game folder under the web root; empty when `url` says where to go. */
  bundle: string;
  /** A full web address, or a folder, seen from the web root. */
  url: string;
}

/** The address that the answer names; null when it names none, or something that isn't a page. */
export function firstPage(answer: Partial<WebUrlResult> | null, base = location.href): string | null {
  const { bundle = '', url = '' } = answer ?? {};
  const root = new URL('.', base).href;
  const folder = bundle || url;
  if (typeof folder !== 'string' || !folder) return null;
  if (!bundle && /https?:\/\//.test(url)) {
    const protocol = parse(url, base)?.protocol ?? '';
    return ['http:', 'https:', new URL(base).protocol].includes(protocol) ? url : null;
  }
  const address = `${folder}/index.html`;
  const page = parse(address, base);
  // This page itself would only ask again, for ever.
  if (!page || page.href === `${root}index.html`) return null;
  // `bundle` is a folder of this app; `url` may lead beside the web root, but not to another host.
  const { protocol, host } = new URL(base);
  const isHere = bundle ? page.href.startsWith(root) : page.protocol === protocol && page.host === host;
  return isHere ? address : null;
}

/** null when the text is no address. */
function parse(address: string, base: string): URL | null {
  try {
    return new URL(address, base);
  } catch {
    return null;
  }
}
