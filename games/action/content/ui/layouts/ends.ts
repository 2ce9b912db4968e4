import {
  button,
  differs,
  digits,
  FULL,
  group,
  image,
  middle,
  point,
  scale,
  seenOn,
  timeline,
  track,
} from '#content/layout';
import type { LayoutKey, LayoutNode, LayoutTrack } from '#engine/layout/schema';
import { type Design, design } from '../design';
import { SAFE, spot, WIDE } from '../places';
import { FIELDS, PLAIN_REWARD, REACH } from '../wheel';
import { item } from './item';
import { beckon, box, closeButton, dim, entrance, pictureAt, turning, turningLight } from './parts';

/** Frames that the needle takes from one side to the other. */
const SWING = 34;

/** When the swinging needle comes over each field, on its way there and back. */
const visits: [frame: number, field: number][] = (() => {
  const there = FIELDS.map((_, field): [number, number] => [
    (Math.acos(1 - (2 * field) / FIELDS.length) / Math.PI) * SWING,
    field,
  ]);
  const back = FIELDS.map((_, i): [number, number] => [there[i][0] + SWING, FIELDS.length - 1 - i]);
  return [...there, ...back.slice(1)];
})();

const steps = (
  target: string,
  property: string,
  value: (field: number) => LayoutKey['value'],
): LayoutTrack => ({
  target,
  property,
  keys: visits.map(([frame, field]) => ({ frame, value: value(field), ease: 'step' })),
});

/** The needle, the field that lights up and the sum above it come from one swing. */
const swinging = timeline(
  'loop',
  track('arrow', 'rotation', {
    0: [-REACH, 'sineInOut'],
    [SWING]: [REACH, 'sineInOut'],
    [SWING * 2]: -REACH,
  }),
  steps('coinTxt', 'text', (field) => `x${FIELDS[field] * PLAIN_REWARD}`),
  FIELDS.map((_, i) => steps(`field${i}`, 'visible', (field) => field === i)),
);

const dizzy = Array.from({ length: 5 }, (_, i) => `dizzy${i}`);
const confetti = Array.from({ length: 28 }, (_, i) => ({
  name: `confetto${i}`,
  x: 40 + ((i * 379) % 1390),
  start: (i * 17) % 60,
}));

/** Falls for ever, each at its own time. */
const fall = timeline(
  'loop',
  confetti.flatMap(({ name, start }) => {
    const from = -60 - start * 9;
    return [
      track(name, 'y', { 0: from, 96: from + 1500 }),
      track(name, 'rotation', { 0: 0, 96: 540 + start * 6 }),
    ];
  }),
);

const wayBack = (x: number): LayoutNode[] => [
  button('menu/home.png', { ...middle(x, 0), centerY: undefined, bottom: 20, name: 'returnBtn' }),
];

/** The purse, and under it what the fortune suit has earned. */
const suitPay = [
  item('goldbar', { name: 'goldbar', right: SAFE, top: 16 }),
  group(
    { name: 'suitPay', right: SAFE, top: 96, width: 300, height: 64, visible: false },
    image('end/suitPay.png'),
    digits('', 'gold', { ...point(226, 32), name: 'suitCoins', fontSize: 36 }),
  ),
];

