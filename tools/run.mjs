/**
 * Runs a TypeScript program: `node tools/run.mjs build …` for a tool, `node tools/run.mjs some/file.ts …` for any other.
 * Plain JavaScript, because it also sees to it that the project's packages are installed, and so must work on a fresh
 * clone with nothing but Node.
 */
import { spawnSync } from 'node:child_process';
import { accessSync, constants, existsSync, mkdirSync, readFileSync, renameSync, statSync } from 'node:fs';
import { basename, dirname, join, resolve } from 'node:path';
import { fileURLToPath, pathToFileURL } from 'node:url';

const root = join(dirname(fileURLToPath(import.meta.url)), '..');
const [wanted = '', ...args] = process.argv.slice(2);
const source = wanted.endsWith('.ts') ? resolve(wanted) : join(root, 'tools', `${wanted}.ts`);
const refuse = (message) => {
  console.error(message);
  process.exit(1);
};
if (!existsSync(source)) refuse(`No such tool or file: "${wanted}". tools/README.md lists the tools.`);
process.chdir(root);
const needed = JSON.parse(readFileSync('package.json', 'utf8')).engines.node.replace('>=', '');
if (process.versions.node.localeCompare(needed, 'en', { numeric: true }) < 0)
  refuse(`This needs Node ${needed} or later; here is ${process.versions.node}.`);
try {
  accessSync(root, constants.W_OK);
} catch {
  refuse(`${root} is read-only, but packages and builds go there: work in a copy.`);
}

const installed = 'node_modules/.package-lock.json';
if (!existsSync(installed) || statSync('package-lock.json').mtimeMs > statSync(installed).mtimeMs + 1000) {
  console.log('Installing packages …');
  const { status } = spawnSync('npm', ['ci', '--no-audit', '--no-fund', '--loglevel=error'], {
    stdio: 'inherit',
    shell: process.platform === 'win32',
  });
  if (status !== 0) process.exit(status ?? 1);
}

const { build } = await import('esbuild');
const outfile = join(root, '.cache/tools', `${basename(source, '.ts')}.mjs`);
const draft = `${outfile}.${process.pid}`;
mkdirSync(dirname(outfile), { recursive: true });
await build({
  entryPoints: [source],
  outfile: draft,
  bundle: true,
  platform: 'node',
  format: 'esm',
  target: 'node20',
  packages: 'external',
  sourcemap: 'inline',
  logLevel: 'warning',
}).catch(() => process.exit(1)); // it has told what is wrong
// In one move: the same tool may be starting twice.
renameSync(draft, outfile);
process.argv = [process.argv[0], outfile, ...args];
process.setSourceMapsEnabled(true);
await import(`${pathToFileURL(outfile)}?${Date.now()}`).catch((error) => {
  if (error.name !== 'UsageError') throw error;
  refuse(error.message);
});
