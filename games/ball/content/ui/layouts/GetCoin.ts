import { digits, group, image, middle, screen } from '#content/layout';
import { backdrop, choice, frame, popUp, videoButton } from './parts';

export const getCoin = screen('script/PanelGetCoin', [
  backdrop(),
  popUp(
    860,
    group(
      { var: 'bg', ...middle(0, 0), width: 720, height: 1100 },
      ...frame(-100, 560, 440, 'modify/coin/banner_huoqujb.png'),
      group(
        { name: 'ban', ...middle(0, -80), width: 420, height: 340 },
        image('modify/coin/gold.png', { name: 'coin', ...middle(0, -34) }),
        digits('+300', 'font02', { name: 'coinNum', ...middle(0, 112), fontSize: 70 }),
      ),
      videoButton('getBtn', 210, 'UIRes/shop2/Image_shop2_03.png'),
      ...choice({
        y: 316,
        checkBox: 'checkBox',
        checkMark: 'checkMark',
        words: 'modify/coin/text.png',
        claim: ['btn_lingqu', 'modify/coin/text_lingqu.png'],
        plain: ['btn_nothank', 'modify/coin/text_thx.png'],
      }),
    ),
  ),
]);