export const ends: Record<string, Design> = {
  SettlementView: design(
    { width: WIDE, height: 750 },
    [
      dim(),
      turningLight(268, -90, 1100),
      image('end/done.png', { ...middle(0, 0), centerY: undefined, top: 12 }),
      item('goldbar', { name: 'goldBar', right: SAFE, top: 16 }),
      group(
        { ...middle(-250, -20), name: 'wheel', width: 620, height: 380 },
        image('end/fan.png'),
        ...FIELDS.map((_, i) => image(`end/field${i}.png`, { name: `field${i}`, visible: false })),
        item('arrow', { ...point(310, 340), name: 'arrow' }),
        pictureAt('end/hub.png', 310, 340),
      ),
      image('end/coins.png', { ...middle(134, -102), scaleX: 1.5, scaleY: 1.5 }),
      digits('x300', 'coin', { ...middle(340, -102), name: 'coinTxt' }),
      button(
        'end/claim.png',
        { ...middle(290, 54), name: 'btn_duobeilinqu' },
        pictureAt('menu/video.png', 0, 0, { name: 'ad', visible: false }),
      ),
      button(
        'end/claim.png',
        { ...middle(290, 54), name: 'btn_lingqu' },
        pictureAt('menu/video.png', 0, 0, { name: 'ad2', visible: false }),
      ),
      button('end/plain.png', { ...middle(290, 176), name: 'btn_claim' }),
      group(
        { ...middle(290, 176), name: 'choice', width: 400, height: 80 },
        item('checkBox', { x: 36, y: 12, name: 'checkBox' }),
        image('end/watch.png', { x: 84, y: 16 }),
      ),
    ],
    {
      looks: {
        // With the check box there is one claim: by video while it is ticked, else the plain one.
        ct_strenth: [
          seenOn('choice', 'offered'),
          seenOn('btn_duobeilinqu', 'plain'),
          differs('btn_claim', 'centerY', [176, 54]),
        ],
        ct_checkMark: [seenOn('btn_lingqu', 'ticked'), seenOn('btn_claim', 'free')],
      },
      timelines: { t0: swinging, shine: turning(), call: beckon('btn_duobeilinqu') },
    },
  ),
  arrow: design({ width: 64, height: 400, anchorX: 0.5, anchorY: 0.5 }, [
    image('end/needle.png', { name: 'arrow' }),
    group({ name: 'cir' }),
  ]),
  checkBox: design({ skin: 'menu/check.png' }, [image('menu/tick.png', { name: 'checkMark' })]),

  winView: design(
    { width: WIDE, height: 750 },
    [
      group({ ...FULL, blocksTouch: true }),
      image('shade/top.png', { left: 0, right: 0, top: 0, height: 200 }),
      image('shade/bottom.png', { left: 0, right: 0, bottom: 0, height: 240 }),
      group(
        { ...FULL, name: 'confetti' },
        ...confetti.map(({ name, x }, i) => pictureAt(`end/confetto${i % 6}.png`, x, -60, { name })),
      ),
      // Its picture has a margin. Below it one sees the antlers, and what is worn on them.
      image('end/win.png', { ...middle(0, 0), centerY: undefined, top: -34, name: 'winCom' }),
      image('end/hint.png', { ...middle(0, 0), centerY: undefined, bottom: 182, name: 'hint' }),
      ...wayBack(-292),
      button('menu/again.png', { ...middle(-148, 0), centerY: undefined, bottom: 20, name: 'restartBtn' }),
      button('end/next.png', { ...middle(128, 0), centerY: undefined, bottom: 13, name: 'nextBtn' }),
      ...suitPay,
    ],
    {
      looks: {
        type: [seenOn('hint', 'hint')],
        level: [
          seenOn('nextBtn', 'more'),
          differs('winCom', 'skin', ['end/win.png', 'end/allWon.png']),
          // Beside the winner, which stands taller on its ride.
          differs('returnBtn', 'centerX', [-292, 440]),
          differs('restartBtn', 'centerX', [-148, 590]),
        ],
      },
      timelines: {
        t0: fall,
        arrive: timeline(
          'once',
          scale('winCom', { 0: 0, 1: [0.2, 'backOut'], 12: 1 }),
          ...['returnBtn', 'restartBtn', 'nextBtn'].map((name, i) =>
            scale(name, { 0: 0, [10 + i * 2]: [0, 'backOut'], [17 + i * 2]: 1 }),
          ),
        ),
      },
    },
  ),
  failView: design(
    { width: WIDE, height: 750 },
    [
      image('menu/dim.png', { ...FULL, alpha: 0.6, blocksTouch: true }),
      image('shade/bottom.png', { left: 0, right: 0, bottom: 0, height: 240 }),
      // It grows from the upper edge: its height changes with its picture while the entrance squashes it.
      image('end/fail.png', { centerX: 0, anchorX: 0.5, top: 0, name: 'title' }),
      group(
        { ...middle(0, 0), centerY: undefined, top: 4, width: 300, height: 80 },
        ...dizzy.map((name) => pictureAt('end/dizzy.png', 150, 40, { name })),
      ),
      ...wayBack(-212),
      button('end/retry.png', { ...middle(72, 0), centerY: undefined, bottom: 13, name: 'restartBtn' }),
      ...suitPay,
    ],
    {
      looks: { miss: [differs('title', 'skin', ['end/fail.png', 'end/nearly.png'])] },
      timelines: {
        t0: timeline(
          'loop',
          dizzy.flatMap((name, i) => {
            const ring = (turn: number, size: number, sine: (angle: number) => number): number =>
              Math.round(sine(((turn / 12 + i / 5) % 1) * Math.PI * 2) * size);
            const round = (middle: number, size: number, sine: (angle: number) => number) =>
              Object.fromEntries(
                Array.from({ length: 13 }, (_, turn) => [turn * 3.2, middle + ring(turn, size, sine)]),
              );
            return [track(name, 'x', round(150, 150, Math.cos)), track(name, 'y', round(40, 34, Math.sin))];
          }),
        ),
        arrive: timeline('once', track('title', 'scaleY', { 0: [0.3, 'bounceOut'], 14: 1 })),
      },
    },
  ),
  reviveView: design(
    { width: WIDE, height: 750 },
    [
      dim(),
      turningLight(0, -100, 760),
      box(
        700,
        630,
        image('end/again.png', { ...middle(0, -256), name: 'words' }),
        image('end/heart.png', { ...middle(0, -96), name: 'sign' }),
        item('btn_revive', { ...middle(0, 104), name: 'btn_revive' }),
        button('end/giveUp.png', { ...middle(0, 226), name: 'btn_cancle' }),
      ),
    ],
    {
      looks: {
        c1: [
          differs('words', 'skin', ['end/again.png', 'end/late.png']),
          differs('sign', 'skin', ['end/heart.png', 'end/clock.png']),
          differs('btn_revive', 'skin', ['end/revive.png', 'end/moreTime.png']),
        ],
      },
      timelines: {
        arrive: entrance(),
        shine: turning(),
        beat: timeline('loop', scale('sign', { 0: 1, 4: [1.1, 'quadOut'], 9: 1, 24: 1 })),
      },
    },
  ),
  btn_revive: design({ skin: 'end/revive.png' }, [group({ name: 'ad' })]),
};

