import { expect, it } from 'vitest';
import { frameOn } from './frameOn';

const portrait = { width: 720, height: 1280 };
const landscape = { width: 1334, height: 750, landscape: true };

it.each([
  ['fills a phone', portrait, [360, 800], { turned: false, width: 360, height: 800, edges: { x: 0, y: 0 } }],
  [
    'has edges on a desk',
    portrait,
    [1600, 960],
    { turned: false, width: 720, height: 960, edges: { x: 440, y: 0 } },
  ],
  [
    'shows the whole design instead',
    { ...portrait, scaleMode: 'showall' },
    [1600, 960],
    { turned: false, width: 1600, height: 960, edges: { x: 0, y: 0 } },
  ],
  [
    'lies on its side',
    landscape,
    [360, 800],
    { turned: true, width: 360, height: 800, edges: { x: 0, y: 0 } },
  ],
  [
    'needs no turn when the phone has been turned',
    landscape,
    [800, 360],
    { turned: false, width: 800, height: 360, edges: { x: 0, y: 0 } },
  ],
] as const)('%s', (_, design, [width, height], frame) => {
  expect(frameOn({ width, height }, design)).toEqual(frame);
});
