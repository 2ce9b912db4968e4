import { readFile } from 'node:fs/promises';

/**
 * Unit tests run without a server. An address without a host is a file of the project: `import url from 'x.wasm?url'`
 * followed by `fetch(url)` works as in a page.
 */
const root = `${process.cwd()}/`;
const fetchFromNetwork = globalThis.fetch;

globalThis.fetch = async (input, init) => {
  if (typeof input !== 'string' || !input.startsWith('/')) return fetchFromNetwork(input, init);
  const path = input.replace(/[?#].*/, '');
  try {
    const file = path.startsWith('/@fs/') ? path.slice('/@fs'.length) : root + path.slice(1);
    return new Response(await readFile(file));
  } catch {
    return new Response(null, { status: 404 });
  }
};
