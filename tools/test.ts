import { spawnSync } from 'node:child_process';
import { readFileSync, rmSync } from 'node:fs';
import { join } from 'node:path';
import { findChromium } from '../test/browser';

/** Everything that must hold: types, style, a whole build, all tests. Words pick test files: `npm test shell`. */
const words = process.argv.slice(2);
const RESULTS = '.cache/tests.json';
const broken: string[] = [];

function run(name: string, command: string, ...args: string[]): void {
  const good =
    spawnSync(command, args, { stdio: 'inherit', shell: process.platform === 'win32' }).status === 0;
  if (!good) broken.push(name);
}

function haveChromium(): boolean {
  if (findChromium()) return true;
  if (process.getuid?.() !== 0 || spawnSync('apt-get', ['--version']).status !== 0) return false;
  console.log('Installing Chromium …');
  const environment = { ...process.env, DEBIAN_FRONTEND: 'noninteractive' };
  for (const args of [['update'], ['install', '-y', '--no-install-recommends', 'chromium', 'fonts-noto-cjk']])
    spawnSync('apt-get', ['-qq', ...args], { stdio: ['ignore', 'ignore', 'inherit'], env: environment });
  return findChromium() !== null;
}

if (!haveChromium()) {
  console.error('No Chromium found: install it, or set CHROMIUM to its path.');
  process.exit(1);
}
const tool = (name: string) => join('node_modules', '.bin', name);
run('type check', tool('tsc'));
run('lint', tool('biome'), 'check');
run('build', 'node', 'tools/run.mjs', 'build');

rmSync(RESULTS, { force: true });
run(
  'tests',
  tool('vitest'),
  'run',
  '--reporter=default',
  '--reporter=json',
  `--outputFile=${RESULTS}`,
  ...words,
);
interface Results {
  numPassedTests: number;
  numFailedTests: number;
  testResults: { status: string; assertionResults: unknown[] }[];
}
const results: Results = JSON.parse(readFileSync(RESULTS, 'utf8'));
// A file that can't even start has no tests to fail.
const dead = results.testResults.filter((file) => file.status === 'failed' && !file.assertionResults.length);
if (broken.length) console.log(`Broken: ${broken.join(', ')}`);
console.log(`${results.numPassedTests} passed, ${results.numFailedTests + dead.length} failed`);
process.exit(broken.length ? 1 : 0);
