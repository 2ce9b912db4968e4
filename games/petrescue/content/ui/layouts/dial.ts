import { button, image, label, middle } from '#content/layout';
import type { LayoutNode, LayoutProps } from '#engine/layout/schema';
import { COVER, page } from './parts';

const SIZE = 545;
const CENTRE = -70;

const onWheel = (slice: number, radius: number): LayoutProps => {
  const angle = (slice * Math.PI) / 3;
  return {
    ...middle(Math.round(Math.sin(angle) * radius), Math.round(-Math.cos(angle) * radius)),
    rotation: slice * 60,
  };
};

const prize = (slice: number): LayoutNode[] => [
  label('x5', {
    var: `lblPrize${slice}`,
    ...onWheel(slice, 94),
    width: 80,
    height: 44,
    align: 'center',
    valign: 'middle',
    fontSize: 38,
    bold: true,
    color: '#8f3d04',
  }),
  image('ui/prop_0.png', { var: `imgPrize${slice}`, ...onWheel(slice, 176), width: 116, height: 116 }),
];

const spin = (name: string, x: number, body: string, words: string): LayoutNode =>
  button(
    `uiTwo/${body}.png`,
    { var: name, x, anchorX: 0.5, centerY: 380, anchorY: 0.5 },
    image(`uiTwo/${words}.png`, middle(0, -6)),
  );

export const dial = page('DialDialog', [
  image('ui/dialMask.png', { ...COVER, alpha: 0.7, blocksTouch: true }),
  image(
    'uiTwo/dialBgF.png',
    { var: 'imgDialBg', ...middle(0, CENTRE), width: SIZE, height: SIZE },
    ...[0, 1, 2, 3, 4, 5].flatMap(prize),
  ),
  spin('btnShare', 210, 'btnyellow', 'txt_qzcj'),
  spin('btnVideo', 540, 'btngreen', 'txt_spcj'),
  // Its ring stands 20 lower than its own middle.
  image(
    'uiTwo/dialBg.png',
    { ...middle(0, CENTRE - 20), mouseThrough: true },
    image('uiTwo/dialTitle.png', middle(0, -402)),
    button('uiTwo/guanbi.png', { var: 'btnClose', ...middle(286, -300) }),
  ),
]);
