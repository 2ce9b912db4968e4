import {
  button,
  differs,
  embed,
  FULL,
  group,
  image,
  label,
  list,
  middle,
  point,
  seenOn,
  timeline,
  track,
} from '#content/layout';
import type { LayoutNode, LayoutProps } from '#engine/layout/schema';
import { COMMON } from '../../../framework/bindings/commonItems';
import { type Design, design } from '../design';
import { WIDE } from '../places';
import { beckon, box, closeButton, dim, entrance, pictureAt, turning, turningLight } from './parts';

const item = (name: keyof typeof COMMON.items, props: LayoutProps): LayoutNode =>
  embed(`${COMMON.path}/${name}`, props);

const WHOLE = { width: WIDE, height: 750 };
const INK = '#43366f';
const CAPTION: LayoutProps = {
  fontSize: 38,
  bold: true,
  color: '#ffffff',
  stroke: 6,
  strokeColor: '#4a2a7a',
};

/** Text around a place, as wide as it may get. */
const say = (name: string, text: string, x: number, y: number, props: LayoutProps = {}): LayoutNode =>
  label(text, {
    ...middle(x, y),
    name,
    width: 560,
    height: 60,
    align: 'center',
    valign: 'middle',
    bold: true,
    color: INK,
    fontSize: 32,
    ...props,
  });

const press = (
  name: string,
  look: 'sun' | 'video' | 'quiet',
  text: string,
  x: number,
  y: number,
  fontSize = 38,
): LayoutNode =>
  button(`offer/${look}.png`, {
    ...middle(x, y),
    name,
    text,
    ...CAPTION,
    fontSize,
    ...(look === 'quiet' && { fontSize: 30, stroke: 0 }),
  });

const heading = (text: string, y: number): LayoutNode[] => [
  image('offer/ribbon.png', middle(0, y)),
  say('', text, 0, y - 6, { color: '#ffffff', fontSize: 44, stroke: 7, strokeColor: '#841543' }),
];

const large = (width: number, title: string, ...children: LayoutNode[]): LayoutNode =>
  box(width, 670, image('menu/panel.png', { width }), ...heading(title, -270), ...children);
const small = (width: number, title: string, ...children: LayoutNode[]): LayoutNode =>
  box(width, 590, image('menu/smallPanel.png', { width }), ...heading(title, -230), ...children);

const icon = (name: string, x: number, y: number, size = 130): LayoutNode =>
  image('offer/coin.png', { ...middle(x, y), name, width: size, height: size });
/** A part of the layout that code never touches. */
const room = (...names: string[]): LayoutNode[] => names.map((name) => group({ name }));

const opening = { timelines: { arrive: entrance() } };

const overlays: Record<string, Design> = {
  CommonToast: design({ ...WHOLE, mouseEnabled: false }, [
    group({ ...middle(0, -190), name: 'toast', width: 1, height: 1 }),
  ]),
  view_toast: design(
    { width: 620, height: 92, anchorX: 0.5, anchorY: 0.5, mouseEnabled: false },
    [image('offer/glass.png'), say('toast_str', '', 0, 0, { color: '#ffffff', fontSize: 30, width: 580 })],
    {
      timelines: {
        show: timeline('wait', track('', 'alpha', { 0: 0, 3: 1, 44: 1, 52: 0 })),
      },
    },
  ),
  CommonLoad: design(WHOLE, [
    group({ ...FULL, name: 'big_bg' }, dim()),
    group({ ...FULL, name: 'small_bg', blocksTouch: true }, image('offer/glass.png', middle(0, 40))),
    item('view_load', { ...middle(0, 0), name: 'load' }),
  ]),
  view_load: design(
    { width: 600, height: 200 },
    [
      image('offer/wait.png', { ...middle(0, -46), name: 'sign' }),
      say('text_load', '', 0, 40, { color: '#ffffff' }),
    ],
    { timelines: { rotate: timeline('loop', track('sign', 'rotation', { 0: 0, 24: 360 })) } },
  ),
  CommonLockScreen: design(WHOLE, [group({ ...FULL, name: 'bg', blocksTouch: true })]),
  FlyPanel: design({ ...WHOLE, mouseEnabled: false }, room('test')),
  view_fly_coin: design({ width: 80, height: 80, anchorX: 0.5, anchorY: 0.5 }, [
    image('offer/coin.png', { name: 'icon', width: 80, height: 80 }),
  ]),
};

