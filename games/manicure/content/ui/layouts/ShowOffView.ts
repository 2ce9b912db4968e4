import { button, digits, FULL, group, image, scale, screen, timeline, track } from '#content/layout';
import { purse, room, unseen } from './parts';

/** Comes in at this frame. */
const spring = (target: string, at: number) => scale(target, { 0: 0, [at]: [0, 'backOut'], [at + 9]: 1 });
/** The same for a button. Whoever taps before it can be seen means something else. */
const springButton = (target: string, at: number) => [
  ...spring(target, at),
  track(target, 'mouseEnabled', { 0: false, [at + 6]: true }),
];
const dawn = (target: string, at: number) => track(target, 'alpha', { 0: 0, [at]: 0, [at + 6]: 1 });

export const showOffView = screen(
  'script/core/ShowOffView',
  [
    group({ ...FULL, var: 'bg', name: 'bg', mouseEnabled: false }),
    room(
      1100,
      image('com/common_text_03.png', {
        name: 'title',
        var: 'title',
        centerX: 0,
        y: 150,
        anchorX: 0.5,
        mouseEnabled: false,
      }),
      purse(),
      unseen('goldBg'),
      // The customer and her words stay above the title: all below it belongs to the hand.
      image('', {
        var: 'customer',
        name: 'customer',
        right: 8,
        top: 24,
        width: 174,
        height: 179,
        anchorX: 0.5,
        anchorY: 0.5,
        mouseEnabled: false,
      }),
      image('end/thanks.png', {
        var: 'speech',
        name: 'speech',
        right: 170,
        top: 48,
        anchorX: 0.5,
        anchorY: 0.5,
        mouseEnabled: false,
      }),
      group({
        var: 'nailRoom',
        name: 'nailRoom',
        left: 0,
        right: 0,
        top: 312,
        bottom: 340,
        mouseEnabled: false,
      }),
      image('common/end-25.png', { var: 'bjjlsp', name: 'bjjlsp', x: 264, bottom: 338 }),
      digits('99', 'white', { var: 'scoreTxt', name: 'scoreTxt', x: 336, bottom: 346 }),
      button('com/common_btn_03.png', {
        var: 'adGetBtn',
        centerX: 0,
        bottom: 214,
        anchorX: 0.5,
        anchorY: 0.5,
      }),
      button('end/plain.png', { var: 'getBtn', centerX: 0, bottom: 130, anchorX: 0.5, anchorY: 0.5 }),
    ),
    // The hand is photographed, and the table makes way for the doily behind the flash.
    image('end/flash.png', { ...FULL, var: 'flash', mouseEnabled: false }),
  ],
  {
    ani1: timeline(
      'once',
      track('flash', 'alpha', { 0: 1, 3: [1, 'quadOut'], 14: 0 }),
      spring('title', 6),
      dawn('bjjlsp', 14),
      dawn('scoreTxt', 14),
      spring('customer', 10),
      spring('speech', 18),
      springButton('adGetBtn', 16),
      springButton('getBtn', 30),
    ),
  },
);
