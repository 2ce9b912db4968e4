/*
 * Puts `measure` on the window. It times the engine's version and the bare one frame by frame and
 * gives back, for each, the `midMean` of both timings and what `touches()` says.
 */
import { bareVersion } from '../bench/bare';
import { layerVersion } from '../bench/layer';
import { midMean } from '../bench/midMean';
import { room, type Version } from '../bench/scene';

/** Runs both versions in turns, so that whatever else the machine does hits them alike: `await measure(frames)`. */
async function start(): Promise<void> {
  const engine = await layerVersion(room());
  // The engine's version has to be ready first, because the bare one is built from its `shape`.
  const versions: Record<string, Version> = { engine, bare: await bareVersion(room(), engine.shape) };
  const measure = async (frames: number) => {
    const times: Record<string, number[]> = { engine: [], bare: [] };
    const painted: Record<string, number[]> = { engine: [], bare: [] };
    for (let i = 0; i < frames; i++) {
      for (const [name, version] of Object.entries(versions)) {
        version.settle();
        // One clock start serves both numbers: `ms` ends when `frame()` returns, `painted` only
        // after the `settle()` that follows.
        const begin = performance.now();
        version.frame();
        times[name].push(performance.now() - begin);
        version.settle();
        painted[name].push(performance.now() - begin);
      }
      // Gives the page a turn after frames 0, 20, 40 and so on, outside the timed stretch.
      if (i % 20 === 0) await new Promise((next) => setTimeout(next));
    }
    return Object.fromEntries(
      Object.entries(versions).map(([name, version]) => [
        name,
        { ms: midMean(times[name]), painted: midMean(painted[name]), touches: version.touches() },
      ]),
    );
  };
  Object.assign(window, { measure });
}

void start();
