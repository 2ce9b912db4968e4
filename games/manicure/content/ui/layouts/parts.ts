/** What the screens share. */
import {
  button,
  digits,
  embed,
  FULL,
  group,
  image,
  middle,
  point,
  safeArea,
  scale,
  script,
  timeline,
  track,
  view,
} from '#content/layout';
import type { LayoutAnimation, LayoutNode, LayoutProps } from '#engine/layout/schema';

/** Darkens the salon and keeps touches from it. */
export const dim = (props: LayoutProps = {}): LayoutNode =>
  image('common/tips-01.png', { ...FULL, blocksTouch: true, ...props });

/** A banner lies over this much of the lower edge as soon as the home screen has opened. */
const BANNER = 96;

/** Keeps clear of notches; what needs more room than there is gets smaller. */
export const room = (minHeight: number, ...children: LayoutNode[]): LayoutNode =>
  safeArea({ minWidth: 720, minHeight }, ...children);

/** The same, and clear of the banner. */
export const clearRoom = (minHeight: number, ...children: LayoutNode[]): LayoutNode =>
  room(minHeight + BANNER, group({ ...FULL, bottom: BANNER, name: 'clear' }, ...children));

/** The coin counter. Coins fly to this place on every screen that pays. */
export const purse = (): LayoutNode => embed('commonUI/prefab/GoldSp', { name: 'GoldSp', x: 20, y: 90 });

/** Its upper left corner is that of its coin. */
export const goldSp = view({ name: 'GoldSp', width: 190, height: 56 }, [
  image('prefab/1-04.png', { name: 'bg', x: -16, y: -14, width: 206 }),
  image('prefab/1-03.png', { name: 'icon', ...point(28, 28) }),
  digits('0', 'plum', { name: 'txt', x: 118, centerY: 1, anchorX: 0.5, anchorY: 0.5 }),
  script('script/core/GoldSp'),
]);

/** A frame of any size around 0, 0 of its parent's middle, with its title on the upper edge. */
export const frame = (width: number, height: number, title: string): LayoutNode[] => [
  image('common/panel.png', { ...middle(0, 0), width, height }),
  image(title, middle(0, 10 - height / 2)),
];

/** On the frame's upper right corner. */
export const closeButton = (name: string, width: number, height: number): LayoutNode =>
  button('common/game-40.png', { ...middle(width / 2 - 24, 26 - height / 2), var: name });

/** A panel's entrance. */
export const appear = (target: string): LayoutAnimation =>
  timeline('once', scale(target, { 0: [0.86, 'backOut'], 6: 1 }), track(target, 'alpha', { 0: 0, 4: 1 }));

/** A node that only code speaks of. */
export const unseen = (name: string, ...children: LayoutNode[]): LayoutNode =>
  group({ var: name, name, visible: false }, ...children);
