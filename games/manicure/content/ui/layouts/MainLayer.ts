import {
  digits,
  FULL,
  group,
  image,
  label,
  list,
  middle,
  point,
  scale,
  screen,
  timeline,
  track,
} from '#content/layout';
import type { LayoutNode } from '#engine/layout/schema';
import { room, unseen } from './parts';

/** Hints lie right of the finger, where the thumb rests: tools follow the drag, not the spot. */
const THUMB = 226;

const bead = (number: number): LayoutNode[] => [
  ...(number > 1
    ? [image('play/thread.png', { name: `thread${number}`, ...point((number - 2) * 60 + 30, 0) })]
    : []),
];
const dot = (number: number): LayoutNode =>
  image('res/image/state1.png', {
    var: `img${number}`,
    name: `img${number}`,
    ...point((number - 1) * 60, 0),
  });

const cell = group(
  { width: 146, height: 212 },
  group(
    { name: 'card', ...middle(0, 8), width: 132, height: 172 },
    image('play/cell.png', middle(0, 2)),
    image('', { name: 'icon', ...middle(0, -4), width: 120, height: 156 }),
    image('play/video.png', { name: 'imgVideo', ...middle(0, 64) }),
    // The same heart as on the customer's bubble.
    image('play/heart.png', { name: 'wanted', ...middle(46, 62), visible: false }),
    image('play/chosen.png', { name: 'selectImg', ...middle(0, 0), visible: false }),
    digits('', 'plum', { name: 'porssTxt', visible: false }),
    group({ name: 'type', visible: false }),
  ),
);

/** Under the hand's finger tip lies the start of its way. */
const swipe = (box: string, hand: string, picture: string, from: number): LayoutNode =>
  group(
    { var: box, name: box, ...middle(THUMB, 0), width: 96, height: 380, visible: false, mouseEnabled: false },
    image(picture),
    image('play/hand.png', { var: hand, name: hand, x: 48, y: from, pivotX: 80, pivotY: 20 }),
  );

export const mainLayer = screen(
  'script/core/MainLayer',
  [
    group({ ...FULL, var: 'imgBg', name: 'imgBg' }),
    room(
      1180,
      group(
        {
          var: 'barBg',
          name: 'barBg',
          centerX: 0,
          top: 101,
          width: 396,
          height: 102,
          mouseEnabled: false,
        },
        image('play/header.png', middle(0, 0)),
        group(
          { var: 'pointbg', name: 'pointbg', x: 108, y: 34, width: 180, height: 0 },
          ...[1, 2, 3, 4].flatMap(bead),
          ...[1, 2, 3, 4].map(dot),
        ),
        image('play/bar.png', { var: 'progressBar', name: 'progressBar', x: 26, y: 71, width: 0 }),
      ),
      // The bubble's tail points to her.
      image('', { var: 'customer', name: 'customer', ...point(88, 152), mouseEnabled: false }),
      group(
        {
          var: 'taskBg',
          name: 'taskBg',
          ...point(112, 330),
          width: 160,
          height: 184,
          visible: false,
          mouseEnabled: false,
        },
        image('play/wish.png', middle(0, 0)),
        image('', { var: 'taskImg', name: 'taskImg', ...middle(0, 5), width: 118, height: 153 }),
        image('play/heart.png', middle(64, 68)),
      ),
      group(
        {
          var: 'taskPay',
          name: 'taskPay',
          ...point(112, 486),
          width: 150,
          height: 60,
          visible: false,
          mouseEnabled: false,
        },
        image('common/end-25.png', { ...middle(-42, 0), width: 52, height: 52 }),
        digits('+100', 'white', { name: 'coins', ...middle(28, 0) }),
      ),
      swipe('slipBg', 'imgHand2', 'play/down.png', 50),
      swipe('slipBg1', 'slipHand1', 'play/up.png', 330),
      group(
        { ...middle(THUMB, 0), width: 0, height: 0, name: 'hold', var: 'holdHint', mouseEnabled: false },
        image('play/ring.png', { var: 'imgRing', name: 'imgRing', ...point(0, 0), visible: false }),
        image('play/hand.png', { var: 'imgHand', name: 'imgHand', pivotX: 80, pivotY: 20, visible: false }),
      ),
      label('左右滑动工具！', { var: 'textTips', name: 'textTips', visible: false }),
      group(
        {
          var: 'selectNode',
          name: 'selectNode',
          left: 0,
          right: 0,
          bottom: 0,
          height: 372,
          visible: false,
          blocksTouch: true,
        },
        image('play/drawer.png', { var: 'listBg', name: 'listBg', left: 0, right: 0, top: -28, height: 600 }),
        group(
          { ...FULL, var: 'panel_select', name: 'panel_select' },
          image('res/image/item/title_2.png', { var: 'imgTitle', name: 'imgTitle', centerX: 0, top: 8 }),
          list(
            { var: 'list2', name: 'list2', left: 9, right: 0, top: 46, height: 212, direction: 'horizontal' },
            cell,
          ),
        ),
        unseen('btnOk'),
      ),
    ),
    unseen('btnReset'),
    unseen('btnComplete'),
  ],
  {
    ani2: timeline('wait', track('imgHand2', 'y', { 0: 50, 30: 330 })),
    ani3: timeline('wait', scale('taskBg', { 0: 1, 20: 0.9, 40: 1 })),
    ani4: timeline('wait', track('slipHand1', 'y', { 0: 330, 30: 50 })),
  },
);
