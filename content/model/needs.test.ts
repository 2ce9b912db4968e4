import { expect, it } from 'vitest';
import { box, clip, gltf, part } from './index';
import { missingIn } from './needs';

it('tells which nodes, clips, components and children a file lacks', async () => {
  const gate = part('Gate').animate([clip('open', 1, { Gate: { at: [[1, [0, 1, 0]]] } })]);
  const file = await gltf([part('Course').add(gate, part('Finish', box(1, 1, 1)).solid())]);

  expect(missingIn(file, { 'Course/Gate': { clips: ['open'] }, Finish: { has: ['collider'] } })).toEqual([]);
  expect(
    missingIn(file, {
      'Course/Coin': {},
      'Gate/Finish': {},
      Gate: { clips: ['open', 'close'], has: ['collider'] },
      Course: { children: 3 },
    }),
  ).toEqual([
    'no node Course/Coin',
    'no node Gate/Finish',
    'Gate has no clip "close"',
    'Gate has no collider',
    'Course has no 3 children',
  ]);
});
