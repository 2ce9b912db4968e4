import type { Point } from '#engine';
import { QEventMgr } from '../core/QEventMgr';
import { QEventType } from '../core/QEventType';
import { QGameData } from '../core/QGameData';
import { QSoundMgr } from '../core/QSoundMgr';

/** The multiplier of a landing on the spot. */
export const PERFECT = 4;

/** Counts a run's points. Perfect landings in a row are worth more each time; rescued pets multiply everything. */
export class Tally {
  private scoreMultiple = 1;
  /** Perfect landings in a row. */
  bestMultiCount = 0;
  private addScore = 0;
  private baseScore = 0;

  count(multiplier: number): void {
    const data = QGameData.instance;
    this.scoreMultiple = multiplier;
    this.bestMultiCount = multiplier === PERFECT ? this.bestMultiCount + 1 : 0;
    this.baseScore = data.getUnlockedPetCount() + 1;
    this.addScore = this.baseScore * (this.bestMultiCount > 0 ? 3 + this.bestMultiCount : multiplier);
    data.totalScore += this.addScore;
  }

  /** Tells of what was counted last: it is seen and heard only once the plank lies. */
  tell(point: Point): void {
    const { scoreMultiple, addScore, bestMultiCount, baseScore } = this;
    QSoundMgr.instance.playGetScoreSound(scoreMultiple, bestMultiCount);
    const score = [scoreMultiple, addScore, point, bestMultiCount, baseScore];
    QEventMgr.instance.sendEvent(QEventType.UPDATE_SCORE, score);
  }

  endStreak(): void {
    this.bestMultiCount = 0;
  }
}
