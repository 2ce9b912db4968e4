import { showTrouble } from '../page/page';

/** A lost context is usually restored sooner than this. */
const PATIENCE_MS = 4000;

/** Offers the player a reload when the WebGL context stays lost, and takes the offer back once it is restored. */
export function watchContext(canvas: HTMLCanvasElement): void {
  let waiting: ReturnType<typeof setTimeout> | undefined;
  let hideTrouble: (() => void) | undefined;
  canvas.addEventListener('webglcontextlost', () => {
    waiting = setTimeout(() => {
      hideTrouble = showTrouble();
    }, PATIENCE_MS);
  });
  canvas.addEventListener('webglcontextrestored', () => {
    clearTimeout(waiting);
    hideTrouble?.();
    hideTrouble = undefined;
  });
}
