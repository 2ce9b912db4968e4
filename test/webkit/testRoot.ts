import { cp, mkdtemp, readFile, writeFile } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { GAMES, WEB_ROOT } from '../../tools/games';
import type { Act } from '../play/Fingers';
import { testBundle } from '../play/GamePhone';
import { seedRandom } from '../seedRandom';

/** Runs before a game page's own scripts. */
function probe(): void {
  const troubles: string[] = [];
  Object.assign(window, { troubles, alert: (message: string) => troubles.push(`alert: ${message}`) });
  addEventListener('error', ({ message, error }) => error && troubles.push(`${message}\n${error.stack}`));
  addEventListener('unhandledrejection', ({ reason }) => troubles.push(`${reason}\n${reason?.stack}`));
  console.error = (...words) => void troubles.push(words.join(' '));

  // Whether the page has seen an act of the pointer. When the phone vibrates, it shakes by a few pixels.
  const pointer = { x: 0, y: 0, isDown: false };
  for (const type of ['pointerdown', 'pointermove', 'pointerup'] as const)
    addEventListener(
      type,
      ({ clientX: x, clientY: y, buttons }) => Object.assign(pointer, { x, y, isDown: buttons > 0 }),
      true,
    );
  const hasSeen = ({ kind, x, y }: Act): boolean =>
    kind === 'up'
      ? !pointer.isDown
      : Math.hypot(pointer.x - x, pointer.y - y) < 5 && (kind === 'move' || pointer.isDown);
  Object.assign(window, { hasSeen });

  // What iOS 16.0 or Android WebView 103 doesn't have yet.
  for (const name of ['OffscreenCanvas', 'DecompressionStream']) Reflect.deleteProperty(window, name);
  for (const name of ['toReversed', 'toSorted', 'toSpliced', 'with'])
    Reflect.deleteProperty(Array.prototype, name);

  // Test pages call `scheduler.postTask` between ticks, and WebKit doesn't have it.
  const postTask = () =>
    new Promise((done) => {
      const { port1, port2 } = new MessageChannel();
      port1.onmessage = done;
      port2.postMessage(0);
    });
  Object.assign(window, { scheduler: { postTask } });
}

/**
 * WebDriver can neither replace a request nor add a script. So this makes a copy of the web root in which each game has
 * its test handles and each game page collects its errors in `troubles`. Returns the folder.
 */
export async function makeTestRoot(): Promise<string> {
  const root = await mkdtemp(join(tmpdir(), 'webkit-'));
  await cp(WEB_ROOT, root, { recursive: true });
  for (const game of GAMES) {
    const file = (name: string) => join(root, game.folder, name);
    await writeFile(file(game.script), await testBundle(game));
    await writeFile(file('probe.js'), `(${probe})(); (${seedRandom})(1);`);
    const page = await readFile(file('index.html'), 'utf8');
    await writeFile(file('index.html'), page.replace('</title>', '</title><script src="probe.js"></script>'));
  }
  return root;
}
