import {
  at,
  box,
  button,
  caption,
  cell,
  coin,
  coins,
  disc,
  doneTick,
  down,
  glass,
  type IconName,
  iconButton,
  knob,
  line,
  note,
  oval,
  type Picture,
  padlock,
  picture,
  rays,
  ribbon,
  type Svg,
  shape,
  slab,
  switchTrack,
  TONES,
  type ToneName,
} from '#content/picture';
import { title } from './common';
import { levelCells } from './levelCells';
import { checkWords, link, videoWords, words } from './words';

const settingRow = (tone: ToneName, sign: IconName, text: string): Picture =>
  picture(
    520,
    96,
    box(0, 2, 508, 86, 26, { fill: '#ead9bf' }) +
      box(0, -2, 508, 84, 26, { fill: '#fff', stroke: '#f0e2cc', strokeWidth: 3 }) +
      at(-204, -1, iconButton(60, tone, sign, { radius: 20, shadow: false })) +
      note(-150, -1, 36, text, { align: 'left', font: 'heavy' }),
  );

export const setting: Record<string, Picture> = {
  'set&main/text.png': title('设置'),
  'set&main/set_music.png': settingRow('berry', 'music', '音乐'),
  'set&main/set_sound.png': settingRow('leaf', 'sound', '音效'),
  'set&main/set_shake.png': settingRow('grape', 'shake', '震动'),
  'set&main/scroll.png': picture(52, 52, knob(52)),
  'set&main/scroll_1.png': picture(116, 48, switchTrack(116, 48, true)),
  'set&main/scroll_2.png': picture(116, 48, switchTrack(116, 48, false)),
};

export const levels: Record<string, Picture> = {
  'level/title.png': title('选择关卡', 360),
  ...levelCells,
  'level/mask.png': picture(156, 153, cell(144, 138, 'locked') + at(0, -4, padlock(), 1.35)),
};

export const getCoin: Record<string, Picture> = {
  'modify/coin/banner_huoqujb.png': title('获取金币', 360),
  'modify/coin/gold.png': picture(320, 240, rays(120, 14, '#ffd866', 0.8) + at(0, 10, coins(3), 1.9)),
  'UIRes/shop2/Image_shop2_03.png': videoWords('领取', 'berry', 56),
};

export const tryOn: Record<string, Picture> = {
  'modify/tryskin/title.png': title('新皮肤试玩', 400),
  'UIRes/tuisong/Image_tuisong_02.png': videoWords('免费试用', 'berry', 50),
  'modify/tryskin/text.png': checkWords('看视频试用皮肤'),
  'modify/tryskin/text_shiyong.png': link('看视频试用'),
};

const small = (tone: ToneName): Picture => picture(184, 84, button(164, 66, tone));

export const shop: Record<string, Picture> = {
  'UIRes/shop/Image_shop_02.png': title('皮肤'),
  'UIRes/shop/Button_shop_02.png': small('sun'),
  'UIRes/shop/Button_shop_dear.png': small('stone'),
  'UIRes/shop/Button_shop_03.png': small('sky'),
  'UIRes/shop/Image_shop_01.png': words('使用', 'sky', 34),
  'UIRes/shop/Image_shop_03.png': picture(
    184,
    50,
    note(0, 0, 30, '使用中', { fill: TONES.leaf.ink, font: 'heavy' }),
  ),
  'UIRes/shop/Image_shop_04.png': picture(212, 280, cell(188, 252, 'chosen') + at(76, -110, doneTick(46))),
  'UIRes/shop/slot.png': picture(212, 280, cell(188, 252)),
  'UIRes/shop/coin.png': picture(40, 40, at(0, 0, coin(), 0.58)),
};

/** A golden key, its bow on top. */
const key = (): Svg =>
  at(0, 3, keyShape('#a85a06', 13)) +
  keyShape('#ffc233', 9) +
  line('M-11-31A13 13 0 0 1 2-41', '#fff3b8', 4.5);
const keyShape = (color: string, width: number): Svg =>
  line('M0-42A15 15 0 1 0 0-12A15 15 0 1 0 0-42M0-12V36M0 20H15M0 34H18', color, width);

/** Its head says which day it is. */
const dayCard = (width: number, state: 'plain' | 'special' | 'today', tone: ToneName): Picture =>
  picture(
    width + 20,
    240,
    cell(width, 216, state) +
      at(0, -82, slab(width - 44, 44, TONES[tone], { radius: 20, lip: 4, shadow: false })),
  );