const night = image('menu/night.png', { ...FULL, blocksTouch: true });
const ads: Record<string, Design> = {
  FakeBanner_V: design({ ...WHOLE, mouseEnabled: false }, [
    group(
      { left: 0, right: 0, bottom: 0, height: 60, name: 'banner' },
      image('menu/night.png', FULL),
      say('', '横幅广告', 0, 0, { color: '#ffffff', fontSize: 24 }),
    ),
  ]),
  FakeRewardVideo: design(WHOLE, [
    night,
    say('', '激励视频', 0, -120, { color: '#ffffff', fontSize: 64, height: 90 }),
    press('btn_reward', 'sun', '看完了', -190, 80),
    press('btn_skip', 'quiet', '跳过', 190, 80),
  ]),
  FakeInterstital: design(WHOLE, [
    night,
    say('', '插屏广告', 0, -60, { color: '#ffffff', fontSize: 64, height: 90 }),
    closeButton(560, -260, { name: 'btn_close' }),
  ]),
  ImageBanner: design({ ...WHOLE, mouseEnabled: true }, [
    group(
      { ...middle(0, 0), centerY: undefined, bottom: 0, width: 720, height: 130, name: 'bg' },
      image('menu/night.png', FULL),
      image('', { x: 0, y: 0, width: 720, height: 130, name: 'img_banner' }),
      image('', { x: 0, y: 0, width: 1, height: 1, name: 'img_icon', visible: false }),
      image('', { x: 8, y: 96, width: 56, height: 28, name: 'img_adnotice' }),
      button('menu/close.png', { ...point(690, 28), name: 'btn_close', scaleX: 0.5, scaleY: 0.5 }),
    ),
  ]),
};

/** Buttons that several offers share. */
const controls: Record<string, Design> = {
  btn_double_get: design({ skin: 'offer/video.png', text: '领取', ...CAPTION }, [], {
    looks: {
      btn_type: [
        differs('', 'skin', ['offer/video.png', 'offer/sun.png', 'offer/sun.png', 'offer/sun.png']),
        differs('', 'text', ['领取', '分享', '领取', '领取']),
      ],
      bg_type: [],
    },
  }),
  btn_normal0: design({ skin: 'offer/video.png', text: '领取', ...CAPTION }, [], {
    looks: {
      ad: [
        differs('', 'skin', ['offer/sun.png', 'offer/video.png']),
        differs('', 'text', ['不用了', '领取']),
      ],
    },
  }),
  btn_toggle_01: design({ skin: 'set/musicOff.png' }, [], {
    looks: { c1: [differs('', 'alpha', [0.5, 1])] },
  }),
  btn_toggle_02: design(
    {
      width: 320,
      height: 60,
      text: '看视频，奖励更多',
      fontSize: 28,
      bold: true,
      color: INK,
      blocksTouch: true,
    },
    [image('menu/check.png', { x: -30, y: 2 }), image('menu/tick.png', { x: -30, y: 2, name: 'tick' })],
    { looks: { selected: [seenOn('tick', '1')] } },
  ),
  tog_key: design({ skin: 'offer/key.png' }, [], {
    looks: { select: [differs('', 'skin', ['offer/keyGone.png', 'offer/key.png'])] },
  }),
  tog_progress: design({ skin: 'offer/undone.png' }, [], {
    looks: { select: [differs('', 'skin', ['offer/undone.png', 'offer/done.png'])] },
  }),
};

