/** How many there are of what, and what a day or a run allows. */
export const MaxPetCount = 12;
/** Models of pets in the scene, by model number. */
export const RealMaxPetCount = MaxPetCount;
export const MaxPlayerCount = 8;
export const MaxMainLotteryCount = 2;
/** A run resumes only beyond this step. */
export const RecoveryStepCount = 1;
/** Uses of each prop in one run. */
export const MaxUsePropTime = 3;
