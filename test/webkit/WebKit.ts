import { type ChildProcess, spawn } from 'node:child_process';
import { existsSync, readdirSync } from 'node:fs';
import { type AddressInfo, createServer } from 'node:net';
import { setTimeout as sleep } from 'node:timers/promises';
import { findProgram } from '../browser';
import type { Act } from '../play/Fingers';

/** Debian keeps it in the library folder of the machine's architecture. */
const findMiniBrowser = (): string | undefined =>
  readdirSync('/usr/lib')
    .map((folder) => `/usr/lib/${folder}/webkit2gtk-4.1/MiniBrowser`)
    .find(existsSync);

export const hasWebKit = (): boolean =>
  ['WebKitWebDriver', 'xvfb-run', 'dbus-run-session'].every(findProgram) && !!findMiniBrowser();

/** The window's tool bar takes this much of its height. */
const TOOL_BAR = 38;

/** WebKitGTK on a virtual screen, driven over WebDriver. Close it when done. */
export class WebKit {
  private session = '';

  private constructor(
    private readonly driver: ChildProcess,
    private readonly port: number,
  ) {}

  /** A window with a fresh profile. Pages in it may read local files, as an app can allow them to. */
  static async open(size: { width: number; height: number }): Promise<WebKit> {
    const port = await freePort();
    const screen = ['-a', '-s', '-screen 0 1280x1100x24'];
    const driver = spawn('xvfb-run', [...screen, 'dbus-run-session', 'WebKitWebDriver', `--port=${port}`], {
      detached: true, // a process group of its own, which `close` ends as a whole
      stdio: 'ignore',
      // WebKit's sandbox doesn't start for root in a container. Only our own pages are opened.
      env: { ...process.env, LIBGL_ALWAYS_SOFTWARE: '1', WEBKIT_DISABLE_SANDBOX_THIS_IS_DANGEROUS: '1' },
    });
    const webKit = new WebKit(driver, port);
    try {
      await webKit.startSession();
      await webKit.send('POST', '/window/rect', { width: size.width, height: size.height + TOOL_BAR });
    } catch (error) {
      await webKit.close();
      throw error;
    }
    return webKit;
  }

  async goto(url: string): Promise<void> {
    await this.send('POST', '/url', { url });
  }

  /** Evaluates an expression in the page, and waits for it if it is a promise. */
  async evaluate<T>(expression: string): Promise<T> {
    const script = `Promise.resolve().then(() => ${expression}).then(
      (value) => arguments[0]({ value }),
      (error) => arguments[0]({ thrown: error + '\\n' + error?.stack }))`;
    const { value, thrown } = await this.send<{ value: T; thrown?: string }>('POST', '/execute/async', {
      script,
      args: [],
    });
    if (thrown) throw new Error(thrown);
    return value;
  }

  /** Input from outside the page, at the window's pixels. By mouse: WebKitGTK's driver has no touch screen. */
  async act(acts: Act[]): Promise<void> {
    const actions = acts.flatMap(({ kind, x, y }) => {
      const move = { type: 'pointerMove', x: Math.round(x), y: Math.round(y) };
      if (kind === 'up') return [{ type: 'pointerUp', button: 0 }];
      return kind === 'down' ? [move, { type: 'pointerDown', button: 0 }] : [move];
    });
    await this.send('POST', '/actions', { actions: [{ type: 'pointer', id: 'finger', actions }] });
  }

  /** As PNG. */
  async screenshot(): Promise<Buffer> {
    return Buffer.from(await this.send<string>('GET', '/screenshot'), 'base64');
  }

  async close(): Promise<void> {
    try {
      if (this.session) await this.send('DELETE', '');
    } finally {
      if (this.driver.exitCode === null) process.kill(-this.driver.pid!);
    }
  }

  private async startSession(): Promise<void> {
    while (!(await this.send('GET', '/status').catch(() => null))) {
      if (this.driver.exitCode !== null) throw new Error("WebKit's driver didn't start");
      await sleep(100);
    }
    const options = {
      binary: findMiniBrowser(),
      args: ['--automation', '--allow-file-access-from-file-urls=true'],
    };
    const { sessionId } = await this.send<{ sessionId: string }>('POST', '/session', {
      capabilities: { alwaysMatch: { timeouts: { script: 200_000 }, 'webkitgtk:browserOptions': options } },
    });
    this.session = `/session/${sessionId}`;
  }

  private async send<T>(method: string, path: string, body?: object): Promise<T> {
    const url = `http://127.0.0.1:${this.port}${this.session}${path}`;
    const { value } = await (await fetch(url, { method, body: JSON.stringify(body) })).json();
    if (value?.error) throw new Error(`${path}: ${value.error} ${value.message}`);
    return value;
  }
}

async function freePort(): Promise<number> {
  const server = createServer();
  await new Promise<void>((listening) => server.listen(0, listening));
  const { port } = server.address() as AddressInfo;
  await new Promise((closed) => server.close(closed));
  return port;
}
