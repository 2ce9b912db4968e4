import { button, group, image, middle, screen } from '#content/layout';
import { appear, clearRoom, closeButton, dim, frame } from './parts';

export const tryUseDialog = screen(
  'script/core/TryUseDialog',
  [
    dim(),
    clearRoom(
      1090,
      group(
        { var: 'tryBg', name: 'tryBg', ...middle(0, -20), width: 620, height: 860 },
        ...frame(620, 860, 'offer/title.png'),
        image('offer/stage.png', { var: 'spAdd', ...middle(0, -108) }),
        image('', { var: 'icon', name: 'icon', ...middle(0, -96), width: 520, height: 381 }),
        image('offer/words.png', { var: 'tool2', ...middle(0, 168) }),
        button('offer/try.png', { var: 'videoBtn', ...middle(0, 286) }),
        closeButton('Btn_OPClose', 620, 860),
        button('offer/skip.png', { var: 'passBtn', ...middle(0, 498), visible: false }),
      ),
    ),
  ],
  { ani1: appear('tryBg') },
);
