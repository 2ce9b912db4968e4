import { mkdtemp, writeFile } from 'node:fs/promises';
import { get } from 'node:http';
import { networkInterfaces, tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, it } from 'vitest';
import { startServer } from './server';

it('serves the web root with the right types, and nothing outside of it', async () => {
  const folder = await mkdtemp(join(tmpdir(), 'serve-'));
  await writeFile(join(folder, 'page.html'), 'hello');
  const server = await startServer({ root: folder });
  const load = async (path: string) => {
    const answer = await fetch(server.url + path);
    return `${answer.status} ${answer.headers.get('content-type')}`;
  };
  expect(await load('/page.html')).toBe('200 text/html; charset=utf-8');
  expect(await load('/..%2f..%2f..%2f..%2f..%2fetc%2fpasswd')).toBe('404 text/plain');
  expect(await load('/%')).toBe('500 text/plain');
  expect(await load('/commJs/bridge.js')).toBe('200 text/javascript; charset=utf-8');
  expect(await load('/backEnd/mini/login/login')).toBe('200 application/json; charset=utf-8');
  await server.close();
});

it('serves the yard to this machine only, and the hall to everybody', async () => {
  const server = await startServer();
  const { port } = new URL(server.url);
  const status = (address: string, host: string, path: string) =>
    new Promise((done) =>
      get({ host: address, port, path, headers: { host } }, (response) => done(response.resume().statusCode)),
    );
  expect(await status('localhost', `localhost:${port}`, '/yard/hello')).toBe(200);
  expect(await status('localhost', 'evil.example', '/yard/hello')).toBe(404);
  expect(await status('localhost', 'evil.example', '/')).toBe(200);
  // This machine's own address in its network, if it has one.
  const own = Object.values(networkInterfaces())
    .flat()
    .find((one) => one?.family === 'IPv4' && !one.internal);
  if (own) expect(await status(own.address, `localhost:${port}`, '/yard/hello')).toBe(404);
  await server.close();
});
