import {
  button,
  digits,
  group,
  image,
  label,
  middle,
  point,
  safeArea,
  scale,
  timeline,
  track,
} from '#content/layout';
import { TONES } from '#content/picture';
import type { LayoutAnimation, LayoutNode, LayoutProps } from '#engine/layout/schema';
import { page, shout } from './parts';

/**
 * A pop-up's own middle; its parts move about it. It hangs right under the score, on phones of every height: the next
 * platform rises below it, and impatient players already measure the gap.
 */
const spot = (name: string, top: number): LayoutProps => ({
  var: name,
  centerX: 0,
  top,
  width: 0,
  height: 0,
  mouseEnabled: false,
});

const SMALLER: LayoutProps = { scaleX: 0.8, scaleY: 0.8 };

const splash = (name: string, skin: string, width: number, height: number): LayoutNode =>
  image(skin, { name, ...point(0, 0), width, height });

const smallPopUp = group(
  spot('nodeAnimSmall', 312),
  splash('burstSmall', 'ui/bao-xiao.png', 262, 175),
  shout('完美', 64, { var: 'lblMultiSmall', ...point(0, -22), strokeColor: TONES.sun.ink }),
  shout('+10', 46, { var: 'lblAddScoreSmall', ...point(0, 44), strokeColor: TONES.sun.ink }),
);

const comboPopUp = group(
  { ...spot('nodeAnimBig', 325), ...SMALLER },
  splash('burstBig2', 'ui/bao-da-2.png', 460, 312),
  splash('burstBig', 'ui/bao-da.png', 380, 250),
  // Written twice as large as it ends up: it comes from near the eye, and is to be sharp there.
  shout('连续猛击', 96, { name: 'combo', ...point(0, -50), strokeColor: TONES.berry.ink }),
  shout('X30', 68, { var: 'lblComboCount', ...point(0, 12), color: '#fff0a0', strokeColor: TONES.berry.ink }),
  shout('+60', 42, { var: 'lblAddScoreBig', ...point(0, 74), strokeColor: TONES.berry.ink }),
);

const petPopUp = group(
  { ...spot('nodeAnimPet', 335), ...SMALLER },
  splash('burstPet', 'ui/da-1.png', 460, 328),
  shout('猪', 70, { var: 'lblPetName', ...point(0, -60) }),
  shout('Be saved！', 42, { name: 'saved', ...point(0, 12) }),
  shout('base score +1', 32, { name: 'plusOne', ...point(0, 66) }),
);

/** Tools lie in a column, each with its name on its lower edge. The column is short: far platforms rise beside it. */
const slot = (prop: number, tag: number): LayoutNode =>
  group(
    { right: 14, top: 140 + prop * 124, width: 120, height: 128, mouseThrough: true },
    button(
      'ui/junei-daoju.png',
      { var: `btnProp${prop}` },
      image(`ui/prop_${prop}.png`, {
        var: `iconProp${prop}`,
        ...middle(0, -12),
        width: 84,
        height: 84,
        alpha: prop === 0 ? 1 : 0.5,
      }),
      image('ui/unlock_video.png', { var: `imgForbidden${prop}`, ...middle(0, -2), visible: prop > 0 }),
      image(
        'ui/junei-daoju02.png',
        middle(44, -48),
        label('88', {
          var: `lblPropCount${prop}`,
          width: 48,
          height: 46,
          align: 'center',
          valign: 'middle',
          fontSize: 24,
          bold: true,
          color: '#ffffff',
        }),
      ),
    ),
    image(`ui/tubiao-${tag}.png`, { var: `imgPropName${prop}`, centerX: 0, top: 84, mouseEnabled: false }),
  );

/** Along the upper edge. */
const counters = safeArea(
  {},
  group(
    { name: 'score', centerX: 0, top: 132, width: 0, height: 110, anchorY: 0.5, mouseEnabled: false },
    digits('8888', 'font_num_4', { var: 'lblScore', centerX: 0, top: 0 }),
  ),
  image(
    'ui/junei-fenshudi.png',
    { var: 'transHighScore', centerX: 0, top: 64, mouseEnabled: false },
    shout('最高得分：888', 28, { var: 'lblHighScore', ...middle(0, 0), width: 280, stroke: 0 }),
  ),
  group(
    { var: 'imgHighScore', centerX: 0, top: 92, width: 0, height: 0, mouseEnabled: false },
    image('ui/junei-zuigao-2.png', { name: 'light', ...point(0, 0), width: 420, height: 420 }),
    image('ui/junei-zuigao.png', { name: 'shuaxin', ...point(0, 0) }),
  ),
  group(
    { var: 'nodeProps', left: 0, right: 0, top: 0, bottom: 0, mouseThrough: true },
    slot(0, 3),
    slot(1, 1),
    slot(2, 2),
  ),
  image('ui/junei-chaoyue.png', { left: 12, top: 140, mouseEnabled: false }),
  group(
    { left: 12, top: 140, width: 150, height: 150, mouseEnabled: false },
    image('ui/white.png', { centerX: 0, centerY: -4 }),
    label('宠物数量', {
      ...middle(0, 4),
      width: 120,
      align: 'center',
      fontSize: 23,
      bold: true,
      color: '#8a4a2a',
    }),
    label('12/12', {
      var: 'lblPetNumber',
      ...middle(0, 32),
      width: 120,
      align: 'center',
      fontSize: 28,
      bold: true,
      color: '#5b2a3a',
    }),
  ),
);

