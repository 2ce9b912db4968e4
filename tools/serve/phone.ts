import { readFile } from 'node:fs/promises';
import { bundle } from '../build/bundle';

/** Where the phone's own files and the scripts it supplies to pages are found. */
const FILES: Record<string, string> = {
  '/': 'host/index.html',
  '/phone/phone.css': 'host/phone.css',
  '/hybrid.js': 'host/commJs/hybrid.js',
  '/commJs/hybrid.js': 'host/commJs/hybrid.js',
  '/commJs/bridge.js': 'host/commJs/bridge.js',
};

let script: Promise<string | Uint8Array> | undefined;

/** The phone's code, bundled at first use. */
const phoneScript = () => {
  script ??= bundle('host/phone.ts', 'phone.js').then((files) => files[0].content);
  return script;
};

export function forgetPhoneScript(): void {
  script = undefined;
}

export async function phoneFile(
  path: string,
): Promise<{ path: string; content: string | Uint8Array } | null> {
  if (path === '/phone/phone.js') return { path, content: await phoneScript() };
  const file = FILES[path];
  return file ? { path: file, content: await readFile(file) } : null;
}
