import { button, digits, group, image, middle, screen } from '#content/layout';
import type { LayoutNode } from '#engine/layout/schema';
import { appear, clearRoom, closeButton, dim, frame, purse } from './parts';

const TOOL_DAYS = [2, 3, 7];
const COINS: Record<number, number> = { 1: 1, 4: 2, 5: 3, 6: 3 };

function day(number: number): LayoutNode {
  const last = number === 7;
  const tool = TOOL_DAYS.includes(number);
  const [width, height] = last ? [570, 186] : [178, 214];
  const ending = last ? '_7.png' : '.png';
  const [x, y] = last
    ? [0, 268]
    : [(((number - 1) % 3) - 1) * 196, -184 + Math.floor((number - 1) / 3) * 232];
  const size = last ? 166 : 122;
  return group(
    { name: `item${number}`, var: `item${number}`, ...middle(x, y), width, height },
    image(`sign/card${ending}`, middle(0, 2)),
    image(`sign/day_${number}.png`, { name: 'day', ...(last ? middle(-206, -56) : middle(0, -75)) }),
    image(tool ? '' : `sign/coins_${COINS[number]}.png`, {
      name: 'goldIcon',
      ...middle(last ? 10 : 0, last ? 0 : tool ? 16 : 4),
      ...(tool && { width: size, height: size }),
    }),
    digits('', 'plum', { name: 'gold', fontSize: 31, ...middle(0, 75) }),
    image(`sign/veil${ending}`, { name: 'sign_mask', ...middle(0, 0), visible: false }),
    image(`sign/today${ending}`, { name: 'today', ...middle(0, 0), visible: false }),
    image('sign/done.png', { name: 'gou', ...middle(width / 2 - 14, 14 - height / 2), visible: false }),
  );
}

export const uiSign = screen(
  'script/core/UISign',
  [
    dim({ var: 'bg', name: 'bg' }),
    clearRoom(
      1320,
      purse(),
      group(
        { var: 'frame', name: 'frame', ...middle(0, -60), width: 640, height: 806 },
        ...frame(640, 806, 'sign/title.png'),
        ...[1, 2, 3, 4, 5, 6, 7].map(day),
        closeButton('closeBtn', 640, 806),
        button('common/double.png', { var: 'getMoreBtn', ...middle(0, 503) }),
        button('sign/plain.png', { var: 'getBtn', ...middle(0, 609) }),
        image('common/tips-25.png', { name: 'sign-day-1', ...middle(0, 535), visible: false }),
      ),
    ),
  ],
  { ani1: appear('frame') },
);
