import { button, embed, group, image, middle, point, screen, script } from '#content/layout';
import type { LayoutNode } from '#engine/layout/schema';
import { backdrop, closeButton, frame, popUp } from './parts';

const WIDTH = 600;
const HEIGHT = 440;

/** The knob's middle runs from 22 to 94. */
const row = (name: string, y: number, picture: string): LayoutNode =>
  group(
    { name, ...middle(0, y), width: 520, height: 96 },
    image(picture),
    image(
      'set&main/scroll_2.png',
      { name: 'scroll_di', ...middle(176, -1) },
      image('set&main/scroll_1.png', { name: 'pro' }),
      image('set&main/scroll.png', { name: 'cir', ...point(94, 24) }),
    ),
  );

/** The way to the privacy policy (0) or the user agreement (1). */
const agreementButton = (x: number, type: number): LayoutNode =>
  embed(
    'sdkPref/privacy/xyBtn',
    { name: 'xyBtn', ...middle(x, 0) },
    script('SDK/res/privacy/xyBtn', { type }),
  );

export const setting = screen('script/PanelSet', [
  backdrop(),
  popUp(
    700,
    group(
      { var: 'bg', ...middle(0, -40), width: 720, height: 700 },
      ...frame(0, WIDTH, HEIGHT, 'set&main/text.png'),
      row('box1', -88, 'set&main/set_music.png'),
      row('box2', 14, 'set&main/set_sound.png'),
      row('box3', 116, 'set&main/set_shake.png'),
      closeButton(0, WIDTH, HEIGHT, { var: 'btn_close' }),
      button('sdkRes/sdk/icon_home.png', { var: 'btn_return', ...middle(0, 300), width: 110, height: 110 }),
      group(
        { var: 'set', ...middle(0, 300), width: 240, height: 80 },
        agreementButton(-60, 0),
        agreementButton(60, 1),
      ),
    ),
  ),
]);
