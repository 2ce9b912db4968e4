import { button, FULL, group, image, label, middle, popIn, pulse, screen } from '#content/layout';
import type { LayoutNode } from '#engine/layout/schema';
import { backdrop, choice, popUp, videoButton } from './parts';

/** A blue button lies hidden under the red one. */
const hidden = (name: string, y: number): LayoutNode =>
  button('common/btn_blue.png', { var: name, ...middle(0, y), visible: false });

const BUTTON = 210;
const CHOICE = 316;

/** The little film plays between title and button. */
export const fail = screen(
  'script/PanelGameFail',
  [
    backdrop(),
    popUp(
      900,
      group(
        { ...FULL, var: 'Fail', anchorX: 0.5, anchorY: 0.5, visible: false },
        image('UIRes/fail/Image_fail_01.png', middle(0, -330)),
        hidden('closeBtn', BUTTON),
        videoButton('getBtn', BUTTON, 'UIRes/fail/Image_fail_02.png'),
        ...choice({
          y: CHOICE,
          checkBox: 'checkBox',
          checkMark: 'checkMark',
          words: 'modify/jump/text.png',
          claim: ['btn_lingqu', 'modify/jump/text_tiaoguo.png'],
          plain: ['btn_nothank', 'modify/jump/text_thx.png'],
        }),
      ),
      group(
        { ...FULL, var: 'Fail2', visible: false },
        image('UIRes/fail2/Image_fail2_01.png', middle(0, -330)),
        label('你的球用完了', {
          ...middle(0, -200),
          fontSize: 40,
          bold: true,
          color: '#ffffff',
          stroke: 6,
          strokeColor: '#2a1a78',
        }),
        hidden('closeBtn2', BUTTON),
        videoButton('getBtn2', BUTTON, 'common/text_2.png'),
        ...choice({
          y: CHOICE,
          checkBox: 'checkBox2',
          checkMark: 'checkMark2',
          words: 'modify/fail/text.png',
          claim: ['btn_lingqu2', 'modify/fail/text_tianman.png'],
          plain: ['btn_nothank2', 'modify/jump/text_thx.png'],
        }),
      ),
    ),
  ],
  { ani1: popIn('Fail'), ani2: pulse('getBtn') },
);
