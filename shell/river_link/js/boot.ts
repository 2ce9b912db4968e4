/** Loads the scripts that the manifest lists, one after the other, then starts the engine that came with them. */
interface Engine {
  start(options: { renderMode: string; audioType: number; canvasScaleFactor: number }): void;
}

type Loaded = () => void;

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

async function boot(): Promise<void> {
  const answer = await fetch(`./manifest.json?v=${Math.random()}`);
  const { initial, game }: Record<'initial' | 'game', string[]> = await answer.json();
  loadScript([...initial, ...game], () => {
    const { playerEngine } = window as unknown as { playerEngine?: Engine };
    if (playerEngine)
      playerEngine.start({ renderMode: 'webgl', audioType: 0, canvasScaleFactor: canvasScaleFactor() });
    else console.error('manifest.json lists no engine');
  });
}

Object.assign(window, { loadScript, loadSingleScript });
boot().catch((error) => console.error(`manifest.json: ${error.message}`));

export {};
