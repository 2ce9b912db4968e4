/** Starts the engine behind a loading bar. */
import { pageCover } from '../lib/cover';
import '../lib/nativeEngine';
import { showBanner } from '../lib/ribbon';

const element = (id: string): HTMLElement => document.getElementById(id)!;

/**
 * Gives the body its layout class. Only phones and tablets, told by the user agent, get the
 * viewport tag.
 */
function chooseLayout(): void {
  if (!/iPhone|iPad|iPod|Android/i.test(navigator.userAgent)) {
    document.body.className = 'desktop';
    return;
  }
  const viewport = document.createElement('meta');
  viewport.name = 'viewport';
  viewport.content =
    'width=device-width, height=device-height, initial-scale=1.0, user-scalable=no, shrink-to-fit=yes';
  document.head.append(viewport);
  document.body.className = 'phone';
}

async function startGame(): Promise<void> {
  try {
    const instance = await window.createGameInstance(
      element('canvas') as HTMLCanvasElement,
      {
        dataFile: 'Build/web.data',
        frameworkScript: 'Build/web.framework.js',
        codeModule: 'Build/web.wasm',
        streamedAssets: 'StreamingAssets',
        companyName: 'DefaultCompany',
        productName: 'RUMVEK',
        productVersion: '1.0.0',
        showBanner,
      },
      (fraction) => {
        // `fraction` runs from 0 to 1: 0.25 makes the bar 25% wide.
        element('bar-full').style.width = `${100 * fraction}%`;
      },
    );
    element('loading').style.display = 'none';
    element('fullscreen').onclick = () => instance.setFullscreen(true);
    // Set only when the engine is up. Until then `tell` in callbacks.ts finds no instance, and its
    // messages are dropped.
    window.gameInstance = instance;
  } catch (message) {
    // Whatever makes the start fail ends here, and the loading bar stays if it wasn't hidden yet.
    alert(message);
  }
}

chooseLayout();
pageCover.lift(); // the loading bar tells enough
element('loading').style.display = 'block';
const loader = document.createElement('script');
loader.src = 'Build/web.loader.js';
// The engine can start only after the loader has run, since `startGame` calls
// `window.createGameInstance`.
loader.onload = startGame;
// The cover was lifted above, but a trouble brings it back: `update` hides it only while there is
// none.
loader.onerror = () => pageCover.showTrouble();
document.body.append(loader);
