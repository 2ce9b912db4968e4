import { FULL, group, image, panel, screen } from '#content/layout';
import type { LayoutNode } from '#engine/layout/schema';

/** The cover while something loads; the bar's fill is cut off at the width of `loadingImg`. */
export const loadingCover = (width: number): LayoutNode[] => [
  image('UIRes/load/sky.png', { centerX: 0, centerY: 0, width: 720, height: 1640 }),
  image('UIRes/load/logo.png', { centerX: 0, centerY: -330 }),
  image('UIRes/load/ball.png', { centerX: 0, centerY: -20, width: 420, height: 420 }),
  image(
    'UIRes/load/bar.png',
    { name: 'loading01', centerX: 0, bottom: 270 },
    panel(
      { var: 'loadingImg', x: 14, y: 16, width, height: 32, direction: 'none', mouseEnabled: false },
      image('UIRes/load/fill.png'),
    ),
  ),
];

export const frist = screen('script/PanelFrist', [
  group({ ...FULL, name: 'bg', blocksTouch: true }, ...loadingCover(0)),
]);
