// @vitest-environment happy-dom
import { expect, it, vi } from 'vitest';
import { Node3, type Triple, ticker } from '#engine';
import { seedRandom } from '../../../../test/seedRandom';
import CARS from '../../content/tables/CarConfig.json';
import { box, useBareLevel } from '../../enemies/bareLevel';
import { LayerDefine } from '../../world/data/LayerDefine';
import type { CarRow } from '../../world/data/tables';
import { Game3d } from '../../world/scene/Game3d';
import { Car } from './Car';
import { Horse } from './Horse';

const PLACES = 12;
const FAR = 30;
/** Two minutes: it may need several pushes. */
const PATIENCE = 7200;

useBareLevel();

function put<T extends Car>(ride: T, prefab: 'CarBug' | 'Horse', size: Triple, at: Triple, turn = 0): T {
  const node = box(size, at);
  node.euler.y = turn;
  node.addComponent({ type: 'body', mass: 60 * size[0] * size[2], kinematic: true });
  for (const part of ['model', 'chedeng', 'shadow']) node.add(new Node3(part));
  ride.initDisplay(node);
  ride.setCarConfig(CARS[prefab] as unknown as CarRow);
  return ride;
}
const car = (at: Triple, turn?: number): Car => put(new Car(), 'CarBug', [1.9, 1.8, 3.8], at, turn);

/** Something in the way of a car on its round, with lamp posts beside the street and another car behind it. */
it.each([
  { what: 'a parked car', make: car },
  {
    what: 'a car that was just left',
    make: (at: Triple, turn: number) => {
      const one = car(at, turn);
      one.drive(true);
      one.drive(false);
      return one;
    },
  },
  {
    what: 'a horse',
    make: (at: Triple, turn: number) => put(new Horse(), 'Horse', [1, 2.3, 2.2], at, turn),
  },
])('the traffic gets past $what, which stays on the ground', ({ make }) => {
  vi.spyOn(Horse.prototype as unknown as { ani: object }, 'ani', 'get').mockReturnValue({ play() {} });
  seedRandom(1);
  Game3d.instance.deer!.displayObject!.position.x = 50;
  const road = new Node3('road');
  for (const z of [0, FAR * 2, FAR * 4]) road.add(new Node3()).position.z = z;
  for (let z = 2; z < FAR; z += 7)
    for (const x of [-5.5, 2.6]) box([0.5, 4, 0.5], [x, 0, z], LayerDefine.Build);
  const found: string[] = [];
  for (let place = 0; place < PLACES; place++) {
    const aside = ((place * 7) % PLACES) / PLACES - 0.5;
    const traffic = car([0, 0, 0]);
    traffic.setRoute(road);
    const other = make([aside * 2, 0, 8], place * 31);
    const behind = car([aside, 0, 13], place % 2 ? 0 : 90);
    let top = 0;
    let ticks = 0;
    for (; ticks < PATIENCE && traffic.pos().z < FAR; ticks++) {
      ticker.step();
      top = Math.max(top, other.pos().y);
    }
    if (ticks === PATIENCE || top > 3) found.push(`place ${place}: ${ticks} ticks, ${top.toFixed(1)} m up`);
    for (const one of [traffic, other, behind]) one.dispose();
    ticker.step();
  }
  expect(found).toEqual([]);
});
