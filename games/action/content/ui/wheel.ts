/** The settlement's fan: factors of the plain reward, over which a needle swings. */
export const FIELDS = [2, 3, 5, 3, 2];
export const PLAIN_REWARD = 150;
/** Degrees to either side. */
export const REACH = 64;
