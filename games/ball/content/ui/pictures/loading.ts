import { barFill, barTrack, logo, type Picture, picture } from '#content/picture';
import { ballPhoto } from './skins';

/** What shows while the game loads. */
export const loading: Record<string, Picture> = {
  'UIRes/load/logo.png': picture(640, 200, logo(0, -8, 112, '滚球大冒险')),
  'UIRes/load/ball.png': picture(300, 300, ballPhoto(1, 300)),
  'UIRes/load/bar.png': picture(520, 64, barTrack(511, 44)),
  'UIRes/load/fill.png': picture(493, 32, barFill(493, 32, 'sun')),
};
