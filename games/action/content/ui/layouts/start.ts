import {
  differs,
  digits,
  embed,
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
import { LOAD } from '../../../framework/bindings/loadItems';
import { MAIN } from '../../../framework/bindings/mainItems';
import { type Design, design } from '../design';
import { pictures } from '../pictures';
import { SAFE, spot, WIDE } from '../places';
import { item } from './item';
import { pictureAt } from './parts';

/** The street's lower edge keeps to the screen's, whatever its height. */
export const street = image('load/street.webp', { left: 0, bottom: 0, name: 'bg', blocksTouch: true });

/** Its antlers end below the home screen's way back to the hall. */
export const hero = image('load/hero.png', { ...spot({ left: 330, bottom: 250 }, 620), name: 'hero' });

const progress = (width: number): Design =>
  design({ skin: 'load/track.png', bar: 'load/bar.png', inset: 8, max: 100, width, height: 48 }, [
    digits('', 'loading', { ...point(width / 2, -24), name: 'protxt' }),
  ]);

export const load: Record<string, Design> = {
  splash: design(
    { width: WIDE, height: 750 },
    [
      street,
      hero,
      image('load/title.png', { ...middle(220, -110), name: 'title' }),
      embed(`${LOAD.path}/progress_load`, {
        ...middle(0, 0),
        centerY: undefined,
        bottom: 34,
        name: 'progress',
      }),
    ],
    {
      timelines: {
        arrive: timeline('once', scale('title', { 0: [0.7, 'backOut'], 10: 1 })),
        sway: timeline(
          'loop',
          track('hero', 'rotation', { 0: [-1.4, 'sineInOut'], 36: [1.4, 'sineInOut'], 72: -1.4 }),
        ),
      },
    },
  ),
  progress_load: progress(600),
};

const NECK_WIDTH = pictures['load/neck.png'].width;
const heightOf = (name: string): number => pictures[`load/${name}.png`].height;

/** The neck grows with the node's height; its head rides on top, its body hangs below. */
const neckCom = design({ width: NECK_WIDTH, height: 60 }, [
  image('load/shadow.png', { centerX: 0, bottom: -heightOf('body') + 2 }),
  image('load/neck.png', { left: 0, right: 0, top: -1, bottom: -1 }),
  image('load/body.png', { left: 0, bottom: -heightOf('body') }),
  group(
    { name: 'head', left: 0, top: -heightOf('head'), width: NECK_WIDTH, height: heightOf('head') },
    image('load/head.png'),
  ),
]);

const STEPS = MAIN.items.guideView.pages.type;

export const start: Record<string, Design> = {
  loadView: design({ width: WIDE, height: 750 }, [
    street,
    item('neckCom', {
      ...middle(0, 0),
      centerY: undefined,
      anchorY: 0,
      bottom: 300,
      scaleX: 0.68,
      scaleY: 0.68,
      name: 'neckCom',
    }),
    item('progress_load', { ...middle(0, 0), centerY: undefined, bottom: 34, name: 'plan' }),
  ]),
  neckCom,
  progress_load: progress(640),
  guideView: design(
    { width: WIDE, height: 750 },
    [
      // Light enough to see what the deer makes of the lesson.
      image('menu/dim.png', { ...FULL, name: 'bg', alpha: 0.6 }),
      // A hole in the dark, or a mark around a copied button.
      group({ name: 'window', anchorX: 0.5, anchorY: 0.5, width: 1, height: 1 }),
      image('guide/ring.png', { ...point(0, 0), name: 'ring', visible: false }),
      image('guide/swipe.png', { ...middle(0, 20), name: 'swipe' }),
      // Beside the deer's head.
      image('guide/1.png', { ...middle(240, 0), centerY: undefined, top: 130, name: 'words' }),
      image('hud/hand.png', { ...point(0, 0), name: 'hand', visible: false }),
      item('btn_skip', { ...spot({ right: SAFE + 74, top: 162 }, 156, 74), name: 'btn_skip' }),
    ],
    {
      looks: {
        type: [
          differs(
            'words',
            'skin',
            STEPS.map((_, i) => `guide/${i + 1}.png`),
          ),
          seenOn('swipe', 'look', 'findHouse'),
        ],
      },
      timelines: {
        // Whoever goes on playing sees the town again; hand and ring stay.
        clear: timeline('once', track('bg', 'alpha', { 0: 0, 6: 0.6, 60: [0.6, 'sineInOut'], 90: 0.22 })),
        tap: timeline('loop', scale('hand', { 0: 1, 5: [0.84, 'quadOut'], 11: 1, 22: 1 })),
        call: timeline('loop', track('ring', 'alpha', { 0: 1, 11: 0.35, 22: 1 })),
        wave: timeline(
          'loop',
          track('swipe', 'centerX', { 0: [-70, 'sineInOut'], 22: [70, 'sineInOut'], 44: -70 }),
        ),
      },
    },
  ),
  figerCom: design(
    { width: 130, height: 150, mouseEnabled: false },
    [pictureAt('hud/hand.png', 65, 75, { name: 'hand' })],
    {
      timelines: { guide: timeline('loop', scale('hand', { 0: 1, 5: [0.84, 'quadOut'], 11: 1, 22: 1 })) },
    },
  ),
};
