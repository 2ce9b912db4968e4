// @vitest-environment happy-dom
import { afterEach, expect, test, vi } from 'vitest';
import { loader } from '../load/loader';
import type { Image } from '../node/Image';
import type { List } from '../node/List';
import { Node } from '../node/Node';
import { registerClass } from '../script/registry';
import { Script } from '../script/Script';
import { stage } from '../stage/stage';
import { ticker } from '../time/ticker';
import { buildLayout } from './build';
import type { Pages } from './Pages';
import { loadPrefab } from './Prefab';
import { loadPackage } from './packages';
import { Screen } from './Screen';
import type { LayoutAnimation, LayoutFile } from './schema';
import { closeScreen, openScreen, openScreens } from './screens';
import type { Timeline } from './Timeline';

// Only the stage and the spies are put back. Registered classes, preloaded files and the stage's
// height stay for the tests that follow: the one about embedding uses `script/Wobble` as the first
// test registered it.
afterEach(() => {
  stage.removeChildren();
  vi.restoreAllMocks();
});

/**
 * Logs its hooks in `seen`, so that their order can be compared as one array. `buyBtn` and `ani1`
 * are assigned by the builder after construction, hence the `!`.
 */
class Shop extends Screen {
  buyBtn!: Node;
  ani1!: Timeline;
  seen: unknown[] = [];
  override onAwake(): void {
    this.seen.push('awake', this.buyBtn.name, this.height);
  }
  override onEnable(): void {
    this.seen.push('enable');
  }
  override onOpened(param: unknown): void {
    this.seen.push(param);
  }
  override onClosed(): void {
    this.seen.push('closed');
  }
}

/**
 * Copies its settings while waking. Had they come any later, `at` would still hold null's
 * undefined name and 0.
 */
class Wobble extends Script {
  target: Node | null = null;
  strength = 0;
  at: unknown[] = [];
  override onAwake(): void {
    this.at = [this.target?.name, this.strength];
  }
}

/**
 * 24 frames at the default 24 a second last 60 ticks, 0.4 frames each. The value climbs from 1 to
 * 2 until frame 12, holds there because of `step`, and jumps to 3 at frame 24.
 */
const grow: LayoutAnimation = {
  tracks: [
    {
      target: 'buyBtn',
      property: 'scaleX',
      keys: [
        { frame: 0, value: 1 },
        { frame: 12, value: 2, ease: 'step' },
        { frame: 24, value: 3 },
      ],
    },
  ],
};

const SHOP: LayoutFile = {
  kind: 'Screen',
  props: { runtime: 'script/Shop', width: 720, height: 1280 },
  children: [
    {
      kind: 'Node',
      props: { name: 'box' },
      children: [{ kind: 'Script', props: { runtime: 'script/Wobble', target: '@buyBtn', strength: 2 } }],
    },
    { kind: 'Button', props: { var: 'buyBtn', name: 'buy' } },
  ],
  animations: { ani1: grow },
};

test('a screen has its named nodes when it wakes, fills the stage, and is told what it was opened with', async () => {
  registerClass('script/Shop', Shop);
  registerClass('script/Wobble', Wobble);
  loader.preload('ui/Shop.json', SHOP);
  // Differs from the 1280 of the layout, so the height logged in `onAwake` shows that the screen
  // was fitted before it woke.
  stage.height = 1500;
  // Both spellings lead to `ui/Shop.json`. The second call comes while the first is still under
  // way and must get the same screen, not another one.
  const [shop, again] = await Promise.all([
    openScreen('ui/Shop', { param: 'hat' }),
    openScreen('ui/Shop.scene', { param: 'second' }),
  ]);
  if (!(shop instanceof Shop)) throw new Error('not the shop');
  expect(again).toBe(shop);
  // `second` is absent: a screen that is opened twice at once hears only the first parameter.
  expect(shop.seen).toEqual(['awake', 'buy', 1500, 'enable', 'hat']);
  expect(shop.child('box')?.getScript(Wobble)?.at).toEqual(['buy', 2]);
  closeScreen('ui/Shop');
  expect([shop.seen.at(-1), shop.destroyed, openScreens()]).toEqual(['closed', true, []]);
});

test('opening a screen closes the others only when it is there, and still wanted', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => undefined);
  vi.spyOn(globalThis, 'fetch').mockResolvedValue(new Response(null, { status: 404 }));
  const plain: LayoutFile = { kind: 'Screen' };
  for (const name of ['a', 'b']) loader.preload(`ui/${name}.json`, plain);
  await openScreen('ui/a');
  expect(await openScreen('ui/missing', { closeOthers: true })).toBeNull();
  // `ui/b` is preloaded, so nothing but `isWanted` can keep it from opening.
  expect(await openScreen('ui/b', { closeOthers: true, isWanted: () => false })).toBeNull();
  expect(openScreens()).toHaveLength(1);
  await openScreen('ui/b', { closeOthers: true });
  expect(openScreens().map((screen) => screen.path)).toEqual(['ui/b']);
});

