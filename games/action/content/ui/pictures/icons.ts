/*
 * Draws the pictures that are looked up by table name: level cards, rewards, slot words and, for
 * each suit, its parts, a whole view and two sizes of its name. `named` turns short names into
 * full paths, and the results are spread into one record, where a repeated name would replace the
 * earlier picture. Numbers in names come from array positions, so order matters: the first of
 * TASKS becomes `task_01`, the tenth `task_10`. Reward 4 is added apart because it reuses the
 * sword instead of a drawing from REWARDS.
 */
import {
  at,
  box,
  caption,
  down,
  group,
  inside,
  type Picture,
  photo,
  picture,
  rays,
  type Svg,
  TONES,
} from '#content/picture';
import { HEADS, REWARDS, RIDES, SLOTS, SUITS, suitPart, WEAPONS } from '../drawing/goods';
import { words } from '../drawing/menuParts';
import { heroInSuit } from '../drawing/portraits';

/** The tables name these by their file's name. */
const icon = (name: string | number): string => `res/icon/levelIcon/${name}.png`;
/**
 * Callers pass bare names; the folder and ending are added here, so a reward given as the number 4
 * ends up as `4.png` in the icon folder.
 */
const named = (pictures: [string | number, Picture][]): Record<string, Picture> =>
  Object.fromEntries(pictures.map(([name, drawn]) => [icon(name), drawn]));

/** What each level is about, on the sky of its card. */
const TASKS: [drawing: Svg, sky: [string, string]][] = [
  [at(0, 8, RIDES.car(), 1.05), ['#9fe8ff', '#4fb3f5']],
  [HEADS.person(), ['#ffe59a', '#ffb84a']],
  [HEADS.tree(), ['#c9f59a', '#6fd06a']],
  [HEADS.sheep(), ['#ffc2d6', '#ff7fa8']],
  [at(0, 10, RIDES.taxi(), 0.95) + at(14, -12, WEAPONS.sword(), 0.9), ['#d9c6ff', '#9a78f5']],
  [HEADS.bear(), ['#ffd9a8', '#f59a52']],
  [at(-3, 5, HEADS.castle(), 1.1) + at(24, -27, HEADS.panda(), 0.45), ['#b9f0e2', '#4fc3ae']],
  [HEADS.rabbit(), ['#ffd0c2', '#f5765f']],
  [RIDES.flyingCow(), ['#bfe4ff', '#6f8ff5']],
  [at(-8, 14, RIDES.mecha(), 0.9) + at(17, -24, HEADS.whale(), 0.62, -10), ['#ffe08a', '#f2843a']],
];
/**
 * The rays and the enlarged drawing may overrun the card, so the group is clipped to its rounded
 * box. The white border is added outside the group; inside, the clip would cut off the outer half
 * of its stroke. With that stroke the card measures 210 by 216, just within the picture.
 */
const art = (drawing: Svg, sky: [string, string]): Picture =>
  picture(
    212,
    218,
    group(
      box(0, 0, 206, 212, 26, { fill: down(...sky) }) +
        at(0, 12, rays(190, 12, '#ffffff', 0.4)) +
        at(0, 92, '<ellipse rx="78" ry="15" fill="#2a1b5c" opacity=".22"/>') +
        at(0, 4, drawing, 2.35),
      { clip: inside(box(0, 0, 206, 212, 26, {})) },
    ) + box(0, 0, 206, 212, 26, { fill: 'none', stroke: '#fff', strokeOpacity: 0.55, strokeWidth: 4 }),
  );

/**
 * Position gives the number, `lu_01` to `lu_06`. Suit parts are numbered the same way from SLOTS,
 * so both lists must keep the same order for word and part to agree.
 */
const SLOT_NAMES = ['鹿角', '项圈', '衣服', '腿套', '鞋子', '尾巴'];
/**
 * Keys must match those of SUITS. The cast where the names are read keeps the compiler from
 * reporting a suit that has no entry here.
 */
const SUIT_NAMES = { plain: '原味小鹿', fortune: '招财鹿', christmas: '圣诞鹿' };

/** Pictures that the tables choose. */
export const icons: Record<string, Picture> = {
  ...named(TASKS.map(([drawing, sky], i) => [`task_${String(i + 1).padStart(2, '0')}`, art(drawing, sky)])),
  ...named([1, 2, 3, 5, 6].map((reward) => [reward, picture(76, 76, REWARDS[reward]())])),
  ...named([[4, picture(76, 76, WEAPONS.sword())]]),
  ...named(SLOT_NAMES.map((name, i) => [`lu_0${i + 1}`, words(name, 30, '#5a33bd')])),
  ...named(
    Object.entries(SUITS).flatMap(([suit, paint]): [string, Picture][] => [
      ...SLOTS.map((slot, i): [string, Picture] => [
        `${suit}_0${i + 1}`,
        picture(150, 150, at(0, 0, suitPart(slot, paint), 2)),
      ]),
      [
        `${suit}_whole`,
        picture(240, 400, async () =>
          photo(await heroInSuit(suit as keyof typeof SUITS, 600), 0, 0, 400, 400),
        ),
      ],
      [
        `${suit}_name`,
        picture(
          250,
          70,
          caption(0, 0, 46, SUIT_NAMES[suit as keyof typeof SUIT_NAMES], { ink: TONES.berry.ink }),
        ),
      ],
      [
        `${suit}_title`,
        picture(
          220,
          60,
          caption(0, 0, 40, SUIT_NAMES[suit as keyof typeof SUIT_NAMES], { ink: TONES.berry.ink }),
        ),
      ],
    ]),
  ),
};
