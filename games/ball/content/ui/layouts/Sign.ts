import { button, digits, group, image, middle, popIn, pulse, screen } from '#content/layout';
import type { LayoutNode, LayoutProps } from '#engine/layout/schema';
import { backdrop, choice, closeButton, frame, popUp } from './parts';

const WIDTH = 648;
const HEIGHT = 800;
/** The frame's middle; the big button lies 498 below it. */
const MIDDLE = -128;
const SKIN_DAY = 2;
const COIN = 'UIRes/repeat/Image_repeat_04.png';
const SKIN = 'UIRes/game/Image_game_14.png';

const amount = (y: number): LayoutNode => digits('100', 'font06', { name: 'goldTex', ...middle(0, y) });
const claimed = (props: LayoutProps): LayoutNode =>
  image('UIRes/qiandao/get.png', { name: 'get', ...props, visible: false });

const card = (day: number): LayoutNode =>
  image(
    'UIRes/qiandao/card.png',
    {
      name: `Item0${day}`,
      ...middle((((day - 1) % 3) - 1) * 196, MIDDLE - 222 + Math.floor((day - 1) / 3) * 232),
    },
    image(`UIRes/qiandao/day_${day}.png`, { name: 'day', ...middle(0, -84) }),
    image(day === SKIN_DAY ? SKIN : COIN, { name: 'icon', ...middle(0, 4), width: 100, height: 100 }),
    amount(76),
    claimed(middle(48, 34)),
  );

export const sign = screen(
  'script/PanelSign',
  [
    backdrop(),
    popUp(
      1180,
      group(
        { name: 'panel', ...middle(0, 0), width: 720, height: 1280 },
        ...frame(MIDDLE, WIDTH, HEIGHT, 'UIRes/qiandao/title.png'),
        ...[1, 2, 3, 4, 5, 6].map(card),
        image(
          'UIRes/qiandao/card_7.png',
          { name: 'Item07', ...middle(0, MIDDLE + 242) },
          image('UIRes/qiandao/day_7.png', { name: 'day', ...middle(0, -84) }),
          image('UIRes/qiandao/pile.png', { ...middle(-110, 16), var: 'prize' }),
          image('UIRes/qiandao/prize.png', { ...middle(-216, -76), rotation: -14 }),
          digits('600', 'font06', { name: 'goldTex', ...middle(80, 16), fontSize: 64 }),
          claimed(middle(210, 16)),
        ),
        button(
          'common/btn_red.png',
          { var: 'signBtn', ...middle(0, MIDDLE + 498) },
          image('UIRes/qiandao/Image_qiandao_02.png', middle(0, -6)),
        ),
        button('common/btn_blue.png', { var: 'closeBtn', ...middle(0, MIDDLE + 498), visible: false }),
        ...choice({
          y: MIDDLE + 590,
          checkBox: 'checkBox',
          checkMark: 'checkMark',
          words: 'modify/sign/text.png',
          claim: ['btn_lingqu', 'modify/coin/text_lingqu.png'],
          plain: ['btn_putonglingqu', 'endWheel_0/text_ptlingqu.png'],
        }),
        closeButton(MIDDLE, WIDTH, HEIGHT, { var: 'btn_close' }),
      ),
    ),
  ],
  { ani1: popIn('panel'), ani2: pulse('signBtn'), ani3: pulse('prize') },
);
