/*
 * Cuts a red drum out of a white wall, then walks the carved vertices to check the hole's size,
 * colour and normals.
 */
import { Color } from 'three';
import { expect, test } from 'vitest';
import { carve } from './carve';
import { box, drum } from './solids';

test('a window goes right through a wall and shows the colour of its tool', () => {
  const wall = box(4, 3, 0.5).paint('#ffffff');
  const carved = carve(wall, drum(0.5, 2).turn(90, 0, 0).at(0, 0, -1).paint('#ff0000'));
  expect(carved.bounds().size).toEqual(wall.bounds().size);

  const { position, normal, color } = carved.vertices;
  const red = new Color('#ff0000').toArray();
  let rim = 0;
  for (let i = 0; i < position.length; i += 3) {
    const [x, y] = position.subarray(i, i + 2);
    const far = Math.hypot(x, y);
    expect(far).toBeGreaterThan(0.45); // nothing is left inside
    // Wall vertices on the hole's edge lie as near as the cut's, so green tells them apart: 1 in
    // white, 0 in red.
    if (far > 0.51 || color[i + 1] > 0.5) continue;
    rim++;
    expect([...color.subarray(i, i + 3)]).toEqual(red);
    expect(x * normal[i] + y * normal[i + 1]).toBeLessThan(0); // the hole's wall faces its middle
  }
  // Without this, a carve that left no red vertices would pass.
  expect(rim).toBeGreaterThan(10);
});
