import { ManicureSession } from '../ManicureSession';

const LAST_GIFT = 37;

/** A look as stage and number from 1. */
export type Look = [stage: number, number: number];

/** The level that was just won is the last of its group, and its looks are due. */
export function looksAreDue(): boolean {
  const { taskScore, bTryUse, nShowScene, nCurScene, _curData } = ManicureSession;
  return taskScore > 0 && !bTryUse && nShowScene <= LAST_GIFT && nCurScene === _curData?.UnlockLV;
}

/** Frees the three looks of the present level's group for good. */
export function freeLooks(): Look[] {
  ManicureSession.rereadOwned();
  const { _curData, tUnlockData } = ManicureSession;
  const looks = (_curData?.UnlockState ?? []).map((stage, i): Look => [stage, _curData!.UnlockIndex![i]]);
  for (const [stage, number] of looks) tUnlockData[stage][number - 1] = 1;
  ManicureSession.setJson('UnlockData', tUnlockData);
  return looks;
}
