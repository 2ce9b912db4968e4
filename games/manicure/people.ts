import { ManicureRules } from './ManicureRules';

export type Hair = 'waves' | 'buns' | 'bob' | 'tails' | 'braids' | 'curls';
export type Cut = 'puffed' | 'blouse' | 'sweater';

/** Calm is a friendly smile; she is in doubt when she gets another look than she wished for. */
export const MOODS = ['calm', 'joy', 'doubt'] as const;
export type Mood = (typeof MOODS)[number];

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
  person('rosy', 'waves', '#a85a40', 'puffed', '#6fc0f2'),
  person('brown', 'buns', '#5a3450', 'blouse', '#ffc23f'),
  person('fair', 'bob', '#f7bc5c', 'sweater', '#9a86f5'),
  person('tan', 'braids', '#ff8fc0', 'sweater', '#58cdb4'),
  person('deep', 'curls', '#54303c', 'puffed', '#b98cf2'),
  person('fair', 'tails', '#f07a45', 'blouse', '#4fc9b0'),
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
