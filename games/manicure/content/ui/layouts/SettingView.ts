import { button, embed, image, middle, screen, script } from '#content/layout';
import type { LayoutNode } from '#engine/layout/schema';
import { clearRoom, dim } from './parts';

const agreementButton = (x: number, type: number): LayoutNode =>
  embed('sdkPref/privacy/xyBtn', { name: 'xyBtn', x, y: 325 }, script('SDK/res/privacy/xyBtn', { type }));

/** Places in the panel count from its upper left corner. */
export const settingView = screen('script/core/SettingView', [
  dim({ name: 'mengban' }),
  clearRoom(
    800,
    image(
      'com/common_box_01.png',
      { var: 'bg', name: 'bg', ...middle(0, -100) },
      // Its band begins here; the ribbon's tails hang out on both sides.
      image('com/common_text_01.png', { name: 'title', x: 181, y: 14, pivotX: 75, pivotY: 70 }),
      image('com/sound.png', { name: 'sound', var: 'sound', x: 100, y: 170 }),
      image('com/shake.png', { name: 'shake', var: 'shake', x: 256, y: 170 }),
      image('com/music.png', { name: 'music', var: 'music', x: 413, y: 170 }),
      button('common/game-40.png', { name: 'closeBtn', var: 'closeBtn', right: -24, bottom: 338 }),
      agreementButton(202, 0),
      agreementButton(358, 1),
    ),
  ),
]);
