import { button, group, image, middle, screen, timeline, track } from '#content/layout';
import type { LayoutNode } from '#engine/layout/schema';
import { clearRoom, dim, unseen } from './parts';

const look = (number: number, x: number, y: number, size: number, rotation: number): LayoutNode =>
  group(
    { name: `look${number}`, ...middle(x, y), width: 0, height: 0, rotation },
    image('unlock/shine.png', { ...middle(0, 10), width: size * 1.9, height: size * 1.9 }),
    image('', {
      var: `lockImg${number}`,
      name: `lockImg${number}`,
      ...middle(0, 0),
      width: size,
      height: size * 1.3,
    }),
  );

const twinkle = (x: number, y: number, size: number): LayoutNode =>
  image('unlock/twinkle.png', { ...middle(x, y), scaleX: size, scaleY: size });

export const unlockNewDialog = screen(
  'script/core/UnlockNewDialog',
  [
    dim(),
    // The home screen opens below: it should hardly show.
    dim(),
    clearRoom(
      1000,
      group(
        { ...middle(0, -40), name: 'box', var: 'box', width: 720, height: 960 },
        image('unlock/halo.png', { ...middle(0, 0), width: 1700, height: 1700 }),
        image('unlock/rays.png', { var: 'lightBg', ...middle(0, 0), width: 1500, height: 1500 }),
        look(1, -206, 44, 190, -10),
        look(3, 206, 44, 190, 10),
        look(2, 0, -10, 250, 0),
        ...[
          [-268, -170, 1.3],
          [280, -140, 1],
          [-110, 230, 0.9],
          [126, 250, 1.3],
          [252, 200, 0.7],
          [-242, 200, 0.8],
        ].map(([x, y, size]) => twinkle(x, y, size)),
        image('common/ring.png', { var: 'ring', ...middle(0, 420), fillFrom: 'around' }),
        button('common/game-40.png', { var: 'closeBtn', ...middle(0, 420) }),
      ),
      // Above the place where short messages pass: the video's thanks may still be there.
      image('unlock/title.png', { centerX: 0, top: 120 }),
    ),
    unseen('unlockBtn'),
    unseen('lockImg'),
  ],
  { ani1: timeline('wait', track('lightBg', 'rotation', { 0: 0, 60: 180 })) },
);
