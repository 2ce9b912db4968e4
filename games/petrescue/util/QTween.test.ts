// @vitest-environment happy-dom
import { expect, it, vi } from 'vitest';
import { Node3, ticker, Vector3 } from '#engine';
import { QTweenPosition, QTweenScale } from './QTween';
import { QUtil } from './QUtil';

it('waits for its delay, ends at its target and calls back once with the caller', () => {
  const [node, done, caller] = [new Node3(), vi.fn(), {}];
  QTweenScale.DoTween(node, QUtil.getVector3Zero(), QUtil.getVector3One(), 1, 0.5, done, caller);
  ticker.step(29);
  expect(node.scale.x).toBe(0);
  ticker.step(70);
  expect(node.scale.toArray()).toEqual([1, 1, 1]);
  expect(done.mock.calls).toEqual([[caller]]);
});

it('is replaced by the next one of its kind, and stops where it is', () => {
  const [node, done] = [new Node3(), vi.fn()];
  const first = QTweenPosition.DoTween(node, new Vector3(), new Vector3(9, 0, 0), 1, 0, done);
  const second = QTweenPosition.DoTween(node, new Vector3(), new Vector3(0, 4, 0), 1);
  expect(second).toBe(first);
  ticker.step(30);
  second.stop();
  ticker.step(60);
  expect(node.position.x).toBe(0);
  expect(node.position.y).toBeCloseTo(2, 0);
  expect(done).not.toHaveBeenCalled();
});
