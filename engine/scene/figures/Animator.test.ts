// @vitest-environment happy-dom
import {
  AnimationClip,
  Bone,
  BoxGeometry,
  NumberKeyframeTrack,
  PerspectiveCamera,
  QuaternionKeyframeTrack,
  Skeleton,
  SkinnedMesh,
} from 'three';
import { afterEach, beforeEach, expect, it } from 'vitest';
import { stage } from '../../stage/stage';
import { TICK_MS, ticker } from '../../time/ticker';
import { Node3 } from '../Node3';
import { World } from '../World';
import { Animator } from './Animator';

let world: World;
beforeEach(() => {
  world = stage.add(new World());
});
afterEach(() => world.destroy());

/** A neck that turns a quarter within a second, and a nose that moves 10 ahead meanwhile. */
function figure(): { node: Node3; animator: Animator; neck: Node3; nose: Node3 } {
  const node = new Node3('figure');
  const neck = node.add(new Node3('neck', new Bone()));
  const nose = node.add(new Node3('nose'));
  neck.object.name = 'neck';
  nose.object.name = 'nose';
  const quarter = [0, 0, 0, 1, 0, Math.SQRT1_2, 0, Math.SQRT1_2];
  const nod = new AnimationClip('nod', 1, [
    new QuaternionKeyframeTrack('neck.quaternion', [0, 1], quarter),
    new NumberKeyframeTrack('nose.position[x]', [0, 1], [0, 10]),
  ]);
  const still = new AnimationClip('still', 1, []);
  const data = { type: 'animator' as const, clips: [{ name: 'nod' }, { name: 'still' }] };
  const animator = new Animator(
    node,
    data,
    new Map([
      ['nod', nod],
      ['still', still],
    ]),
  );
  node.attach(animator);
  world.root.add(node);
  return { node, animator, neck, nose };
}

it('puts bones back that code moved after the clips, and keeps what it did before them', () => {
  const { node, animator, neck } = figure();
  animator.play('nod', { fade: 0 });
  ticker.step(30);
  neck.scale.x = 2;
  const stretch = ticker.on('preRender', () => neck.position.setY(neck.position.y + 1));
  ticker.step(5);
  stretch();
  expect([neck.position.y, neck.scale.x]).toEqual([1, 1]);
  const end = ticker.on('scripts', () => neck.scale.setX(3));
  ticker.step();
  end();
  ticker.step(5);
  expect(neck.scale.x).toBe(3);
  node.destroy();
});

it('a clip that is cut short leaves no bone where it was', () => {
  const { animator, neck } = figure();
  animator.play('nod', { fade: 0 });
  ticker.step(30);
  animator.play('still', { fade: 0 });
  ticker.step(2);
  expect(neck.quaternion.y).toBeCloseTo(0);
});

it('plays a part of a clip, and tells when that has ended', () => {
  const { animator, nose } = figure();
  const ended: number[] = [];
  animator.on('end', () => ended.push(Math.round(nose.position.x)));
  animator.play('nod', { fade: 0, from: 0.2, to: 0.5 });
  ticker.step();
  expect(Math.round(nose.position.x)).toBe(2);
  ticker.step(60);
  expect(ended).toEqual([5]);
  expect(animator.progress).toBe(0.5);
});

it.each([
  ['near', 20, { z: -10 }],
  ['far away', 5, { z: -60 }],
  ['farther than it is shown', 0, { z: -150 }],
  ['behind the camera', 0, { z: 20 }],
  ['near, at two ticks a frame', 10, { z: -10, ticksAFrame: 2 }],
  ['far away, at two ticks a frame', 5, { z: -60, ticksAFrame: 2 }],
  ['with a collider', 20, { z: 20, ticksAFrame: 2, collider: 'exact' }],
  ['with a collider that may lag', 5, { z: 20, collider: 'loose' }],
] as [string, number, { z: number; ticksAFrame?: number; collider?: string }][])(
  'poses a figure as often as it is worth it: %s',
  (_, poses, { z, ticksAFrame = 1, collider }) => {
    const { node, animator, neck, nose } = figure();
    const skin = new SkinnedMesh(new BoxGeometry());
    skin.bind(new Skeleton([]));
    node.add(new Node3('skin', skin)).range = [0, 100];
    node.position.z = z;
    if (collider) {
      nose.active = false; // this world has no physics
      nose.addComponent({ type: 'collider', shapes: [] });
      animator.exactColliders = collider === 'exact';
    }
    world.root.settle();
    world.sight.look(new PerspectiveCamera());
    animator.play('nod');
    ticker.advance(TICK_MS); // the first pose is always taken
    let taken = 0;
    let before = neck.quaternion.y;
    const stopCounting = ticker.on('callLater', () => {
      if (neck.quaternion.y !== before) taken++;
      before = neck.quaternion.y;
    });
    for (let tick = 0; tick < 20; tick += ticksAFrame) ticker.advance(ticksAFrame * TICK_MS);
    stopCounting();
    expect(taken).toBe(poses);
  },
);

it('bones without colliders get their place in the world at the draw, or when they are asked for it', () => {
  const { node, neck } = figure();
  const drawnAt = () => neck.object.matrixWorld.elements[12];
  world.root.settle();
  node.position.x = 3;
  world.root.settle(true);
  world.root.settle(true);
  expect(drawnAt()).toBe(0);
  world.root.settle();
  expect(drawnAt()).toBe(3);
  node.position.x = 4;
  world.root.settle(true);
  expect(neck.worldPosition.x).toBe(4);
  neck.add(new Node3('hat')).markSolid();
  node.position.x = 5;
  world.root.settle(true);
  expect(drawnAt()).toBe(5);
});

it('a part without bones rests while it has nothing to do, and goes on when asked', () => {
  const part = new Node3('part');
  const slide = new AnimationClip('slide', 1, [new NumberKeyframeTrack('.position[x]', [0, 1], [0, 10])]);
  const animator = new Animator(part, { type: 'animator', clips: [] }, new Map([['slide', slide]]));
  part.attach(animator);
  world.root.add(part);
  ticker.step(5);
  animator.play('slide', { fade: 0 });
  ticker.step(30);
  animator.enabled = false;
  ticker.step(10);
  expect(part.position.x).toBeCloseTo(5);
  animator.enabled = true;
  ticker.step(15);
  expect(part.position.x).toBeCloseTo(7.5);
});
