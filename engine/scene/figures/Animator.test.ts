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
import { ticker } from '../../time/ticker';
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
  ['near', -10, 20],
  ['far away', -60, 5],
  ['farther than it is shown', -150, 0],
  ['behind the camera', 20, 0],
])('poses a figure as often as it is worth it: %s', (_, z, poses) => {
  const { node, animator, neck } = figure();
  const skin = new SkinnedMesh(new BoxGeometry());
  skin.bind(new Skeleton([]));
  node.add(new Node3('skin', skin)).range = [0, 100];
  node.position.z = z;
  world.root.settle();
  world.sight.look(new PerspectiveCamera());
  animator.play('nod');
  ticker.step(); // the first pose is always taken
  let taken = 0;
  let before = neck.quaternion.y;
  for (let tick = 0; tick < 20; tick++) {
    ticker.step();
    if (neck.quaternion.y !== before) taken++;
    before = neck.quaternion.y;
  }
  expect(taken).toBe(poses);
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