const KINDS = ['chest', 'laserGun', 'medkit'] as const;

export const found: Record<string, Design> = {
  ItemView: design(
    { width: WIDE, height: 750 },
    [
      dim('bg'),
      turningLight(0, -70, 900),
      item('star', { ...middle(0, -70), name: 'star' }),
      image('found/chest.png', { ...middle(0, 0), centerY: undefined, top: 8, name: 'title' }),
      // Where the find turns, as a model.
      group({ ...middle(0, -76), name: 'item', width: 1, height: 1 }),
      image('found/chestGain.png', { ...middle(0, 106), name: 'gain' }),
      button('found/claim.png', { ...middle(0, 226), name: 'btn_claim' }),
      button('menu/close.png', {
        ...spot({ right: SAFE + 46, top: 62 }, 116),
        name: 'closeBtn',
        round: true,
      }),
    ],
    {
      looks: {
        itemtype: [
          differs(
            'title',
            'skin',
            KINDS.map((kind) => `found/${kind}.png`),
          ),
          differs(
            'gain',
            'skin',
            KINDS.map((kind) => `found/${kind}Gain.png`),
          ),
        ],
      },
      timelines: { t0: turning(), call: beckon('btn_claim') },
    },
  ),
  star: design(
    { width: 600, height: 400, mouseEnabled: false },
    [0, 1, 2, 3, 4, 5].map((i) =>
      pictureAt('end/dizzy.png', 300 + Math.cos(i * 1.05) * 250, 200 + Math.sin(i * 1.05) * 150, {
        name: `star${i + 1}`,
      }),
    ),
    {
      timelines: {
        t0: timeline(
          'loop',
          [0, 1, 2, 3, 4, 5].flatMap((i) =>
            scale(`star${i + 1}`, { 0: i % 2, 12: [(i + 1) % 2, 'sineInOut'], 24: i % 2 }),
          ),
        ),
      },
    },
  ),
  getCoinView: design(
    { width: WIDE, height: 750 },
    [
      image('menu/dim.png', { ...FULL, name: 'mask', blocksTouch: true }),
      turningLight(0, -10, 1000),
      image('found/sum.png', { ...middle(0, 0), name: 'gold' }),
      item('goldbar', { name: 'goldbar', right: SAFE, top: 16 }),
    ],
    {
      timelines: {
        arrive: timeline('once', scale('gold', { 0: [0.4, 'backOut'], 9: 1 })),
        shine: turning(),
      },
    },
  ),
  adGetCoinView: design(
    { width: WIDE, height: 750 },
    [
      dim('bg'),
      box(
        720,
        670,
        image('menu/panel.png', { width: 720 }),
        image('coins/title.png', { ...middle(0, -270), name: 'title' }),
        closeButton(296, -256),
        image('coins/sum.png', { ...middle(0, -136), name: 'goldTxt' }),
        button('coins/claim.png', { ...middle(0, 26), name: 'btn_adGet' }),
        button('coins/claim.png', { ...middle(0, 196), scaleX: 0.62, scaleY: 0.62, name: 'btn_lingqu' }),
        button('coins/no.png', { ...middle(0, 196), name: 'btn_nothank' }),
        // Over the claims: a finger that comes down a little low must not start a video.
        group(
          { ...middle(0, 122), name: 'choice', width: 400, height: 80 },
          item('checkBox', { x: 30, y: 12, name: 'checkBox' }),
          image('coins/watch.png', { x: 90, y: 18 }),
        ),
      ),
    ],
    {
      looks: {
        ct_strenth: [seenOn('choice', 'offered')],
        ct_checkMark: [seenOn('btn_lingqu', 'ticked'), seenOn('btn_nothank', 'free')],
      },
      timelines: { arrive: entrance(), call: beckon('btn_adGet') },
    },
  ),
};