export const sign: Record<string, Picture> = {
  'UIRes/qiandao/title.png': title('每日签到', 380),
  'UIRes/qiandao/Image_qiandao_02.png': videoWords('双倍领取', 'berry', 50),
  'UIRes/qiandao/card.png': dayCard(176, 'plain', 'sky'),
  'UIRes/qiandao/card_7.png': dayCard(568, 'special', 'grape'),
  'UIRes/qiandao/card_today.png': dayCard(176, 'today', 'berry'),
  'UIRes/qiandao/card_7_today.png': dayCard(568, 'today', 'berry'),
  'UIRes/qiandao/today.png': picture(120, 44, caption(0, 0, 30, '今天', { ink: TONES.berry.ink })),
  'UIRes/qiandao/prize.png': picture(150, 78, ribbon(120, 46, '大奖', 'berry')),
  'UIRes/qiandao/pile.png': picture(200, 120, at(0, 4, coins(3), 1.25)),
  'UIRes/qiandao/get.png': picture(72, 72, doneTick(58)),
  ...Object.fromEntries(
    Array.from({ length: 7 }, (_, i) => [
      `UIRes/qiandao/day_${i + 1}.png`,
      picture(120, 44, caption(0, 0, 30, `第${i + 1}天`, { ink: TONES[i < 6 ? 'sky' : 'grape'].ink })),
    ]),
  ),
};

export const fail: Record<string, Picture> = {
  'UIRes/fail/Image_fail_01.png': title('哎呀，掉下去了', 470),
  'UIRes/fail/Image_fail_02.png': videoWords('飞往下一站', 'berry', 42),
  'UIRes/fail2/Image_fail2_01.png': title('闯关失败', 380),
  'modify/jump/text.png': checkWords('看视频飞往下一站'),
  'modify/jump/text_tiaoguo.png': link('看视频飞往下一站'),
  'modify/fail/text.png': checkWords('看视频补满球'),
  'modify/fail/text_tianman.png': link('看视频补满球'),
  'common/text_2.png': videoWords('补满球', 'berry', 52),
};

/** A closed chest with golden bands. */
function chest(): Svg {
  const { berry, sun } = TONES;
  const edge = { stroke: berry.ink, strokeWidth: 4 };
  const lid = 'M-50 -4V-16C-50 -40-36 -46-24 -46H24C36 -46 50 -40 50 -16V-4Z';
  const band = (x: number): Svg =>
    shape(`M${x - 7} -45H${x + 7}V40H${x - 7}Z`, { fill: sun.bottom, stroke: sun.ink, strokeWidth: 3 });
  return (
    oval(0, 44, 54, 9, { fill: '#6b3a5a', opacity: 0.25 }) +
    box(0, 17, 92, 46, 9, { fill: down(berry.bottom, berry.lip), ...edge }) +
    shape(lid, { fill: down(berry.top, berry.bottom), ...edge }) +
    line('M-40 -20C-39 -32-32 -37-22 -37H20', '#fff', 4.5, { opacity: 0.55 }) +
    band(-28) +
    band(28) +
    box(0, -2, 100, 9, 4, { fill: sun.top, stroke: sun.ink, strokeWidth: 3 }) +
    box(0, 4, 26, 30, 8, { fill: down(sun.shine, sun.bottom), stroke: sun.ink, strokeWidth: 3.5 }) +
    disc(0, 1, 4, { fill: sun.ink }) +
    box(0, 7, 4, 9, 2, { fill: sun.ink })
  );
}

export const boxes: Record<string, Picture> = {
  'UIRes/baoxiang/title.png': title('宝箱房', 340),
  'UIRes/baoxiang/key.png': picture(74, 110, key()),
  'UIRes/baoxiang/keys.png': picture(330, 130, glass(310, 116, 0.5, 40)),
  'UIRes/repeat/text.png': picture(
    320,
    48,
    note(0, 0, 31, '打开九个宝箱就送你', { fill: TONES.grape.lip, font: 'heavy' }),
  ),
  'UIRes/baoxiang/close.png': picture(136, 136, cell(124, 120) + at(0, -2, chest())),
  'UIRes/baoxiang/open.png': picture(136, 136, cell(124, 120, 'today')),
  'UIRes/baoxiang/Image_baoxiang_03.png': videoWords('三把钥匙', 'berry', 46),
  'UIRes/add/Image_add_05.png': words('不用了', 'sky', 44),
};
