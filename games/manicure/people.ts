import { ManicureRules } from './ManicureRules';

export type Hair = 'waves' | 'buns' | 'bob' | 'pony' | 'braids' | 'curls';
export type Cut = 'puffed' | 'pinafore' | 'sweater';

/** Colours of the hand on the table, and what it takes to give the face the same skin. */
const [ROSY, BROWN, FAIR] = ManicureRules.HandColor;
const SKINS = {
  fair: { hand: FAIR, face: '#ffffff' },
  rosy: { hand: ROSY, face: '#fff0e5' },
  tan: { hand: '#dccdca', face: '#ecccb6' },
  brown: { hand: BROWN, face: '#c9a187' },
  deep: { hand: '#937f7b', face: '#a67c64' },
} as const;

/** How bright hair is before it is dyed. It leaves room above, so that it can shine in every colour. */
export const UNDYED_HAIR = 0.35;

export interface Person {
  skin: (typeof SKINS)[keyof typeof SKINS];
  hair: Hair;
  dye: string;
  cut: Cut;
  dress: string;
}

const person = (skin: keyof typeof SKINS, hair: Hair, dye: string, cut: Cut, dress: string): Person => ({
  skin: SKINS[skin],
  hair,
  dye,
  cut,
  dress,
});

/** The three figures of the customers' file, in their order; each comes in several looks. */
export const FIGURES = 3;

/** All customers. Every third one has the same figure, which gives her the face. */
export const PEOPLE: readonly Person[] = [
  person('rosy', 'waves', '#8a4a3a', 'puffed', '#ff86a8'),
  person('brown', 'buns', '#4a2f45', 'pinafore', '#ffc23f'),
  person('fair', 'bob', '#f4b45a', 'sweater', '#8f7ff0'),

  person('fair', 'pony', '#e8703f', 'pinafore', '#4fc9b0'),
  person('deep', 'curls', '#40293a', 'sweater', '#ff7f9c'),
  person('tan', 'braids', '#6b4030', 'puffed', '#6fb4f2'),

  person('fair', 'braids', '#ff8fc0', 'sweater', '#b98cf2'),
  person('tan', 'waves', '#3a2a40', 'puffed', '#ff8f5f'),
  person('rosy', 'curls', '#c9643a', 'pinafore', '#5aa9f0'),

  person('rosy', 'bob', '#4a3a5c', 'puffed', '#ff6f80'),
  person('brown', 'pony', '#5a3440', 'sweater', '#9ccf5a'),
  person('fair', 'buns', '#a58cf0', 'puffed', '#ffd24a'),
];

/** The model's layers that a person's colours go to, and how many times as bright they are there. */
export const dyes = ({
  skin,
  hair,
  dye,
  cut,
  dress,
}: Person): [layer: string, color: string, times: number][] => [
  ['Skin', skin.face, 1],
  [`Hair ${hair}`, dye, 1 / UNDYED_HAIR],
  [`Dress ${cut}`, dress, 1],
];
