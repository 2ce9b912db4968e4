import { type Node, openScreens, type Point, stage, ticker } from '#engine';
import type { Picture } from './Fingers';
import { drawFrame } from './frames'; // first: the game asks for frames as soon as it starts
import { pause } from './pause';

/** What every game under test offers from inside its page. Import it before the game itself. */
export const handles = {
  stage,
  ticker,
  drawFrame,

  /** Where the stage lies on the page, and the page's pixels per stage unit. */
  get picture(): Picture {
    const { left, top } = document.querySelector('canvas')!.getBoundingClientRect();
    const corner = stage.fromPage(0, 0); // not the stage's own where a tablet shows more than that
    const scale = 1 / (stage.fromPage(1, 0).x - corner.x);
    return { left: left - corner.x * scale, top: top - corner.y * scale, scale };
  },

  async run(ticks: number): Promise<void> {
    for (let i = 0; i < ticks; i++) {
      if (i % 10 === 0) await pause();
      ticker.step();
    }
  },

  /** Lets time go on until something holds; false = it never did. The limit is for broken games, not for busy machines. */
  async until(holds: () => boolean, seconds = 60): Promise<boolean> {
    const end = performance.now() + seconds * 1000;
    while (performance.now() < end) {
      await pause();
      if (holds()) return true;
      ticker.step();
    }
    return false;
  },

  /** Times all calls of a method from here on; `ms` grows with each. */
  stopwatch<T extends object>(owner: T, name: keyof T & string): { ms: number } {
    const time = { ms: 0 };
    const work = owner[name] as (...args: unknown[]) => unknown;
    Object.assign(owner, {
      [name](...args: unknown[]) {
        const start = performance.now();
        work.apply(owner, args);
        time.ms += performance.now() - start;
      },
    });
    return time;
  },
};

export function isShown(node: Node): boolean {
  return node.visible && node.scaleX !== 0 && (node.parent === null || isShown(node.parent));
}

export const middleOf = (node: Node): Point => node.toStage({ x: node.width / 2, y: node.height / 2 });

/** Middle of a node of the topmost screen that has it, by its field or its path of names and numbers: "Item03/buyBtn". */
export function placeOnScreens(path: string): Point | null {
  const [first, ...rest] = path.split('/');
  for (const screen of openScreens().reverse()) {
    let node = ((screen as unknown as Record<string, Node>)[first] ?? screen.find(first)) as Node | null;
    for (const part of rest) node = node?.find(part) ?? node?.child(Number(part)) ?? null;
    if (node && isShown(node)) return middleOf(node);
  }
  return null;
}

/**
 * A place that moves, once it has come to rest; null if it never does. `closedTicks`: for how long after it comes up the
 * game takes no touches there.
 */
export async function restOf(place: () => Point | null, closedTicks = 0): Promise<Point | null> {
  if (closedTicks > 0) {
    await handles.until(() => place() !== null);
    await handles.run(closedTicks);
  }
  let last: Point | null = null;
  const rests = await handles.until(() => {
    for (let ticks = 0; ticks < 5; ticks++) ticker.step();
    const now = place();
    const still = now !== null && last !== null && Math.hypot(now.x - last.x, now.y - last.y) < 1;
    last = now;
    return still;
  });
  return rests ? last : null;
}
