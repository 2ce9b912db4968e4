import { type Animations, image, label, scale, timeline, track, view } from '#content/layout';
import type { LayoutNode, LayoutProps } from '#engine/layout/schema';

const WORD: LayoutProps = {
  x: 0,
  y: 0,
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
      ...scale(name, { 0: [0.4, 'backOut'], 6: 1 }),
      track(name, 'y', { 0: [0, 'sineOut'], 20: -130 }),
      track(name, 'alpha', { 12: 1, 20: 0 }),
    ]),
    // Coins come in rows: their words give way, or they would hide the road.
    track('PINK', 'x', { 0: [0, 'sineIn'], 20: -190 }),
  ),
};

/** A word that rises over the ball: blue for a checkpoint, pink for a coin. */
export const gameTip = view(
  { width: 720, height: 1280, mouseEnabled: false },
  [word('BLUE', 'UIRes/game/Image_game_07.png'), word('PINK', 'UIRes/game/Image_game_06.png')],
  rise,
);

/** The ball that flies to or from the lives column. */
export const propTip = view({ width: 60, height: 60, anchorX: 0.5, anchorY: 0.5, mouseEnabled: false }, [
  image('UIRes/shop/Image_shop_05.png', { var: 'iconImage', x: -82, y: -83 }),
]);
