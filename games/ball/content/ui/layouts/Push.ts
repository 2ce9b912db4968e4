import { group, image, middle, popIn, screen } from '#content/layout';
import { backdrop, choice, frame, popUp, videoButton } from './parts';

export const push = screen(
  'script/PanelPush',
  [
    backdrop(),
    popUp(
      1120,
      group(
        { var: 'Push', ...middle(0, 0), width: 720, height: 1280 },
        ...frame(-110, 580, 580, 'modify/tryskin/title.png'),
        image('UIRes/tuisong/Image_tuisong_01.png', { ...middle(0, -90), mouseEnabled: false }),
        group({ var: 'roleRender', ...middle(0, -90), width: 700, height: 700, scaleX: 0.55, scaleY: 0.55 }),
        videoButton('getBtn', 262, 'UIRes/tuisong/Image_tuisong_02.png'),
        ...choice({
          y: 364,
          checkBox: 'checkBox',
          checkMark: 'checkMark',
          words: 'modify/tryskin/text.png',
          claim: ['btn_lingqu', 'modify/tryskin/text_shiyong.png'],
          plain: ['btn_nothank', 'modify/tryskin/text_thx.png'],
        }),
      ),
    ),
  ],
  { ani1: popIn('Push') },
);