const ends: Record<string, Design> = {
  CommonOneMore: design(WHOLE, [dim(), item('view_one_more', { ...middle(0, 0), name: 'view' })], {
    timelines: { arrive: entrance('view') },
  }),
  view_one_more: design({ width: 860, height: 590 }, [
    small(
      860,
      '再来一份',
      closeButton(366, -226, { name: 'btn_close' }),
      icon('icon', -90, -70),
      say('text_value', '+300', 90, -70, { width: 260, fontSize: 56, height: 80 }),
      press('btn_normal_get', 'sun', '收下', -170, 130),
      press('btn_double_get', 'video', '双倍', 170, 130),
    ),
  ]),
  CommonEndShare: design(WHOLE, [dim(), item('view_endshare', { ...middle(0, 0), name: 'view' })], {
    timelines: { arrive: entrance('view') },
  }),
  view_endshare: design(
    { width: 860, height: 590 },
    [
      small(
        860,
        '分享精彩',
        say('text_info', '', 0, -144, { width: 700 }),
        icon('icon_reward', -80, -44, 110),
        say('text_reward', 'x500', 90, -44, { width: 240, fontSize: 56, height: 80 }),
        item('btn_double_get', { ...middle(0, 74), name: 'btn_share' }),
        press('btn_nothanks', 'quiet', '不用了，谢谢', 0, 172),
      ),
    ],
    { timelines: { anim_enter: timeline('wait') } },
  ),
  CommonEndReward: design(
    WHOLE,
    [
      dim(),
      small(
        860,
        '过关奖励',
        say('text_str', '干得漂亮！', 0, -144),
        icon('icon_reward', -80, -44, 110),
        say('text_add', '+30', 80, -44, { width: 240, fontSize: 56, height: 80 }),
        item('btn_toggle_02', { ...middle(10, 50), name: 'btn_toggle_check' }),
        item('btn_double_get', { ...middle(0, 148), name: 'btn_get' }),
      ),
      ...room('__bottomgames', '__nativeinpage', '__endSG'),
    ],
    { timelines: { ...opening.timelines, anim_enter: timeline('wait') } },
  ),
  CommonEndLose: design(
    WHOLE,
    [
      dim(),
      small(
        860,
        '差一点点',
        image('offer/star.png', middle(0, -90)),
        say('text_str', '再试一次就成功了', 0, 40),
        press('btn_no', 'sun', '重新开始', -170, 150),
        press('btn_watchad', 'video', '继续', 170, 150),
      ),
      ...room('__othergames', '__wxSG'),
    ],
    { looks: { c1: [] }, timelines: { ...opening.timelines, anim_enter: timeline('wait') } },
  ),
  CommonUnlockProgress: design(
    WHOLE,
    [
      dim('bg'),
      turningLight(0, -80, 820),
      image('offer/gift.png', { ...middle(0, -90), name: 'icon_bg', width: 280, height: 280 }),
      say('text_progress', '0%', 0, 100, { color: '#ffffff', fontSize: 60, height: 90 }),
      item('btn_double_get', { ...middle(0, 210), name: 'btn_get' }),
      press('btn_nothanks', 'quiet', '不用了，谢谢', 0, 310),
    ],
    {
      looks: { check_state: [] },
      timelines: {
        shine: turning(),
        show_close: timeline('wait', track('btn_nothanks', 'alpha', { 0: 0, 30: 0, 36: 1 })),
      },
    },
  ),
  CommonOffline: design(
    WHOLE,
    [
      dim(),
      large(
        860,
        '欢迎回来',
        say('text_offline_time', '', 0, -170),
        say('text_max_offline_time', '', 0, -120, { fontSize: 24, color: '#8a7fae' }),
        group(
          { ...middle(0, -20), width: 600, height: 160, name: 'view_scale' },
          icon('icon', -90, 0),
          say('text_value', '', 90, 0, { width: 300, fontSize: 56, height: 80 }),
        ),
        press('btn_double_get', 'video', '', 0, 110),
        press('btn_nothanks', 'quiet', '直接收下', 0, 214),
      ),
    ],
    { timelines: { ...opening.timelines, t0: timeline('wait') } },
  ),
  CommonSet: design(WHOLE, [dim(), item('view_set', { ...middle(0, 0), name: 'view' })], {
    timelines: { arrive: entrance('view') },
  }),
  view_set: design({ width: 740, height: 590 }, [
    small(
      740,
      '设置',
      closeButton(304, -226, { name: 'btn_close' }),
      item('btn_toggle_01', { ...middle(-110, 0), name: 'toggle_music', skin: 'set/music.png' }),
      item('btn_toggle_01', { ...middle(110, 0), name: 'toggle_shake', skin: 'set/shake.png' }),
    ),
  ]),
};

