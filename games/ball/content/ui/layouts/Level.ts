import { digits, group, image, list, middle, screen } from '#content/layout';
import { backdrop, closeButton, frame, popUp } from './parts';

const WIDTH = 620;
const HEIGHT = 760;

const cell = group(
  { name: 'render', width: 156, height: 153 },
  image(
    'level/box_1.png',
    { name: 'box' },
    digits('1', 'font03', { name: 'level', ...middle(0, -16) }),
    image('level/current.png', { name: 'current' }),
    image('level/won.png', { name: 'won', ...middle(48, -48) }),
    image('level/mask.png', { name: 'mengban' }),
  ),
);

export const level = screen('script/PanelLevel', [
  backdrop(),
  popUp(
    900,
    group(
      { var: 'bg', ...middle(0, 0), width: 720, height: 900 },
      ...frame(0, WIDTH, HEIGHT, 'level/title.png'),
      list(
        { var: 'm_list', ...middle(0, 28), width: 528, height: 589, columns: 3, spaceX: 30, spaceY: 30 },
        cell,
      ),
      closeButton(0, WIDTH, HEIGHT, { var: 'btn_close' }),
    ),
  ),
]);
