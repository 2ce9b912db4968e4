import { embed, FULL, group, image, label, middle, screen } from '#content/layout';
import { room } from './parts';

export const loadSceneView = screen('script/core/LoadSceneView', [
  image('loading/loading-01.jpg', { ...FULL, var: 'bg', blocksTouch: true }),
  room(
    1240,
    image('loading/plate.png', middle(0, -20)),
    image('loading/hand.png', middle(0, 262)),
    image('loading/floor.png', { left: -100, right: -100, bottom: -100, height: 620 }),
    image('loading/logo.png', { centerX: 0, top: 90 }),
    group(
      { centerX: 0, bottom: 260, width: 577, height: 50 },
      image('loading/loading-02.png'),
      image(
        'loading/loading-03.png',
        { var: 'progressBar', x: 6, y: 10, width: 0 },
        image('loading/brush.png', { name: 'brush', right: -62, centerY: 6, anchorX: 0.5, anchorY: 0.5 }),
      ),
    ),
    label('加载中...50%', {
      name: 'loadTxt',
      var: 'loadTxt',
      centerX: 0,
      bottom: 310,
      width: 260,
      height: 44,
      align: 'center',
      valign: 'middle',
      fontSize: 33,
      bold: true,
      color: '#ffffff',
      stroke: 7,
      strokeColor: '#7a2458',
    }),
    embed('sdkPref/privacy/ageBtn', { name: 'agBtn', x: 612, y: 114 }),
  ),
]);
