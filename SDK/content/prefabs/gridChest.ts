import {
  FULL,
  group,
  image,
  label,
  middle,
  player,
  point,
  safeArea,
  scale,
  script,
  timeline,
  track,
} from '#content/layout';
import type { LayoutFile, LayoutNode } from '#engine/layout/schema';

const ART = 'sdkRes/sdk/gridChest';
const FIGURE = 'sdkRes/sdk/chest/img';
const LEFT = [46, 259, 482];
const TOP = [48, 256, 464];

const white = { color: '#ffffff', stroke: 5, strokeColor: '#2a1d63' };

const cell = (place: number): LayoutNode =>
  group(
    { name: 'item', x: LEFT[place % 3], y: TOP[Math.floor(place / 3)], width: 180, height: 150 },
    image(`${ART}/shadow.png`, { ...point(90, 148), name: 'shadow' }),
    player({ name: 'baoxiang', x: 90, y: 94, scaleX: 0.4, scaleY: 0.4 }),
    image(
      `${ART}/cir.png`,
      { ...point(90, 62), name: 'award' },
      image('', { ...middle(0, -12), name: 'icon', width: 65, height: 65 }),
      label('x10', {
        ...middle(0, 42),
        ...white,
        name: 'num',
        width: 160,
        align: 'center',
        fontSize: 32,
        bold: true,
      }),
    ),
    image('sdkRes/sdk/videoAd.png', { ...point(146, 56), name: 'ad', visible: false, width: 61, height: 46 }),
  );

/** Nine chests with prizes. */
const grid = group(
  { name: 'AdGridChest', width: 750, height: 1334 },
  image(
    `${ART}/bg_1.png`,
    { ...FULL, name: 'bg' },
    image(`${ART}/bg_2.png`, { ...middle(0, 0), name: 'bg2' }),
  ),
  safeArea(
    { minWidth: 750, minHeight: 1240 },
    image(`${ART}/title.png`, { ...middle(0, -520), name: 'title' }),
    image(
      `${ART}/box.png`,
      { ...middle(0, -410), name: 'count' },
      label('剩余次数：', { ...white, name: 'txt', x: 26, y: 14, fontSize: 28 }),
      label('3', {
        ...white,
        name: 'num',
        x: 168,
        y: 10,
        width: 44,
        align: 'center',
        fontSize: 34,
        bold: true,
      }),
    ),
    group(
      { ...middle(0, -20), name: 'box', width: 700, height: 700 },
      ...Array.from({ length: 9 }, (_, i) => cell(i)),
    ),
    label('剩余时间：10', {
      ...middle(0, 356),
      ...white,
      name: 'time',
      visible: false,
      width: 600,
      align: 'center',
      fontSize: 42,
      bold: true,
    }),
    group(
      { ...middle(0, 0), name: 'btn' },
      image(
        `${ART}/btn.png`,
        { ...point(0, 366), name: 'get', visible: false },
        image('sdkRes/sdk/videoAd.png', { ...point(74, 58), name: 'ad' }),
        label('次数+2', {
          name: 'txt',
          x: 104,
          y: 34,
          width: 150,
          align: 'center',
          fontSize: 40,
          bold: true,
          color: '#ffffff',
          stroke: 7,
          strokeColor: '#0f5a30',
        }),
      ),
      group(
        { ...point(0, 462), name: 'close', visible: false, width: 280, height: 72 },
        label('不用了，谢谢', { ...white, name: 'txt', y: 16, width: 280, align: 'center', fontSize: 32 }),
      ),
    ),
    group(
      { ...middle(0, 556), name: 'probability', visible: false, width: 690, height: 116 },
      label('概率公示', {
        name: 'title',
        width: 690,
        align: 'center',
        fontSize: 22,
        bold: true,
        color: '#ffe9a8',
      }),
      label('', {
        name: 'info',
        y: 30,
        width: 690,
        height: 100,
        wrap: true,
        align: 'center',
        fontSize: 17,
        color: '#ddd2ff',
      }),
    ),
  ),
  script('SDK/res/sdk/adGridChest/AdGridChest'),
);

/** A chest that is closed, opens, and stands open. It is drawn large and shown small. */
const chest: LayoutFile = {
  ...group(
    { name: 'chest' },
    group(
      { name: 'all', scaleX: 2.5, scaleY: 2.5, x: 0, y: 120 },
      image(`${FIGURE}/lid.png`, { name: 'lid', x: 0, y: -52, anchorX: 0.5, anchorY: 0.9 }),
      image(`${FIGURE}/mouth.png`, { ...point(0, -52), name: 'mouth', alpha: 0 }),
      image(`${FIGURE}/body.png`, point(0, -48)),
      image(`${FIGURE}/lock.png`, { ...point(0, -46), name: 'lock' }),
    ),
  ),
  animations: {
    animation: timeline(
      'wait',
      track('lid', 'y', { 0: -52, 1: -52 }),
      track('mouth', 'alpha', { 0: 0, 1: 0 }),
      track('lock', 'y', { 0: -46, 1: -46 }),
    ),
    animation2: timeline(
      'wait',
      track('all', 'scaleY', { 0: 2.5, 4: 2.1, 8: [2.75, 'backOut'], 16: 2.5 }),
      track('all', 'scaleX', { 0: 2.5, 4: 2.7, 8: [2.4, 'backOut'], 16: 2.5 }),
      track('lid', 'y', { 0: -52, 4: [-52, 'backOut'], 12: -86, 16: -80 }),
      track('mouth', 'alpha', { 0: 0, 4: 0, 7: 1, 16: 1 }),
      track('lock', 'y', { 0: -46, 4: -46, 9: -34, 16: -34 }),
    ),
    animation4: timeline(
      'wait',
      track('lid', 'y', { 0: [-80, 'sineInOut'], 18: [-84, 'sineInOut'], 36: -80 }),
      track('mouth', 'alpha', { 0: 1, 18: 0.75, 36: 1 }),
      track('lock', 'y', { 0: -34, 36: -34 }),
      scale('mouth', { 0: 1, 36: 1 }),
    ),
  },
};

export const gridChestPrefabs: Record<string, LayoutFile> = { 'sdk/AdGridChest': grid };
export const figures: Record<string, LayoutFile> = { 'sdkRes/sdk/chest/anim/baoxiang': chest };
