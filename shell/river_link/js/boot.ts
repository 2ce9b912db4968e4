/** Loads the scripts that the manifest lists, one after the other, then starts the engine that came with them. */
import { pageCover, waitForFiles } from '../../lib/cover';

interface Engine {
  start(options: { renderMode: string; audioType: number; canvasScaleFactor: number }): void;
}

type Loaded = () => void;

/** The game can't start; the player may try again. */
function fail(reason: string): void {
  console.error(reason);
  pageCover.showTrouble();
}

function loadSingleScript(src: string, callback: Loaded): void {
  const script = document.createElement('script');
  script.async = false;
  script.src = src;
  script.addEventListener(
    'load',
    () => {
      script.remove();
      callback();
    },
    { once: true },
  );
  script.addEventListener('error', () => fail(`${src} is missing`), { once: true });
  document.body.append(script);
}

function loadScript(list: string[], callback: Loaded): void {
  const [first, ...others] = list;
  if (first) loadSingleScript(first, () => (others.length ? loadScript(others, callback) : callback()));
}

/** How many device pixels a canvas pixel covers. */
function canvasScaleFactor(): number {
  const context = (document.createElement('canvas').getContext('2d') ?? {}) as Record<string, unknown>;
  const backing = ['', 'webkit', 'moz', 'ms', 'o']
    .map((vendor) => context[vendor ? `${vendor}BackingStorePixelRatio` : 'backingStorePixelRatio'])
    .find(Boolean);
  return (window.devicePixelRatio || 1) / Number(backing ?? 1);
}

/** With `XMLHttpRequest`, because `fetch` doesn't work on `file://` in Android's web view. */
function loadText(address: string): Promise<string> {
  return new Promise((resolve, reject) => {
    const request = new XMLHttpRequest();
    request.open('GET', address);
    request.onload = () => resolve(request.responseText);
    request.onerror = () => reject(new Error('it could not be loaded'));
    request.send();
  });
}

async function boot(): Promise<void> {
  const manifest = await loadText(`./manifest.json?v=${Math.random()}`);
  const { initial, game }: Record<'initial' | 'game', string[]> = JSON.parse(manifest);
  loadScript([...initial, ...game], () => {
    const { playerEngine } = window as unknown as { playerEngine?: Engine };
    if (!playerEngine) return fail('manifest.json lists no engine');
    playerEngine.start({ renderMode: 'webgl', audioType: 0, canvasScaleFactor: canvasScaleFactor() });
    pageCover.lift();
  });
}

Object.assign(window, { loadScript, loadSingleScript });
waitForFiles();
boot().catch((error) => fail(`manifest.json: ${error.message}`));
