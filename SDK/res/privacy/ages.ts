/** Minimum age by the code of the online parameters; code 0 means that no notice is wanted. */
const AGES = [0, 8, 12, 16, 3, 7, 18];

export const ageOf = (code: number): number => AGES[code] ?? 0;