const prizes: Record<string, Design> = {
  CommonSign2: design(
    WHOLE,
    [
      dim(),
      large(
        1240,
        '七天好礼',
        closeButton(556, -250, { name: 'btn_close' }),
        list(
          { name: 'dayList', direction: 'none', columns: 7, ...middle(0, -50), width: 1050, height: 212 },
          item('SignItem', {}),
        ),
        press('btn_nornalRwd', 'sun', '', -190, 170),
        press('btn_videoRwd', 'video', '全都要', 190, 170),
        say('signed', '明天再来吧', 0, 170),
      ),
    ],
    {
      looks: {
        isSigned: [seenOn('btn_nornalRwd', '0'), seenOn('btn_videoRwd', '0'), seenOn('signed', '1')],
      },
      ...opening,
    },
  ),
  SignItem: design(
    { width: 150, height: 212 },
    [
      image('offer/day.png', { name: 'bg1' }),
      ...room('d7'),
      say('day', '', 0, -72, { width: 140, fontSize: 26 }),
      icon('icon', 0, -6, 84),
      say('title', '', 0, 66, { width: 140, fontSize: 22 }),
    ],
    {
      looks: {
        type: [],
        state: [differs('bg1', 'skin', ['offer/day.png', 'offer/today.png', 'offer/taken.png'])],
      },
    },
  ),
  CommonRoll: design(
    WHOLE,
    [
      dim(),
      item('view_roll_bg', { ...middle(-230, -20), name: 'view_roll', scaleX: 0.9, scaleY: 0.9 }),
      image('offer/pointer.png', { ...middle(-230, -266), name: 'pointer' }),
      item('btn_double_get', { ...middle(350, 60), name: 'btn_roll' }),
      say('', '幸运转盘', 350, -120, {
        color: '#ffffff',
        fontSize: 64,
        height: 90,
        stroke: 9,
        strokeColor: '#841543',
      }),
      closeButton(620, -260, { name: 'btn_close' }),
      item('rewardPannel', { ...FULL, name: 'rewardPannel', visible: false }),
      ...room('__nativeinpage'),
    ],
    { timelines: { call: beckon('btn_roll') } },
  ),
  view_roll_bg: design({ width: 560, height: 560 }, [
    image('offer/wheel.png'),
    // Against the way the wheel turns: each turn of a field's width brings the next one to the pointer.
    ...Array.from({ length: 8 }, (_, i) => {
      const angle = (-i * Math.PI) / 4;
      return item('view_item_roll', {
        ...point(280 + Math.sin(angle) * 176, 280 - Math.cos(angle) * 176),
        rotation: -i * 45,
        name: `item_${i + 1}`,
      });
    }),
  ]),
  view_item_roll: design({ width: 150, height: 130 }, [
    say('text_title', '', 0, -40, { width: 150, fontSize: 22, height: 36 }),
    icon('icon', 0, 22, 74),
  ]),
  rewardPannel: design(
    WHOLE,
    [
      dim(),
      turningLight(0, -60, 800),
      image('offer/gift.png', { ...middle(0, -90), name: 'img', width: 200, height: 200 }),
      say('txt_reward', '', 0, 70, { color: '#ffffff', fontSize: 48, height: 70 }),
      press('btn_get', 'sun', '收下', 0, 190),
      closeButton(560, -260, { name: 'btn_close', visible: false }),
    ],
    { looks: { c1: [] }, timelines: { t0: turning() } },
  ),
  BonusBox: design(
    WHOLE,
    [
      dim('bg'),
      large(
        1100,
        '九个宝箱',
        closeButton(486, -250, { name: 'btn_close' }),
        list(
          { name: 'boxList', direction: 'none', columns: 3, ...middle(-250, 20), width: 396, height: 354 },
          item('BonusItem', {}),
        ),
        list(
          { name: 'keyList', direction: 'none', columns: 3, ...middle(240, -110), width: 192, height: 90 },
          item('tog_key', {}),
        ),
        say('txt_count', '', 240, -30, { width: 420, fontSize: 28 }),
        item('btn_toggle_02', { ...middle(250, 60), name: 'tog', text: '看视频，再拿三把' }),
        item('btn_normal0', { ...middle(240, 160), name: 'btn_ad' }),
      ),
    ],
    {
      looks: { canclose: [] },
      timelines: { ...opening.timelines, t1: timeline('wait'), delay: timeline('wait') },
    },
  ),
  BonusItem: design(
    { width: 132, height: 118, blocksTouch: true },
    [
      image('offer/box.png', { name: 'cell' }),
      image('offer/closed.png', { ...point(66, 56), name: 'lock' }),
      image('offer/coin.png', { ...point(66, 44), name: 'icon', width: 56, height: 56, visible: false }),
      say('title', '', 0, 36, { width: 124, fontSize: 20, height: 30 }),
      pictureAt('offer/mark.png', 106, 22, { name: 'adicon' }),
    ],
    {
      looks: {
        ad: [seenOn('adicon', '1')],
        isclicked: [
          seenOn('icon', '1'),
          seenOn('lock', '0'),
          differs('cell', 'skin', ['offer/box.png', 'offer/opened.png']),
        ],
      },
    },
  ),
  ExSkin: design(
    WHOLE,
    [
      dim(),
      small(
        860,
        '限定皮肤',
        closeButton(366, -226, { name: 'btn_close' }),
        icon('icon', 0, -100, 150),
        list(
          { name: 'list_pro', direction: 'none', columns: 3, ...middle(0, 8), width: 180, height: 60 },
          item('tog_progress', {}),
        ),
        item('btn_toggle_02', { ...middle(10, 62), name: 'tog', text: '看三个视频就归你' }),
        item('btn_normal0', { ...middle(0, 150), name: 'btn_ad' }),
      ),
    ],
    { timelines: { ...opening.timelines, anim_enter: timeline('wait'), t1: timeline('wait') } },
  ),
  TrySkin: design(
    WHOLE,
    [
      dim('bg'),
      image('light/rays.png', { ...middle(0, -90), name: 'haro', width: 820, height: 820 }),
      icon('icon', 0, -120, 240),
      press('btn_watch', 'video', '试用', 0, 90, 32),
      press('btn_try', 'sun', '试用', 0, 90),
      group(
        { ...middle(0, 178), width: 320, height: 60 },
        item('tog_key', { ...middle(-110, 0), name: 'btn_pay', scaleX: 0.6, scaleY: 0.6 }),
        say('', '试用新皮肤', 30, 0, { color: '#ffffff', width: 240, fontSize: 28 }),
      ),
      press('btn_no', 'quiet', '不了，谢谢', 0, 260),
      closeButton(560, -260, { name: 'btn_close' }),
    ],
    {
      looks: { check_type: [seenOn('btn_watch', '0', '1'), seenOn('btn_try', '2')], oppo: [] },
      timelines: { t0: timeline('wait'), anim_enter: timeline('wait') },
    },
  ),
  GameCenter: design(
    WHOLE,
    [
      dim(),
      ...heading('更多好玩的', -284),
      list(
        { name: 'topList', direction: 'horizontal', ...middle(0, -160), width: 1300, height: 120 },
        item('item_gameBig', {}),
      ),
      list(
        {
          name: 'centerList',
          direction: 'vertical',
          columns: 5,
          ...middle(0, 120),
          width: 1250,
          height: 400,
        },
        item('item_gameBig', {}),
      ),
      closeButton(640, -280, { name: 'btn_close' }),
    ],
    { timelines: { anim_enter: timeline('wait') } },
  ),
  item_gameBig: design({ width: 250, height: 120, blocksTouch: true }, [
    image('offer/game.png'),
    item('view_game_icon', { x: 20, y: 18, name: 'icon' }),
    say('title', '', 44, -16, { width: 140, fontSize: 19, height: 36 }),
    say('player', '', 46, 18, { width: 130, fontSize: 18, height: 30, color: '#8a7fae' }),
    pictureAt('offer/red.png', 224, 24, { name: 'red' }),
  ]),
  view_game_icon: design({ width: 80, height: 80 }, [
    ...room('mask'),
    image('offer/star.png', { name: 'icon', width: 80, height: 80 }),
  ]),
};

export const offers: Record<string, Design> = { ...overlays, ...ads, ...controls, ...ends, ...prizes };
