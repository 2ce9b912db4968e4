import { afterEach, expect, onTestFinished, vi } from 'vitest';
import * as deployment from '#deployment';
import * as engine from '#engine';
import { backoff } from '#engine/load/Backoff';
import { gpu } from '#engine/stage/gpu';
import { Touches } from '#engine/stage/Touches';
import type { OnlineData, OnlineGameConfig } from '../online/OnlineData';
import type { HostAdConfig } from '../platform/HostAdConfig';
import type { Answer } from '../platform/miniGames/hostCalls';
import type { SdkOptions } from '../platform/PlatformBase';
import type { SdkGame } from '../variant';
import { files } from './files';
import { AD_IDS, enterHost, type HostName } from './hosts';

/**
 * A game page for unit tests (`happy-dom`): a fresh SDK on the real engine and prefabs, with a fake host, a fake back end
 * and clocks that move only in `wait`. Nothing is drawn, but touches go through the engine's hit test.
 */

const { Label, loader, Node, stage, ticker, timer } = engine;

// Only the SDK's modules are loaded again for each page.
vi.doMock('#engine', () => engine);
vi.doMock('#deployment', () => deployment);

const canvas = document.createElement('canvas');
Object.defineProperty(canvas, 'clientWidth', { value: canvas.width });
gpu.canvas = canvas;
new Touches(stage, canvas);

/** The page's globals, as a host calls them. */
export const globals = globalThis as unknown as Record<string, Answer>;

export interface PageOptions {
  /** What the host's functions answer, see `enterHost`. */
  answers?: Record<string, unknown>;
  /** The online parameters. By default review mode is off and no consent is asked for. */
  gameConfig?: OnlineGameConfig;
  online?: OnlineData;
  /** Laid over the host's record of `quvoAd`. */
  config?: HostAdConfig;
  /** The back end's replies by the last word of the path. By default it knows the player's real name. */
  replies?: Record<string, unknown>;
  /** false: the addresses of the back end are empty. */
  hasBackEnd?: boolean;
  options?: SdkOptions;
  game?: SdkGame;
  /** Runs before the SDK starts, as the page's earlier scripts do. */
  prepare?: () => unknown;
}

interface Request {
  url: string;
  headers: Record<string, string>;
  body: Answer;
}

let closePage: (() => void) | undefined;

afterEach(() => {
  closePage?.();
  vi.useRealTimers();
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
  localStorage.clear();
});

/** Starts the SDK in a host and waits until it has gone as far as it can. A second call is the device's next launch. */
export async function openPage(name: HostName, page: PageOptions = {}) {
  closePage?.();
  if (!vi.isFakeTimers())
    vi.useFakeTimers({
      now: new Date('2026-03-07T10:00'),
      toFake: ['Date', 'performance', 'setTimeout', 'clearTimeout', 'setInterval', 'clearInterval'],
    });
  const { lines, errors } = watchConsole();
  const gameConfig = { serverVersion: 1, isprotocol: 1, otherspot: 1, ...page.gameConfig };
  const login = { data: { gameDataVersion: 1, gameConfig, ...page.online } };
  const replies: Record<string, unknown> = {
    login,
    authenticationQuery: { data: { authenticationStatus: 0 } },
    ...page.replies,
  };
  const requests = serve(replies, page.hasBackEnd ?? true);
  const host = enterHost(name, page.answers ?? {}, JSON.stringify(login));
  vi.stubGlobal('quvoSdk', undefined);
  vi.stubGlobal('quvoAd', { [name]: { ...AD_IDS, ...page.config } });
  // Without a canvas nothing can measure text.
  vi.spyOn(Label.prototype, 'textWidth', 'get').mockReturnValue(60);
  vi.spyOn(Label.prototype, 'textHeight', 'get').mockReturnValue(30);
  Object.assign(stage, { width: 720, height: 1280 });

  vi.resetModules();
  await page.prepare?.();
  const { SdkManager: sdk } = await import('../SdkManager');
  const { SdkUtils } = await import('../core/SdkUtils');
  (await import('../registerSdk')).registerSdk(page.game ?? 'ball');
  closePage = () => {
    closePage = undefined;
    sdk.SdkCache.save();
    for (const node of [...stage.children]) node.destroy();
    stage.offAll();
    timer.clearAll(SdkUtils);
    ticker.resume();
    vi.clearAllTimers();
    vi.unstubAllGlobals();
    errors.length = 0;
  };

  const screen = stage.add(Object.assign(new Node(), { name: 'screen', width: 720, height: 1280 }));
  const start = { isOver: false };
  void sdk.init({ isWebSub: name !== 'web', ...page.options }).then(() => {
    start.isOver = true;
  });
  await settle();
  return { sdk, host, screen, start, requests, replies, lines, errors };
}

