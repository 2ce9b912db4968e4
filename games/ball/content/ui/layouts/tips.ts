import { type Animations, image, label, timeline, track, view } from '#content/layout';
import type { LayoutNode, LayoutProps } from '#engine/layout/schema';

const WORD: LayoutProps = {
  x: 192,
  y: 104,
  width: 400,
  height: 67,
  anchorX: 0.5,
  anchorY: 0.5,
  align: 'center',
  valign: 'middle',
  color: '#ffffff',
  fontSize: 30,
};

const word = (name: string, picture: string): LayoutNode => ({
  ...label('', { ...WORD, var: name }),
  children: [image(picture, { centerX: 0, centerY: 0 })],
});

const rise: Animations = {
  ani1: timeline(
    'once',
    ...['BLUE', 'PINK'].flatMap((name) => [
      track(name, 'y', { 0: 104, 20: -500, 40: -800, 60: -1000 }),
      track(name, 'x', { 0: 125 }),
    ]),
    track('PINK', 'alpha', { 0: 1, 60: 0 }),
    track('BLUE', 'alpha', { 40: 1, 60: 0 }),
  ),
};

/** A word that rises over the ball: blue for a checkpoint, pink for a coin. */
export const gameTip = view(
  { width: 720, height: 1280, mouseEnabled: false },
  [word('BLUE', 'UIRes/game/Image_game_07.png'), word('PINK', 'UIRes/game/Image_game_06.png')],
  rise,
);

/** The ball that flies to or from the lives column. */
export const propTip = view({ width: 60, height: 60, mouseEnabled: false }, [
  image('UIRes/shop/Image_shop_05.png', { var: 'iconImage', x: -82, y: -83 }),
]);
