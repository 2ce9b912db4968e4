import { ManicureSession } from '../ManicureSession';

/** The last level that frees a look. */
export const LAST_GIFT = 37;

/** A look as stage and number from 1. */
type Look = [stage: number, number: number];

/** The level that was just won is the last of its group, and its looks are due. */
export function looksAreDue(): boolean {
  const { taskScore, bTryUse, nShowScene, nCurScene, _curData } = ManicureSession;
  return taskScore > 0 && !bTryUse && nShowScene <= LAST_GIFT && nCurScene === _curData?.UnlockLV;
}

/** The three looks that the present level's group frees; none for the last levels. */
export function looksOfLevel(): Look[] {
  const { UnlockState: stages = [], UnlockIndex: numbers = [] } = ManicureSession._curData ?? {};
  return stages.map((stage, i) => [stage, numbers[i]]);
}

/** Frees them for good. */
export function freeLooks(): void {
  ManicureSession.rereadOwned();
  const { tUnlockData } = ManicureSession;
  for (const [stage, number] of looksOfLevel()) tUnlockData[stage][number - 1] = 1;
  ManicureSession.setJson('UnlockData', tUnlockData);
}
