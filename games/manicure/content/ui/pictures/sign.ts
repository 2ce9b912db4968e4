import {
  at,
  blur,
  box,
  caption,
  coins,
  doneTick,
  type Picture,
  picture,
  rays,
  TONES,
} from '#content/picture';
import { banner, cell, link, main, PLUM, words } from './parts';

const DAY = [178, 214] as const;
const LAST = [570, 186] as const;

const today = (width: number, height: number): Picture =>
  picture(
    width + 40,
    height + 40,
    box(0, 0, width + 4, height + 4, 36, {
      fill: 'none',
      stroke: '#ff5c93',
      strokeWidth: 14,
      opacity: 0.5,
      filter: blur(6),
    }) + box(0, 0, width, height, 34, { fill: 'none', stroke: TONES.berry.bottom, strokeWidth: 7 }),
  );
const card = ([width, height]: readonly [number, number], more = ''): Picture =>
  picture(width + 8, height + 16, cell(width, height) + more);
/** Lies over what has been claimed. */
const veil = ([width, height]: readonly [number, number]): Picture =>
  picture(width, height, box(0, 0, width - 4, height - 4, 32, { fill: '#fff7fa', fillOpacity: 0.6 }));

/** The calendar. */
export const sign: Record<string, Picture> = {
  'sign/title.png': banner(400, '每日签到'),
  'sign/card.png': card(DAY),
  'sign/card_7.png': card(LAST, at(10, 2, rays(90, 12, '#ffd0df', 0.9))),
  'sign/today.png': today(...DAY),
  'sign/today_7.png': today(...LAST),
  'sign/veil.png': veil(DAY),
  'sign/veil_7.png': veil(LAST),
  'sign/done.png': picture(64, 64, doneTick(54)),
  ...Object.fromEntries(
    [1, 2, 3, 4, 5, 6, 7].map((day) => [
      `sign/day_${day}.png`,
      picture(100, 40, words(0, 0, 27, `第${day}天`)),
    ]),
  ),
  ...Object.fromEntries(
    ([1, 2, 3] as const).map((count) => [
      `sign/coins_${count}.png`,
      picture(140, 110, at(0, 0, coins(count), 1.16)),
    ]),
  ),
  'sign/claim.png': main(320, '领取'),
  'sign/plain.png': link('普通领取', 32),
  'common/tips-25.png': picture(300, 66, caption(0, -2, 46, '明天再来哦', { ink: PLUM, spacing: 2 })),
};