export type Page = Awaited<ReturnType<typeof openPage>>;

/** Collects the console. An error that the engine has caught in a call-back fails the test. */
function watchConsole(): { lines: string[]; errors: string[] } {
  const [lines, errors, uncaught]: [string[], string[], unknown[]] = [[], [], []];
  vi.spyOn(console, 'log').mockImplementation((...parts) => lines.push(parts.join(' ')));
  vi.spyOn(console, 'error').mockImplementation((...parts) => errors.push(parts.join(' ')));
  vi.stubGlobal('reportError', (error: unknown) => uncaught.push(error));
  onTestFinished(() => expect(uncaught).toEqual([]));
  return { lines, errors };
}

/** Serves the SDK's files, the images of "https://images.test", and the back end. Returns the back end's requests. */
function serve(replies: Record<string, unknown>, hasBackEnd: boolean): Request[] {
  const requests: Request[] = [];
  const { backEnd } = deployment;
  for (const key of Object.keys(backEnd) as (keyof typeof backEnd)[])
    backEnd[key] = hasBackEnd ? `https://${key.replace('Host', '')}.test` : '';

  vi.spyOn(backoff, 'pause').mockResolvedValue();
  vi.stubGlobal('createImageBitmap', async (image: Blob) => JSON.parse(await image.text()));
  vi.stubGlobal('fetch', async (url: string, init: RequestInit) => {
    if (url.startsWith('https://images.test/')) return new Response('{"width":200,"height":100}');
    if (!url.startsWith('https://'))
      return new Response(files[url] ?? '', { status: files[url] ? 200 : 404 });
    const headers = [...new Headers(init.headers)].map(([name, value]) => [name.toLowerCase(), value]);
    requests.push({
      url,
      headers: Object.fromEntries(headers),
      body: init.body && JSON.parse(String(init.body)),
    });
    const reply = replies[url.replace(/\?.*/, '').replace(/.*\//, '')] ?? {};
    return reply instanceof Response ? reply : new Response(JSON.stringify(reply));
  });
  return requests;
}

/** Lets promises, requests and file loads finish. The clocks stand still. */
export async function settle(): Promise<void> {
  for (let quietTurns = 0; quietTurns < 5; quietTurns = loader.isBusy ? 0 : quietTurns + 1) {
    await new Promise((done) => setImmediate(done));
    await vi.advanceTimersByTimeAsync(0);
  }
}

/** Runs the page's and the engine's clocks together. */
export async function wait(seconds: number): Promise<void> {
  const step = seconds > 5 ? 6 : 1;
  for (let tick = 0; tick < seconds * 60; tick += step) {
    await vi.advanceTimersByTimeAsync((step * 1000) / 60);
    if (!ticker.paused) ticker.step(step);
  }
  await settle();
}

/** The node at a path of names; each name may lie at any depth under the one before. */
export function find(path: string): Answer {
  let node: engine.Node | null = stage;
  for (const name of path.split('/')) node = node?.find(name) ?? null;
  if (!node) throw new Error(`there is no "${path}" on the stage`);
  return node;
}

/** The visible nodes, parents first. */
export function shown(node: engine.Node = stage): engine.Node[] {
  return node.visible ? [node, ...node.children.flatMap(shown)] : [];
}

/** Is a node with this name, or a label that holds this text, visible? */
export const sees = (what: string): boolean =>
  shown().some((node) => node.name === what || (node instanceof Label && node.text.includes(what)));

/** Taps a point of the stage, or the middle of a node. Whatever lies on top there gets the touch. */
export async function tap(target: string | engine.Node | engine.Point): Promise<void> {
  const node = typeof target === 'string' ? find(target) : target;
  const { x, y } = node instanceof Node ? node.toStage({ x: node.width / 2, y: node.height / 2 }) : node;
  for (const type of ['pointerdown', 'pointerup']) {
    const event = new PointerEvent(type, { clientX: x, clientY: y, pointerId: 1, isPrimary: true });
    (type === 'pointerdown' ? canvas : window).dispatchEvent(event);
  }
  await wait(1 / 60);
}
