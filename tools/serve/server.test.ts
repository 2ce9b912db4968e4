import { mkdtemp, writeFile } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, it } from 'vitest';
import { startServer } from './server';

it('serves the web root with the right types, and nothing outside of it', async () => {
  const folder = await mkdtemp(join(tmpdir(), 'serve-'));
  await writeFile(join(folder, 'page.html'), 'hello');
  const server = await startServer({ root: folder });
  const get = async (path: string) => {
    const answer = await fetch(server.url + path);
    return `${answer.status} ${answer.headers.get('content-type')}`;
  };
  expect(await get('/page.html')).toBe('200 text/html; charset=utf-8');
  expect(await get('/..%2f..%2f..%2f..%2f..%2fetc%2fpasswd')).toBe('404 text/plain');
  expect(await get('/%')).toBe('500 text/plain');
  expect(await get('/commJs/bridge.js')).toBe('200 text/javascript; charset=utf-8');
  expect(await get('/backEnd/mini/login/login')).toBe('200 application/json; charset=utf-8');
  await server.close();
});
