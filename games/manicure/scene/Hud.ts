import type { Node } from '#engine';

/** The progress bar is full at this width; stages add their steps in it. */
export const FULL_BAR = 344;

/** What the stages ask of the layer over the hand while a level runs. */
export interface Hud extends Node {
  /** Offers the looks of the present stage. */
  RefreshList(): void;
  showList(show: boolean): void;
  /** The bubble with the look that the customer wants. */
  updateTask(show: boolean): void;
  /** Draws the stage dots anew and empties the bar, or hides both. */
  updateLvPoint(show?: boolean): void;
  updateProgress(delta: number): void;
  setProgress(width: number): void;
  /** The customer likes what has been done. */
  cheer(): void;
  handUIMove(): void;
  hideHandUI(): void;
  handSlip(show: boolean): void;
  handSlip1(show: boolean): void;
}
