import { spawnSync } from 'node:child_process';
import { readFileSync, rmSync } from 'node:fs';
import { join } from 'node:path';
import { findChromium } from '../test/browser';
import { UsageError } from './arguments';

/** The steps that `npm test` and `npm run test:webkit` are made of. A step that fails doesn't stop the later ones. */
const RESULTS = '.cache/tests.json';
const broken: string[] = [];

interface Results {
  numPassedTests: number;
  numFailedTests: number;
  testResults: { status: string; assertionResults: unknown[] }[];
}

export const tool = (name: string): string => join('node_modules', '.bin', name);

export function run(name: string, command: string, ...args: string[]): void {
  const { status } = spawnSync(command, args, { stdio: 'inherit', shell: process.platform === 'win32' });
  if (status !== 0) broken.push(name);
}

/** Installs Debian packages. Does nothing on other systems, or for anybody but root. */
export function installPackages(title: string, packages: string[]): void {
  if (process.getuid?.() !== 0 || spawnSync('apt-get', ['--version']).status !== 0) return;
  console.log(`Installing ${title} …`);
  const env = { ...process.env, DEBIAN_FRONTEND: 'noninteractive' };
  for (const args of [['update'], ['install', '-y', '--no-install-recommends', ...packages]])
    spawnSync('apt-get', ['-qq', ...args], { stdio: ['ignore', 'ignore', 'inherit'], env });
}

export function needChromium(): void {
  if (!findChromium()) installPackages('Chromium', ['chromium', 'fonts-noto-cjk']);
  if (!findChromium()) throw new UsageError('No Chromium found: install it, or set CHROMIUM to its path.');
}

/** Runs vitest, prints the summary of all steps, and exits. */
export function runTestsAndExit(...args: string[]): never {
  rmSync(RESULTS, { force: true });
  run(
    'tests',
    tool('vitest'),
    'run',
    '--reporter=default',
    '--reporter=json',
    `--outputFile=${RESULTS}`,
    ...args,
  );
  const results: Results = JSON.parse(readFileSync(RESULTS, 'utf8'));
  // A file that can't even start has no tests to fail.
  const dead = results.testResults.filter(
    (file) => file.status === 'failed' && !file.assertionResults.length,
  );
  if (broken.length) console.log(`Broken: ${broken.join(', ')}`);
  console.log(`${results.numPassedTests} passed, ${results.numFailedTests + dead.length} failed`);
  process.exit(broken.length ? 1 : 0);
}
