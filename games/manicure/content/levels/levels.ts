import type { LevelData } from '../../data/LevelData';

interface Plan {
  /** As `ManicureRules` numbers them. */
  stages: number[];
  /** 1 square, 2 round, 3 pointed, 4 slanted left, 5 slanted right. */
  shape: number;
  /** What the customer wants: the colour, then a look for each finger that is decorated. */
  wants: number[];
  /** Twice the number of the finger, thumb first, for each stage of decoration. */
  fingers?: number[];
  /** The stage whose result each of the five other fingers gets at the end. */
  copied?: number[];
  /** The polish that is stamped through stencils. */
  stencils?: number;
}

/** What a customer asks for, from the first visit to the fortieth. */
const PLANS: Plan[] = [
  { stages: [1, 2], shape: 1, wants: [4] },
  { stages: [1, 2, 3], shape: 2, wants: [7] },
  { stages: [2, 3, 4], shape: 2, wants: [1, 1], fingers: [4], copied: [4, 4, 4, 4, 4] },
  { stages: [1, 2, 5], shape: 1, wants: [2, 1], fingers: [6], copied: [5, 5, 5, 5, 5], stencils: 3 },
  { stages: [2, 3, 4], shape: 2, wants: [5, 2], fingers: [8], copied: [4, 4, 4, 4, 4] },
  { stages: [1, 2, 5], shape: 1, wants: [6, 2], fingers: [2], copied: [5, 5, 5, 5, 5], stencils: 7 },
  { stages: [2, 3, 4], shape: 2, wants: [10, 3], fingers: [4], copied: [4, 4, 4, 4, 4] },
  {
    stages: [1, 2, 3, 4, 5],
    shape: 2,
    wants: [1, 1, 1],
    fingers: [6, 4],
    copied: [4, 5, 4, 5, 4],
    stencils: 3,
  },
  { stages: [1, 2, 6], shape: 1, wants: [4, 1], fingers: [8], copied: [6, 6, 6, 6, 6] },
  { stages: [1, 2, 3, 4], shape: 3, wants: [6, 4], fingers: [2], copied: [4, 4, 4, 4, 4] },
  {
    stages: [1, 2, 3, 6, 5],
    shape: 3,
    wants: [5, 1, 2],
    fingers: [6, 2],
    copied: [5, 5, 6, 5, 6],
    stencils: 6,
  },
  { stages: [1, 2, 4], shape: 1, wants: [2, 5], fingers: [4], copied: [4, 4, 4, 4, 4] },
  { stages: [2, 3, 5], shape: 2, wants: [4, 4], fingers: [6], copied: [5, 5, 5, 5, 5], stencils: 7 },
  { stages: [2, 3, 4], shape: 3, wants: [12, 2], fingers: [8], copied: [4, 4, 4, 4, 4] },
  { stages: [1, 2, 3, 6, 4], shape: 3, wants: [10, 1, 4], fingers: [8, 6], copied: [4, 6, 4, 6, 4] },
  { stages: [2, 3, 6, 4], shape: 2, wants: [1, 2, 1], fingers: [6, 2], copied: [4, 4, 6, 6, 6] },
  { stages: [1, 2, 5], shape: 1, wants: [3, 4], fingers: [6], copied: [5, 5, 5, 5, 5], stencils: 7 },
  { stages: [2, 3, 6, 6], shape: 3, wants: [6, 1, 2], fingers: [10, 2], copied: [6, 6, 6, 6, 6] },
  { stages: [1, 2, 4, 4], shape: 1, wants: [12, 7, 6], fingers: [4, 2], copied: [4, 4, 4, 4, 4] },
  {
    stages: [1, 2, 3, 5, 5, 5],
    shape: 2,
    wants: [9, 1, 4, 5],
    fingers: [6, 4, 2],
    copied: [5, 5, 5, 5, 5],
    stencils: 1,
  },
  { stages: [1, 2, 4, 4], shape: 1, wants: [2, 8, 3], fingers: [6, 4], copied: [4, 4, 4, 4, 4] },
  { stages: [2, 3, 5, 4], shape: 3, wants: [7, 5, 8], fingers: [8, 6], copied: [5, 5, 4, 5, 5], stencils: 4 },
  {
    stages: [2, 3, 6, 4, 5],
    shape: 2,
    wants: [5, 2, 5, 4],
    fingers: [10, 8, 6],
    copied: [6, 4, 5, 4, 6],
    stencils: 6,
  },
  { stages: [2, 3, 5], shape: 4, wants: [13, 6], fingers: [4], copied: [5, 5, 5, 5, 5], stencils: 6 },
  { stages: [1, 2, 6], shape: 1, wants: [12, 3], fingers: [8], copied: [6, 6, 6, 6, 6] },
  { stages: [2, 3, 4], shape: 2, wants: [3, 8], fingers: [2], copied: [4, 4, 4, 4, 4] },
  { stages: [2, 3, 5, 6], shape: 5, wants: [9, 6, 3], fingers: [8, 6], copied: [5, 5, 6, 5, 5], stencils: 7 },
  { stages: [1, 2, 4, 5], shape: 1, wants: [7, 9, 5], fingers: [6, 4], copied: [5, 5, 4, 5, 5], stencils: 4 },
  { stages: [2, 3, 6, 6, 6], shape: 4, wants: [12, 1, 2, 3], fingers: [10, 8, 6], copied: [6, 6, 6, 6, 6] },
  { stages: [2, 3, 5, 5], shape: 3, wants: [8, 7, 6], fingers: [8, 6], copied: [5, 5, 5, 5, 5], stencils: 7 },
  { stages: [1, 2, 4, 4], shape: 1, wants: [1, 9, 3], fingers: [8, 6], copied: [4, 4, 4, 4, 4] },
  { stages: [2, 3, 5, 4, 5, 4], shape: 2, wants: [10, 5, 4, 5, 4], fingers: [8, 6, 4, 2], stencils: 2 },
  { stages: [1, 2, 4, 4, 6, 6], shape: 1, wants: [4, 10, 10, 4, 4], fingers: [8, 6, 4, 2] },
  { stages: [2, 3, 5, 5, 5, 5], shape: 3, wants: [9, 4, 8, 4, 8], fingers: [8, 6, 4, 2], stencils: 7 },
  { stages: [2, 3, 4, 4, 4, 4], shape: 5, wants: [12, 5, 6, 7, 10], fingers: [8, 6, 4, 2] },
  { stages: [1, 2, 6, 6, 6, 6], shape: 1, wants: [5, 2, 1, 3, 4], fingers: [8, 6, 4, 2] },
  {
    stages: [2, 3, 5, 4, 5, 4, 5],
    shape: 2,
    wants: [7, 6, 9, 7, 9, 8],
    fingers: [10, 8, 6, 4, 2],
    stencils: 8,
  },
  { stages: [2, 4, 6, 4, 6, 4], shape: 1, wants: [1, 2, 5, 10, 4, 1], fingers: [10, 8, 6, 4, 2] },
  {
    stages: [2, 3, 5, 5, 5, 5, 5],
    shape: 2,
    wants: [7, 2, 1, 5, 8, 9],
    fingers: [10, 8, 6, 4, 2],
    stencils: 11,
  },
  {
    stages: [1, 2, 3, 5, 6, 5, 4, 5],
    shape: 2,
    wants: [10, 7, 1, 6, 9, 9],
    fingers: [10, 8, 6, 4, 2],
    stencils: 11,
  },
];

