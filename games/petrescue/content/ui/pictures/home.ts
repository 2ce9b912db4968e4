import {
  across,
  at,
  box,
  caption,
  cell,
  disc,
  down,
  group,
  iconButton,
  inside,
  line,
  logo,
  type Picture,
  photo,
  picture,
  type Svg,
  shape,
  slab,
  TONES,
  type ToneName,
} from '#content/picture';
import { personPortrait, petPortrait } from '../../world/portraits';
import { body, COCOA, glass, paw, sheet, words } from './style';

/** The game's name on a plank, with a paw at each end. */
export const title: Picture = picture(
  680,
  250,
  at(-262, -88, paw('#fff'), 0.9, -24) +
    at(264, -84, paw('#fff'), 0.9, 22) +
    at(0, 6, logo(0, -16, 124, '萌宠木板桥', TONES.sun)),
);

/** Someone looks out of a button. */
const door = (tone: ToneName, text: string, who: () => Promise<Buffer>): Picture =>
  picture(170, 196, async () => {
    const { top, ink } = TONES[tone];
    return (
      at(0, -14, slab(136, 132, TONES[tone], { radius: 46 })) +
      at(
        0,
        -20,
        box(0, 0, 110, 102, 36, { fill: '#fffaf0', fillOpacity: 0.9, stroke: top, strokeWidth: 3 }),
      ) +
      group(photo(await who(), 0, -22, 116, 116), {
        clip: inside(box(0, -42, 116, 146, 34, {})),
      }) +
      caption(0, 70, 36, text, { ink })
    );
  });

const SLICES = ['sun', 'berry', 'leaf', 'sky', 'sun', 'berry'] as const;

const littleWheel = (): Svg =>
  disc(0, 4, 54, { fill: TONES.wood.ink }) +
  disc(0, 0, 54, { fill: down(TONES.wood.top, TONES.wood.bottom), stroke: TONES.wood.ink, strokeWidth: 4 }) +
  SLICES.map((tone, i) =>
    at(
      0,
      0,
      shape('M0 0L-22-38A44 44 0 0 1 22-38Z', { fill: TONES[tone].top, stroke: '#fff', strokeWidth: 2.5 }),
      1,
      i * 60,
    ),
  ).join('') +
  disc(0, 0, 12, { fill: '#fff', stroke: TONES.wood.ink, strokeWidth: 4 }) +
  shape('M-11-62H11L0-40Z', { fill: TONES.coral.bottom, stroke: TONES.coral.ink, strokeWidth: 4 });

export const home: Record<string, Picture> = {
  'ui/logo.png': title,
  'ui/icon_sound_on.png': picture(104, 104, iconButton(84, 'leaf', 'sound', { radius: 30 })),
  'ui/icon_sound_off.png': picture(104, 104, iconButton(84, 'stone', 'mute', { radius: 30 })),
  'ui/juese-xian.png': picture(
    200,
    4,
    box(0, 0, 200, 4, 2, { fill: across(['#fff', 0], ['#fff', 0.7, 0.5], ['#fff', 0]) }),
  ),
  'ui/chongwu.png': door('berry', '宠物', () => petPortrait(10, 180)),
  'ui/juese.png': door('sky', '角色', () => personPortrait(0, 180)),
  'ui/bg_btn_common.png': body(346, 126, 'leaf'),
  'ui/txt_start_game.png': words('开始游戏', 'leaf', 58),
  'ui/txt_continue_game.png': words('继续游戏', 'leaf', 58),
  'ui/dialIcon.png': picture(
    150,
    176,
    at(0, -14, littleWheel()) + caption(0, 62, 34, '转盘', { ink: TONES.wood.ink }),
  ),
  'ui/dialMask.png': sheet(COCOA),
  'ui/bg.png': picture(16, 16, box(0, 0, 16, 16, 0, { fill: '#fff' }), [4, 4, 4, 4]),
  'ui/bg_txt.png': picture(90, 70, glass(86, 64, 32, 0.88), [30, 40, 30, 40]),
  'ui/prop_3.png': picture(130, 130, async () => photo(await personPortrait(1, 195), 0, 0, 126, 126)),
  'ui/juese-xuanzhong.png': picture(
    206,
    246,
    box(0, 0, 190, 230, 34, { fill: 'none', stroke: '#fff', strokeWidth: 14 }) +
      box(0, 0, 190, 230, 34, { fill: 'none', stroke: TONES.leaf.bottom, strokeWidth: 9 }),
  ),
  'ui/juese-gou.png': picture(
    54,
    54,
    slab(46, 46, TONES.leaf, { radius: 23, lip: 4 }) + line('M-11-2L-3 6L11-8', '#fff', 7),
  ),
  'uiTwo/jiesuan-di.png': picture(206, 246, cell(184, 224, 'plain', 34)),
};