const parts: LayoutNode[] = [
  safeArea({}, smallPopUp, comboPopUp, petPopUp),
  // It takes all touches that nothing else wants.
  image('ui/juese-xiaodi.png', {
    var: 'sprClickBg',
    x: -696,
    y: -89,
    width: 2251,
    height: 2000,
    alpha: 0,
  }),
  counters,
  image('ui/prop_0.png', {
    var: 'imgHintProp',
    ...middle(0, -330),
    width: 152,
    height: 152,
    mouseEnabled: false,
  }),
  image(
    'ui/NewHand.png',
    { var: 'imgGreedsHandHint', centerX: 0, bottom: 110, mouseEnabled: false },
    image('ui/quan.png', { name: 'hintRing', ...middle(-212, -38) }),
    image('ui/shou.png', { name: 'hintHand', ...middle(-196, 8) }),
  ),
  image(
    'uiTwo/bao-beishu.png',
    { var: 'nodeFlyMulti', ...point(0, 0), mouseEnabled: false },
    shout('x3', 44, { var: 'lblFlyMulti', ...middle(0, -2), width: 110, stroke: 0 }),
  ),
  image('uiTwo/help_pet.png', { var: 'nodeHelpTips', anchorY: 1, mouseEnabled: false }),
];

const film = (...tracks: Parameters<typeof timeline>[1][]): LayoutAnimation => ({
  ...timeline('wait', ...tracks),
  fps: 30,
});

export const run = page('GameView', parts, {
  // A finger comes down, stays as long as something grows, and lets go.
  hint: timeline(
    'loop',
    scale('hintHand', { 0: 1.12, 8: [1.12, 'quadIn'], 13: 0.94, 46: [0.94, 'quadOut'], 52: 1.12, 66: 1.12 }),
    scale('hintRing', { 0: 0.2, 12: 0.2, 46: 1.1, 54: [1.1, 'quadOut'], 60: 1.5, 66: 1.5 }),
    track('hintRing', 'alpha', { 0: 0, 12: 0, 14: 1, 46: 1, 56: 0, 66: 0 }),
  ),
  // The score takes the blow of a landing.
  ani_score: film(scale('score', { 0: 1, 3: [1.42, 'backOut'], 14: 1 })),
  // Words and points leave together, up into the score.
  bao_xiao_ani01: film(
    scale('burstSmall', { 0: [0, 'backOut'], 10: 1.2, 40: [1.2, 'backIn'], 48: 0 }),
    scale('lblMultiSmall', { 0: 0, 4: [0, 'backOut'], 15: 1 }),
    track('lblMultiSmall', 'y', { 0: -22, 36: [-22, 'quadIn'], 46: -96 }),
    track('lblMultiSmall', 'alpha', { 0: 0, 4: 0, 12: 1, 40: 1, 45: 0 }),
    track('lblAddScoreSmall', 'y', { 0: [80, 'quadOut'], 16: 44, 36: [44, 'quadIn'], 46: -30 }),
    track('lblAddScoreSmall', 'alpha', { 0: 0, 6: 0, 14: 1, 38: 1, 46: 0 }),
  ),
  bao_da_ani01: film(
    scale('burstBig', { 0: [0, 'backOut'], 12: 1, 52: [1, 'backIn'], 59: 0 }),
    scale('burstBig2', { 0: 0, 4: [0, 'backOut'], 17: 1, 55: [1, 'backIn'], 62: 0 }),
    track('burstBig2', 'rotation', { 0: -14, 62: 14 }),
    scale('combo', { 0: [1.5, 'quadIn'], 12: [0.55, 'quadOut'], 28: 0.5, 54: 0.5 }),
    track('combo', 'y', { 0: -10, 28: -50, 46: [-50, 'quadIn'], 56: -110 }),
    track('combo', 'alpha', { 0: 0, 6: 1, 49: 1, 54: 0 }),
    scale('lblComboCount', { 0: 0, 12: [0, 'backOut'], 25: 1 }),
    track('lblComboCount', 'y', { 0: 12, 46: [12, 'quadIn'], 56: -48 }),
    track('lblComboCount', 'alpha', { 0: 0, 12: 0, 18: 1, 48: 1, 53: 0 }),
    track('lblAddScoreBig', 'y', { 0: 100, 14: [100, 'quadOut'], 28: 70, 46: [70, 'quadIn'], 56: 10 }),
    track('lblAddScoreBig', 'alpha', { 0: 0, 14: 0, 28: 1, 48: 1, 56: 0 }),
  ),
  ani_imgHighScore: film(
    scale('light', { 0: [0, 'backOut'], 13: 1, 26: 1.15, 39: 0.95, 52: 1.1 }),
    track('light', 'rotation', { 0: 0, 70: 60 }),
    track('light', 'alpha', { 0: 1, 58: 1, 70: 0 }),
    scale('shuaxin', { 0: 0, 3: [0, 'backOut'], 15: 1 }),
    track('shuaxin', 'alpha', { 0: 1, 60: 1, 70: 0 }),
    track('transHighScore', 'alpha', { 0: 1, 6: 0, 60: 0, 70: 1 }),
  ),
  CWHJ_ani: film(
    scale('burstPet', { 0: [0, 'backOut'], 12: 1 }),
    track('burstPet', 'alpha', { 0: 1, 46: 1, 50: 0 }),
    scale('lblPetName', { 0: 0, 5: [0, 'backOut'], 17: 1 }),
    scale('saved', { 0: 0, 9: [0, 'backOut'], 21: 1 }),
    scale('plusOne', { 0: 0, 13: [0, 'backOut'], 25: 1 }),
    ...['lblPetName', 'saved', 'plusOne'].map((name) => track(name, 'alpha', { 0: 1, 46: 1, 50: 0 })),
  ),
});
