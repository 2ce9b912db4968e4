// @vitest-environment happy-dom
import { expect, test, vi } from 'vitest';
import { Script } from '../script/Script';
import { stage } from '../stage/stage';
import { ticker } from '../time/ticker';
import { timer } from '../time/timer';
import { runningTweens, tween } from '../time/tween';
import { Node } from './Node';

function box(props: Partial<Node>, ...children: Node[]): Node {
  const node = Object.assign(new Node(), props);
  for (const child of children) node.add(child);
  return node;
}

test.each<[string, Partial<Node>, Partial<Node>]>([
  ['left and top', { left: 10, top: 20 }, { x: 10, y: 20, width: 50, height: 40 }],
  ['right and bottom', { right: 10, bottom: 20 }, { x: 140, y: 340 }],
  [
    'both edges stretch',
    { left: 10, right: 30, top: 5, bottom: 5 },
    { x: 10, y: 5, width: 160, height: 390 },
  ],
  [
    'the middle, about its own middle',
    { centerX: 10, centerY: 0, anchorX: 0.5, anchorY: 0.5 },
    { x: 110, y: 200 },
  ],
  ['scaled', { right: 0, scaleX: 2 }, { x: 100 }],
])('placed by %s, also after the parent changes its size', (_, props, expected) => {
  const child = box({ width: 50, height: 40, ...props });
  const parent = box({ width: 720, height: 1280 }, child);
  parent.width = 200;
  parent.height = 400;
  expect(child).toMatchObject(expected);
});

test('children lie in z-order, equal ones as they were added', () => {
  const [a, b, c, d] = ['a', 'b', 'c', 'd'].map((name) => box({ name }));
  const parent = box({}, a!, b!, c!);
  a!.zOrder = 5;
  parent.addAt(d!, 0);
  const names = () => parent.children.map((child) => child.name).join('');
  expect(names()).toBe('dbca');
  expect(parent.view.children).toEqual(parent.children.map((child) => child.view));
  a!.zOrder = 0;
  parent.add(b!);
  expect(names()).toBe('dcab');
});

test('places on the stage: through turned, scaled and pivoted parents and back', () => {
  const leaf = box({ x: 10 });
  const turned = box({ x: 100, y: 50, rotation: 90, scaleX: 2 }, leaf);
  const root = box({ x: 1000, pivotX: 1000 }, turned);
  stage.add(root);
  const place = leaf.toStage({ x: 5, y: 7 });
  expect([place.x, place.y].map(Math.round)).toEqual([93, 80]);
  const back = leaf.toLocal(place);
  expect([back.x, back.y].map(Math.round)).toEqual([5, 7]);
  root.destroy();
});

class Diary extends Script {
  static readonly lines: string[] = [];
  say(what: string): void {
    Diary.lines.push(`${this.owner?.name} ${what}`);
  }
  override onAwake = () => this.say('awake');
  override onEnable = () => this.say('enable');
  override onStart = () => this.say('start');
  override onUpdate = () => this.say('update');
  override onDisable = () => this.say('disable');
  override onDestroy = () => this.say('destroy');
  static read(): string[] {
    return Diary.lines.splice(0);
  }
}

test('the life of scripts: all wake before any is enabled, and start with the next tick', () => {
  const child = box({ name: 'child' });
  const parent = box({ name: 'parent' }, child);
  parent.addScript(Diary);
  child.addScript(Diary);
  expect(Diary.read()).toEqual([]);
  stage.add(parent);
  expect(Diary.read()).toEqual(['parent awake', 'child awake', 'parent enable', 'child enable']);
  ticker.step(2);
  expect(Diary.read()).toEqual([
    'parent start',
    'child start',
    ...Array(2).fill(['parent update', 'child update']).flat(),
  ]);
  parent.remove();
  stage.add(parent);
  expect(Diary.read()).toEqual(['child disable', 'parent disable', 'parent enable', 'child enable']);
  parent.destroy();
  expect(Diary.read()).toEqual(['child disable', 'parent disable', 'parent destroy', 'child destroy']);
  ticker.step();
  expect(Diary.read()).toEqual([]);
});

test('a script may destroy its own node, and late call-backs may still write to it', () => {
  const enabled = vi.fn();
  class Mayfly extends Script {
    override onAwake(): void {
      this.owner.parent?.destroy();
    }
    override onEnable = enabled;
  }
  const child = box({});
  const parent = box({}, child);
  child.addScript(Mayfly);
  stage.add(parent);
  child.x = 5;
  child.add(box({}));
  parent.fillRect(0, 0, 1, 1, '#ffffff');
  expect([child.destroyed, parent.destroyed, stage.numChildren]).toEqual([true, true, 0]);
  expect(enabled).not.toHaveBeenCalled();
});

test('a broken script is reported and keeps nobody else from waking', () => {
  const report = vi.fn();
  vi.stubGlobal('reportError', report);
  class Broken extends Script {
    override onAwake(): void {
      throw new Error('broken game code');
    }
  }
  const child = box({ name: 'child' });
  const parent = box({ name: 'parent' }, child);
  parent.addScript(Broken);
  child.addScript(Diary);
  stage.add(parent);
  vi.unstubAllGlobals();
  expect(report).toHaveBeenCalledOnce();
  expect(Diary.read()).toEqual(['child awake', 'child enable']);
  parent.destroy();
  Diary.read();
});

test('a destroyed node takes its timers and tweens along, and those of its scripts', () => {
  const node = stage.add(box({}));
  const script = node.addScript(Script);
  timer.loop(10, node, () => expect.fail());
  timer.loop(10, script, () => expect.fail());
  tween(node, { x: 10 }, 100);
  node.destroy();
  expect([timer.pending, runningTweens()]).toEqual([0, 0]);
});