// `loadPrefab` doesn't ask for a `complete` layout, so the null of the lost picture is ignored and
// the file still comes back.
test('a screen whose picture is lost does not open, while a prefab is made without it', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => undefined);
  vi.spyOn(globalThis, 'fetch').mockResolvedValue(new Response(null, { status: 404 }));
  const file: LayoutFile = { kind: 'Screen', children: [{ kind: 'Image', props: { skin: 'ui/lost.png' } }] };
  loader.preload('ui/gap.json', file);
  expect(await openScreen('ui/gap', { tries: 1 })).toBeNull();
  expect(await loadPrefab('ui/gap', { tries: 1 })).not.toBeNull();
});

test('timelines go at their own pace, hold steps, and end once', () => {
  // Without `runtime` the root is a plain view, yet it gets `buyBtn` and `ani1` as fields all the
  // same.
  const root = stage.add(buildLayout({ ...SHOP, kind: 'View', props: {} })) as Node & {
    ani1: Timeline;
    buyBtn: Node;
  };
  const ended = vi.fn();
  root.ani1.on('end', ended);
  root.ani1.play();
  // The steps add up to 0, 15, 30, 45 and 60 ticks, which are frames 0, 6, 12, 18 and 24. Rounding
  // hides the error that builds up from adding 0.4 again and again.
  const values = [0, 15, 15, 15, 15].map((ticks) => {
    ticker.step(ticks);
    return Math.round(root.buyBtn.scaleX * 10) / 10;
  });
  expect(values).toEqual([1, 1.5, 2, 2, 3]);
  ticker.step(10);
  expect(ended).toHaveBeenCalledOnce();
});

test('timelines play as often as asked, and stand still in between', () => {
  const root = stage.add(buildLayout({ ...SHOP, kind: 'View', props: {} })) as Node & { ani1: Timeline };
  const ended = vi.fn();
  root.ani1.on('end', ended);
  root.ani1.play(2);
  // Tick 60 ends round one and goes back to about frame 0; tick 61 brings it to about 0.4. The 60
  // ticks after `resume` are therefore enough for the rest of round two.
  ticker.step(61); // the first round is over
  root.ani1.pause();
  ticker.step(100);
  expect(ended).not.toHaveBeenCalled();
  root.ani1.resume();
  ticker.step(60);
  expect(ended).toHaveBeenCalledOnce();
  // No rounds are left after the end, so `resume` starts nothing and 'end' isn't emitted again.
  root.ani1.resume();
  ticker.step(60);
  expect(ended).toHaveBeenCalledOnce();
  root.destroy();
});

test('a package brings its layouts by their own paths, and its pages change their nodes', async () => {
  const lamp: LayoutFile = {
    kind: 'View',
    children: [{ kind: 'Image', props: { var: 'light', alpha: 0.5 } }],
    pages: {
      state: {
        names: ['off', 'on', 'broken'],
        sets: [
          { target: 'light', property: 'visible', values: [false, true, true] },
          { target: 'light', property: 'alpha', values: [null, 1, 0.2] },
        ],
      },
    },
  };
  const room: LayoutFile = {
    kind: 'View',
    children: [{ kind: 'Embed', props: { src: 'ui/House/Lamp', var: 'lamp' } }],
  };
  loader.preload('ui/House.json', { layouts: { Lamp: lamp, Room: room } });
  expect(await loadPackage('ui/House')).toBe(true);
  const made = (await loadPrefab('ui/House/Room'))?.create() as Node & {
    lamp: Node & { light: Image; state: Pages };
  };
  const { light, state } = made.lamp;
  // Page 0 was put on in the constructor, before anyone could listen, so that change is not among
  // the calls.
  const changed = vi.fn();
  state.on('change', changed);
  const look = () => [light.visible, light.alpha];
  // Page `off` hides the light, but its null for alpha leaves the 0.5 of the layout.
  expect(look()).toEqual([false, 0.5]);
  state.name = 'broken';
  expect([state.index, ...look()]).toEqual([2, true, 0.2]);
  state.index = 0;
  // Going back to `off` doesn't bring back 0.5: null means "leave as it is", so the 0.2 of
  // `broken` remains.
  expect(look()).toEqual([false, 0.2]);
  // Neither 7 nor the -1 found for an unknown name is an index of `names`; the page stays and no
  // change is emitted.
  state.index = 7;
  state.name = 'gone';
  expect([state.name, changed.mock.calls]).toEqual(['off', [[2], [0]]]);
});

