import { spawn } from 'node:child_process';
import { resolve } from 'node:path';
import { pathToFileURL } from 'node:url';

/** The little program that runs in the make's own process. */
const RUNNER = `
import { mkdir, writeFile } from 'node:fs/promises';
import { dirname, join } from 'node:path';
const [script, folder] = process.argv.slice(1);
const { default: make } = await import(script);
await make({
  async write(path, content) {
    const file = join(folder, path);
    await mkdir(dirname(file), { recursive: true });
    await writeFile(file, content);
  },
});
process.exit(0);
`;

/** Runs a bundled make file in a process of its own; rejects with what it printed when it fails. */
export function runMake(script: string, folder: string, source: string): Promise<void> {
  return new Promise((done, fail) => {
    const child = spawn(
      process.execPath,
      [
        '--enable-source-maps',
        '--input-type=module',
        '-e',
        RUNNER,
        pathToFileURL(resolve(script)).href,
        resolve(folder),
      ],
      { stdio: ['ignore', 'inherit', 'pipe'] },
    );
    let trouble = '';
    child.stderr.on('data', (text) => {
      trouble += text;
    });
    child.on('error', fail);
    child.on('close', (code) => {
      if (code === 0) {
        if (trouble.trim()) console.warn(`${source}: ${trouble.trim()}`);
        done();
      } else fail(new Error(trouble.trim() || `ended with code ${code}`));
    });
  });
}
