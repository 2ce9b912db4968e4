import { box, down, type Picture, picture } from '#content/picture';

/** Soft light that is stretched over whole screens: fewer colours would show as stripes. */
export const light: Record<string, Picture> = {
  /** Darkens what lies behind a pop-up. */
  'common/tips-01.png': picture(16, 16, box(0, 0, 20, 20, 0, { fill: '#5c1549', fillOpacity: 0.62 })),
  'end/flash.png': picture(16, 16, box(0, 0, 20, 20, 0, { fill: '#ffffff' })),
  /** Rises from the lower edge, so that what lies on it stays readable. */
  'home/floor.png': picture(8, 400, box(0, 0, 10, 400, 0, { fill: down(['#fff1f5', 0], ['#fff1f5', 0.86]) })),
  'result/wall.png': picture(8, 200, box(0, 0, 10, 200, 0, { fill: down('#51a5e5', '#8cc8f4') })),
};