/** The last level of each group frees three looks: stage, number. */
const GIFTS: { last: number; looks: [stage: number, look: number][] }[] = [
  {
    last: 2,
    looks: [
      [4, 1],
      [4, 2],
      [5, 1],
    ],
  },
  {
    last: 5,
    looks: [
      [4, 3],
      [2, 10],
      [5, 2],
    ],
  },
  {
    last: 8,
    looks: [
      [4, 4],
      [6, 1],
      [5, 3],
    ],
  },
  {
    last: 11,
    looks: [
      [5, 4],
      [2, 12],
      [4, 5],
    ],
  },
  {
    last: 15,
    looks: [
      [6, 2],
      [4, 6],
      [4, 7],
    ],
  },
  {
    last: 19,
    looks: [
      [5, 5],
      [4, 8],
      [2, 9],
    ],
  },
  {
    last: 23,
    looks: [
      [5, 6],
      [2, 13],
      [6, 3],
    ],
  },
  {
    last: 27,
    looks: [
      [2, 8],
      [4, 9],
      [5, 7],
    ],
  },
  {
    last: 32,
    looks: [
      [6, 3],
      [4, 9],
      [5, 8],
    ],
  },
  {
    last: 37,
    looks: [
      [6, 5],
      [2, 11],
      [5, 9],
    ],
  },
];

export const LEVELS: LevelData[] = PLANS.map((plan, i) => {
  const { stages, shape, wants, fingers, copied, stencils } = plan;
  const gift = GIFTS.find(({ last }) => i + 1 <= last);
  return {
    GameState: stages,
    Shape: shape,
    Task: wants,
    ...(fingers && { DrawAt: fingers }),
    ...(gift && {
      UnlockLV: gift.last,
      UnlockState: gift.looks.map(([stage]) => stage),
      UnlockIndex: gift.looks.map(([, look]) => look),
    }),
    ...(copied && { ChangeState: copied }),
    ...(stencils && { targetPng: `res/image/NailColour_${stencils}.png` }),
    // The game reads neither of these two.
    ...(stencils && i < 30 && { targetIndex: stencils }),
    ...(i + 1 === 19 && { ChangeIndex: [6, 7, 6, 7, 6] }),
  };
});
