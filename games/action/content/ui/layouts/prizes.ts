import { differs, FULL, image, list, middle, point, seenOn, timeline } from '#content/layout';
import { type Design, design } from '../design';
import { fadeIn, heading, icon, item, large, opening, press, room, say, small, WHOLE } from './offerParts';
import { beckon, closeButton, dim, pictureAt, turning, turningLight } from './parts';

/** Offers that come back: every day, with keys, on a wheel. */
export const prizes: Record<string, Design> = {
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
      closeButton(620, -250, { name: 'btn_close' }),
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
      closeButton(560, -250, { name: 'btn_close', visible: false }),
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
    { timelines: { ...opening.timelines, anim_enter: fadeIn, t1: timeline('wait') } },
  ),
  TrySkin: design(
    WHOLE,
    [
      dim('bg'),
      image('light/rays.png', { ...middle(0, -130), name: 'haro', width: 820, height: 820 }),
      icon('icon', 0, -140, 240),
      press('btn_watch', 'video', '试用', 0, 64, 32),
      press('btn_try', 'sun', '试用', 0, 64),
      item('toggle_nogame', { ...middle(20, 160), name: 'btn_pay' }),
      press('btn_no', 'quiet', '不了，谢谢', 0, 244),
      closeButton(560, -250, { name: 'btn_close' }),
    ],
    {
      looks: { check_type: [seenOn('btn_watch', '0', '1'), seenOn('btn_try', '2')], oppo: [] },
      timelines: { t0: timeline('wait'), anim_enter: fadeIn },
    },
  ),
  GameCenter: design(
    WHOLE,
    [
      dim(),
      ...heading('更多好玩的', -248),
      list(
        { name: 'topList', direction: 'horizontal', ...middle(0, -128), width: 1300, height: 120 },
        item('item_gameBig', {}),
      ),
      list(
        {
          name: 'centerList',
          direction: 'vertical',
          columns: 5,
          ...middle(0, 124),
          width: 1250,
          height: 360,
        },
        item('item_gameBig', {}),
      ),
      closeButton(610, -250, { name: 'btn_close' }),
    ],
    { timelines: { anim_enter: fadeIn } },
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
