import { accessSync, constants } from 'node:fs';
import { delimiter, join } from 'node:path';
import { type Browser, chromium, type Page, type Request } from 'playwright-core';
import { UsageError } from '../tools/arguments';
import { notePageError } from './pageErrors';
import { seedRandom } from './seedRandom';

const NAMES = ['chromium', 'chromium-browser', 'google-chrome-stable', 'google-chrome', 'chrome'];

/** Returns the file of a program on the PATH, or null. */
export function findProgram(name: string): string | null {
  for (const folder of (process.env.PATH ?? '').split(delimiter)) {
    const file = join(folder, name);
    try {
      accessSync(file, constants.X_OK);
      return file;
    } catch {
      // Not here.
    }
  }
  return null;
}

/** The browser to test with: the setting CHROMIUM, else one on the PATH. */
export function findChromium(): string | null {
  return process.env.CHROMIUM || (NAMES.map(findProgram).find(Boolean) ?? null);
}

/** A browser that draws 3D without a graphics card. Close it when done. */
export async function openBrowser(): Promise<Browser> {
  const executablePath = findChromium();
  if (!executablePath) throw new UsageError('No Chromium found: install it, or set CHROMIUM to its path');
  return chromium.launch({
    executablePath,
    args: [
      '--no-sandbox',
      '--use-angle=swiftshader',
      '--enable-unsafe-swiftshader',
      '--ignore-gpu-blocklist',
      '--disable-dev-shm-usage',
    ],
  });
}

export interface OpenPage extends Page {
  /** All console lines, in order. */
  lines: string[];
  /** Uncaught errors, and console lines of the kind "error". */
  troubles: string[];
  /** Files that it asked for and doesn't have yet. */
  onTheWay: Set<Request>;
}

export interface PageOptions {
  width?: number;
  height?: number;
  touch?: boolean;
  scale?: number;
  userAgent?: string;
  /** Scripts that the page gets instead of the served ones, by the end of their address. */
  scripts?: Record<string, string>;
}

/** Opens an address on a phone-like page (touch, 360 × 640 unless told otherwise) with a fresh profile. */
export async function openPage(
  browser: Browser,
  url: string,
  { width = 360, height = 640, touch = true, scale = 1, userAgent, scripts = {} }: PageOptions = {},
): Promise<OpenPage> {
  const context = await browser.newContext({
    viewport: { width, height },
    hasTouch: touch,
    isMobile: touch,
    deviceScaleFactor: scale,
    userAgent,
    locale: 'zh-CN',
    reducedMotion: 'reduce', // nothing jumps into its place while it is tapped on
  });
  context.setDefaultTimeout(0); // a busy machine may take long for a screenshot; each test has its own limit
  if (process.env.VITEST) await context.addInitScript(seedRandom, Number(process.env.SEED ?? 1));
  for (const [address, body] of Object.entries(scripts))
    await context.route(`**/${address}`, (route) => route.fulfill({ contentType: 'text/javascript', body }));
  const page = Object.assign(await context.newPage(), {
    lines: [] as string[],
    troubles: [] as string[],
    onTheWay: new Set<Request>(),
  });
  page.on('request', (request) => page.onTheWay.add(request));
  page.on('requestfinished', (request) => page.onTheWay.delete(request));
  page.on('requestfailed', (request) => page.onTheWay.delete(request));
  page.on('pageerror', (error) => {
    const text = String(error.stack || error);
    page.troubles.push(text);
    notePageError(text);
  });
  page.on('console', (line) => {
    page.lines.push(line.text());
    if (line.type() === 'error') page.troubles.push(`${line.text()} (${line.location().url})`);
  });
  await page.goto(url);
  return page;
}

/**
 * Keeps a file from a page until the returned function is called. The route stays: taking one off makes the browser lose
 * others that are on their way.
 */
export async function loseFile(page: Page, address: string): Promise<() => void> {
  let isLost = true;
  await page
    .context()
    .route(address, (route) => (isLost ? route.fulfill({ status: 404 }) : route.continue()));
  return () => {
    isLost = false;
  };
}
