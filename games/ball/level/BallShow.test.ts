// @vitest-environment happy-dom
import { expect, it } from 'vitest';
import { Node3, Vector3 } from '#engine';
import { BallShow } from './BallShow';

/** The largest turn of the visible ball within one tick, in degrees, on a way of so many metres a tick. */
function largestTurn(way: Vector3[]): number {
  const node = new Node3('ballShow');
  const mesh = node.add(new Node3('Turning'));
  node.add(new Node3('Trails'));
  const show = new BallShow(node);
  show.isRunning = true;
  const place = new Vector3();
  let most = 0;
  for (const step of way) {
    const before = mesh.worldQuaternion;
    show.refreshBallShow(place.add(step).clone());
    most = Math.max(most, (before.angleTo(mesh.worldQuaternion) * 180) / Math.PI);
  }
  return most;
}

const ticks = (count: number, x: number, z: number): Vector3[] =>
  Array.from({ length: count }, () => new Vector3(x, 0, z));

it('a ball that is thrown back rolls back, and its face never jumps', () => {
  expect(largestTurn([...ticks(30, 0, 0.3), ...ticks(30, 0, -0.1), ...ticks(30, 0.1, 0)])).toBeLessThan(45);
});

it('a ball that trembles against something keeps still', () => {
  const tremble = Array.from({ length: 60 }, (_, i) => new Vector3(Math.sin(i * 2), 0, Math.cos(i * 5)));
  const way = [...ticks(10, 0, 0.02), ...tremble.map((step) => step.multiplyScalar(0.002))];
  expect(largestTurn(way)).toBeLessThan(3);
});
