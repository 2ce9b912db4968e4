import { button, digits, FULL, group, image, middle, screen, timeline, track } from '#content/layout';
import type { LayoutNode } from '#engine/layout/schema';
import { clearRoom, dim, purse, room, unseen } from './parts';

export const showOffView = screen('script/core/ShowOffView', [
  group({ ...FULL, var: 'bg', name: 'bg', mouseEnabled: false }),
  image('common/floor.png', { left: 0, right: 0, bottom: 0, height: 520, mouseEnabled: false }),
  room(
    1100,
    image('com/common_text_03.png', {
      name: 'title',
      var: 'title',
      centerX: 0,
      y: 150,
      anchorX: 0.5,
      mouseEnabled: false,
    }),
    purse(),
    image('common/end-25.png', { var: 'bjjlsp', name: 'bjjlsp', x: 264, bottom: 338 }),
    digits('99', 'white', { var: 'scoreTxt', name: 'scoreTxt', x: 336, bottom: 346 }),
    button('com/common_btn_03.png', { var: 'adGetBtn', centerX: 0, bottom: 214, anchorX: 0.5, anchorY: 0.5 }),
    button('end/plain.png', { var: 'getBtn', centerX: 0, bottom: 130, anchorX: 0.5, anchorY: 0.5 }),
  ),
]);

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
    clearRoom(
      1000,
      group(
        { ...middle(0, -40), name: 'box', var: 'box', width: 720, height: 960 },
        image('unlock/halo.png', { ...middle(0, 0), width: 1700, height: 1700 }),
        image('unlock/rays.png', { var: 'lightBg', ...middle(0, 0), width: 1500, height: 1500 }),
        image('unlock/title.png', middle(0, -360)),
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
        button('common/game-40.png', { var: 'closeBtn', ...middle(0, 420) }),
      ),
    ),
    unseen('unlockBtn'),
    unseen('lockImg'),
  ],
  { ani1: timeline('wait', track('lightBg', 'rotation', { 0: 0, 60: 180 })) },
);