test('a timeline that starts by itself waits until its tree is seen', () => {
  const root = buildLayout({
    ...SHOP,
    kind: 'View',
    props: {},
    animations: { ani1: { ...grow, start: 'loop' } },
  });
  const button = (root as Node & { buyBtn: Node }).buyBtn;
  // Had it been running, 30 ticks would have brought the scale to 2.
  ticker.step(30);
  expect(button.scaleX).toBe(1);
  stage.add(root);
  ticker.step(15);
  expect(button.scaleX).toBeCloseTo(1.5);
  root.destroy();
});

test('an embedded widget keeps its script and gets the settings of the place where it is embedded', async () => {
  const widget: LayoutFile = {
    kind: 'View',
    props: { width: 50, x: 1 },
    children: [{ kind: 'Script', props: { runtime: 'script/Wobble', strength: 1 } }],
  };
  const outer: LayoutFile = {
    kind: 'View',
    children: [
      {
        kind: 'Embed',
        props: { src: 'ui/widget', var: 'inner', x: 9 },
        children: [{ kind: 'Script', props: { runtime: 'script/Wobble', strength: 5 } }],
      },
    ],
  };
  loader.preload('ui/widget.json', widget);
  loader.preload('ui/outer.json', outer);
  const made = (await loadPrefab('ui/outer'))?.create() as Node & { inner: Node };
  // The widget is built first, then the props of the embedding node are laid over it: x goes from
  // 1 to 9, while the width, not mentioned there, stays 50.
  expect(made.inner).toMatchObject({ x: 9, width: 50 });
  expect(made.inner.scripts).toHaveLength(1);
  expect(made.inner.getScript(Wobble)?.strength).toBe(5);
});

test('an unknown key leaves a plain node and one line', () => {
  const complain = vi.spyOn(console, 'error').mockImplementation(() => undefined);
  const made = buildLayout({
    kind: 'View',
    props: { runtime: 'script/Nobody', x: 3 },
    children: [{ kind: 'Script', props: { runtime: 'script/Nothing' } }],
  });
  expect(made).toBeInstanceOf(Node);
  expect([made.x, made.scripts.length]).toEqual([3, 0]);
  // The root is made before scripts are attached, which fixes the order of the two lines.
  expect(complain.mock.calls.flat()).toEqual([
    'no node class is registered as "script/Nobody"',
    'no script is registered as "script/Nothing"',
  ]);
});

test('a list makes only the cells that can be seen, and renders anew what changes', () => {
  const root = stage.add(
    buildLayout({
      kind: 'View',
      children: [
        {
          kind: 'List',
          props: { var: 'list', width: 210, height: 100, columns: 2, spaceX: 10, spaceY: 10 },
          children: [
            {
              kind: 'Node',
              props: { width: 100, height: 40 },
              children: [{ kind: 'Image', props: { name: 'icon' } }],
            },
          ],
        },
      ],
    }),
  ) as Node & { list: List<string> };
  const { list } = root;
  const rendered: number[] = [];
  list.render = (cell, index) => {
    rendered.push(index);
    expect((cell.child('icon') as Image).skin).toBe('');
  };
  // Empties the log, so each call tells only what was rendered since the last one. Repeats are
  // dropped, and the numeric sort keeps 10 from coming before 2.
  const read = () => [...new Set(rendered.splice(0))].sort((a, b) => a - b);
  list.data = Array.from('abcdefghijklm');
  list.data = Array.from('abcdefghijklm');
  ticker.step();
  expect(read()).toEqual([0, 1, 2, 3, 4, 5]);
  // Index 3 is column 1 of row 1: x is 100 + 10, y is 40 + 10.
  expect(list.cell(3)).toMatchObject({ x: 110, y: 50 });
  list.scroll = 60;
  // Read without a tick in between: scrolling renders at once. The view now spans 60 to 160, and
  // row 3, with cells 6 and 7, starts at 150.
  expect(read()).toEqual([6, 7]);
  list.scrollTo(12);
  // 13 entries make 7 rows, 340 high without the last gap. Row 6 starts at 300, but scrolling ends
  // at 340 - 100 = 240.
  expect(list.scroll).toBe(7 * 50 - 10 - 100);
  list.data = ['z'];
  // Throws away what `scrollTo` rendered, so that the next read shows the new data alone.
  read();
  ticker.step();
  expect([read(), list.children.filter((cell) => cell.visible).length]).toEqual([[0], 1]);
  root.destroy();
});
