// @vitest-environment happy-dom
import { expect, it } from 'vitest';
import { stage } from '../stage/stage';
import { ticker } from '../time/ticker';
import { type Component, registerComponent } from './Component';
import { Node3 } from './Node3';
import { World } from './World';

interface SpinnerData {
  type: 'spinner';
  /** Degrees a second. */
  speed: number;
}

declare module './schema' {
  interface ComponentTypes {
    spinner: SpinnerData;
  }
}

class Spinner implements Component {
  constructor(
    readonly node: Node3,
    readonly data: SpinnerData,
  ) {}

  copyTo(node: Node3): void {
    node.addComponent(this.data);
  }
}

registerComponent('spinner', Spinner, {
  animate: ({ node, data }, seconds) => {
    node.euler.y += data.speed * seconds;
  },
});

it('takes new kinds of components: they work while their node takes part, and clones have them', () => {
  const world = stage.add(new World());
  const mill = world.root.add(new Node3('mill')).addComponent({ type: 'spinner', speed: 60 });
  const twin = mill.clone(world.root);
  ticker.step(30);
  twin.active = false;
  ticker.step(30);
  expect([mill, twin].map(({ euler }) => Math.round(euler.y))).toEqual([60, 30]);
  mill.removeComponent(mill.get(Spinner)!);
  ticker.step(30);
  expect([Math.round(mill.euler.y), mill.get(Spinner)]).toEqual([60, null]);
  world.destroy();
});
