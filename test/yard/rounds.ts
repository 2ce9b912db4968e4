/*
 * Builds a world and a 2D screen, lets them run for a few frames, destroys them and reports what
 * is still counted. Wrappers around browser functions keep running counts of graphics objects and
 * listeners; the engine's own counters add nodes, timers, tweens, scripts, files and sounds. The
 * wrappers have to be in place before the stage starts, since what was made earlier would be
 * missing from the counts. `rounds` goes on the window as the last step, when everything it needs
 * is loaded.
 */
import {
  buildLayout,
  type Label,
  type List,
  loader,
  loadWorld,
  type Node,
  type Node3,
  Script,
  sound,
  stage,
  startPhysics,
  startStage,
  timer,
  tween,
} from '#engine';
import type { LayoutFile } from '#engine/layout/schema';
import { prepareShaders } from '#engine/scene/drawing/prepareShaders';
import { runner } from '#engine/script/runner';
import { runningTweens } from '#engine/time/tween';

/** Enters and leaves a game again and again, and counts what is there afterwards: `await rounds(n)`. */
const ROOM = '/yard/playroom/';
const gl: Record<string, number> = {};
let listeners = 0;

/** Counts what the graphics card holds, whoever asked for it. */
function watch(): void {
  const context = WebGL2RenderingContext.prototype as unknown as Record<
    string,
    (...args: unknown[]) => unknown
  >;
  for (const kind of ['Texture', 'Buffer', 'VertexArray', 'Framebuffer', 'Renderbuffer', 'Program']) {
    gl[kind] = 0;
    for (const [verb, step] of [
      ['create', 1],
      ['delete', -1],
    ] as const) {
      const original = context[verb + kind];
      // A plain function, not an arrow, because `this` must be the context that was called.
      context[verb + kind] = function (this: unknown, ...args) {
        // Deleting null does nothing in WebGL, so it is not counted.
        if (verb === 'create' || args[0]) gl[kind] = (gl[kind] ?? 0) + step;
        return original.apply(this, args);
      };
    }
  }
  for (const [name, step] of [
    ['addEventListener', 1],
    ['removeEventListener', -1],
  ] as const) {
    const original = EventTarget.prototype[name];
    EventTarget.prototype[name] = function (this: EventTarget, ...args: Parameters<typeof original>) {
      if (this === window || this === document || this instanceof HTMLCanvasElement) listeners += step;
      return original.apply(this, args);
    };
  }
}

const SCREEN: LayoutFile = {
  kind: 'View',
  props: { width: 720, height: 1280 },
  children: [
    { kind: 'Image', props: { skin: 'room/panel.png', width: 600, height: 400 } },
    { kind: 'Button', props: { skin: 'room/button.png', text: '开始', y: 900 } },
    { kind: 'TextInput', props: { text: '名字', width: 200, height: 50, y: 700 } },
    { kind: 'BitmapLabel', props: { font: 'digits', text: '12', y: 800 } },
    {
      kind: 'List',
      props: { var: 'list', width: 400, height: 300, columns: 2 },
      children: [{ kind: 'Label', props: { width: 180, height: 60, color: '#ffffff' } }],
    },
  ],
  animations: {
    turn: {
      start: 'loop',
      tracks: [
        {
          target: '',
          property: 'rotation',
          keys: [
            { frame: 0, value: 0 },
            { frame: 24, value: 5 },
          ],
        },
      ],
    },
  },
};

class Nudge extends Script<Node3> {
  override onUpdate(): void {
    this.owner.position.x += 0.01;
  }
}

async function round(): Promise<void> {
  const world = await loadWorld(`${ROOM}room.ls`);
  if (!world) throw new Error('no world');
  stage.add(world);
  world.root.child('Ball')?.addScript(Nudge);
  const screen = stage.add(buildLayout(SCREEN)) as Node & { list: List };
  screen.list.render = (cell, index) => {
    (cell as Label).text = `第 ${index} 个`;
  };
  screen.list.data = Array(20).fill(0);
  const hole = screen.add(screen.children[0]);
  hole.mask = screen.children[1];
  // Timer and tween are still running when the round ends (the tween takes 10 seconds), so
  // destroying their owners has to stop them, or they show in the counts.
  timer.loop(100, world, () => undefined);
  tween(screen, { x: 100 }, 10_000);
  stage.on('press', () => undefined, screen);
  // A few drawn frames let the engine create its graphics objects, without which the round would
  // prove little.
  for (let i = 0; i < 3; i++) await new Promise(requestAnimationFrame);
  // The press listener sits on the stage, which stays, so it is taken off by its owner `screen`.
  stage.offAll(screen);
  screen.destroy();
  world.destroy();
  // Gives work put off to the next frames time to finish before anything is counted.
  for (let i = 0; i < 2; i++) await new Promise(requestAnimationFrame);
}

async function rounds(count: number): Promise<Record<string, number>> {
  for (let i = 0; i < count; i++) await round();
  // Spreading copies the graphics counts, so an earlier result stays as it was while `gl` goes on
  // changing.
  return {
    ...gl,
    listeners,
    nodes: stage.numChildren,
    timers: timer.pending,
    tweens: runningTweens(),
    scripts: runner.size,
    files: loader.size,
    sounds: sound.playing,
  };
}

async function start(): Promise<void> {
  watch();
  await startStage({ width: 720, height: 1280 });
  await startPhysics();
  await prepareShaders(true); // they are kept for good
  loader.setAtlases({ [`${ROOM}room.atlas`]: ['room/', ['panel.png', 'button.png']] });
  await loader.load([`${ROOM}digits.fnt`, `${ROOM}room.atlas`]);
  Object.assign(window, { rounds });
}

void start();
