import { button, FULL, group, image, label, list, middle, timeline, track } from '#content/layout';
import type { LayoutNode } from '#engine/layout/schema';
import { COVER, captioned, page, popUp, shout, words } from './parts';

const CELL = { width: 206, height: 246 };

const backButton = button('uiTwo/fanhui.png', { var: 'btnBack', left: 20, top: 40 });

/** One row of cards, and below it how many of them the player has. */
const shelf = (name: string, cell: LayoutNode): LayoutNode[] => [
  list(
    { var: name, left: 10, right: 0, bottom: 130, height: CELL.height, direction: 'horizontal', spaceX: 8 },
    cell,
  ),
  image('ui/juese-xian.png', { centerX: -240, bottom: 66, width: 200 }),
  image('ui/juese-xian.png', { centerX: 240, bottom: 66, width: 200 }),
  shout('4/19 Unlock', 38, { var: 'lblUnlock', centerX: 0, bottom: 40, width: 280 }),
];

export const pets = page('PetView', [
  backButton,
  shout('', 84, { var: 'lblName', centerX: 0, top: 90 }),
  image('uiTwo/tips1.png', { centerX: 0, top: 214, mouseEnabled: false }),
  image(
    'ui/bg_txt.png',
    { var: 'imgNotAcquire', centerX: 0, centerY: 236, width: 320, height: 70, mouseEnabled: false },
    shout('尚未拥有', 34, { ...middle(0, 0), stroke: 0 }),
  ),
  ...shelf(
    'ListPet',
    group(
      { name: 'renderBox', ...CELL },
      image(
        'uiTwo/jiesuan-di.png',
        { var: 'btnPetBackdrop' },
        image('icon/npc0.png', {
          var: 'imgPetPicture',
          ...middle(0, -22),
          width: 160,
          height: 160,
          alpha: 0.5,
        }),
        image(
          'uiTwo/suo.png',
          { var: 'imgPetUnlock', ...middle(0, 84) },
          label('未解锁', { x: 46, y: 13, fontSize: 24, bold: true, color: '#ffffff' }),
        ),
        words('已解锁', 28, {
          var: 'lblAreUnlock',
          ...middle(0, 84),
          width: 180,
          color: '#1d8c43',
          visible: false,
        }),
        image('ui/juese-xuanzhong.png', { var: 'imgPitchOn', ...middle(0, 0), visible: false }),
      ),
    ),
  ),
]);

export const roles = page('RoleView', [
  backButton,
  // Whoever is chosen stands in the upper third.
  shout('', 84, { var: 'lblName', ...middle(0, 60) }),
  image('uiTwo/tips.png', { ...middle(0, 150), mouseEnabled: false }),
  ...shelf(
    'ListRole',
    group(
      { name: 'renderBox', ...CELL },
      image(
        'uiTwo/jiesuan-di.png',
        { var: 'btnRoleBackdrop' },
        image('icon/role0.png', { var: 'imgRolePicture', ...middle(0, -2), width: 176, height: 176 }),
        image('ui/juese-xuanzhong.png', { var: 'imgPitchOn', ...middle(0, 0), visible: false }),
      ),
    ),
  ),
]);

/** The end of a run. */
export const result = page(
  'ResultHighView',
  [
    image('uiTwo/paihang-di-2.png', { ...COVER, alpha: 0.5, blocksTouch: true }),
    group(
      { name: 'sum', ...FULL, anchorX: 0.5, anchorY: 0.5 },
      image('uiTwo/guang.png', { name: 'light', ...middle(0, -60), width: 820, height: 820 }),
      image('uiTwo/jiesuan-biaoti.png', { var: 'imgOver', ...middle(0, -300) }),
      image('uiTwo/jiesuan-zuigao.png', { var: 'imgHeadLine', ...middle(0, -300) }),
      shout('最高得分 8888', 50, { var: 'lblHighScore', ...middle(0, -130), width: 700 }),
      shout('分数 8888', 92, { var: 'lblScore', ...middle(0, 0), width: 740 }),
      captioned(
        'btnUnlock',
        { ...middle(0, 210), skin: 'uiTwo/anniu-2.png', visible: false },
        shout('关闭', 50, { ...middle(0, -7), strokeColor: '#0f5a30' }),
      ),
      button('uiTwo/jiesuan-paihang.png', { var: 'btnMessage', ...middle(0, 350), visible: false }),
      captioned(
        'btnShare',
        { ...middle(0, 230), skin: 'uiTwo/anniu-2.png' },
        shout('关闭', 50, { ...middle(0, -7), strokeColor: '#0f5a30' }),
      ),
    ),
  ],
  { open: popUp('sum'), shine: timeline('loop', track('light', 'rotation', { 0: 0, 360: 360 })) },
);

const tab = (name: string, skin: string, x: number): LayoutNode =>
  button(`ui/${skin}.png`, { var: name, ...middle(x, -420) });

/** A mini-game host draws the list of friends into the panel. */
export const rank = page('RankView', [
  image('ui/bg_mask.png', { ...COVER, alpha: 0.8, blocksTouch: true }),
  button('uiTwo/fanhui.png', { var: 'btnBack', left: 20, top: 40 }),
  image('uiTwo/paihang-biaoti.png', { centerX: 0, top: 60 }),
  image('ui/tanchuang-2.png', { ...middle(0, 20), width: 720, height: 860 }),
  tab('btnFriendRank', 'haoyou-2', -130),
  tab('btnGroupRank', 'qun-1', 130),
  group({ var: 'nodeList', ...middle(0, -10), width: 560, height: 640 }),
  button('ui/paihang-shangyiye.png', { var: 'btnPre', ...middle(-200, 360) }),
  button('ui/paihang-xiayiye.png', { var: 'btnNext', ...middle(200, 360) }),
  button(
    'uiTwo/anniu-2.png',
    { var: 'btnChallenge', ...middle(0, 520), visible: false },
    image('uiTwo/anniu_lijitiaozhan.png', middle(0, -6)),
  ),
]);
