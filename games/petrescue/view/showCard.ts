import { type List, tween } from '#engine';

/** Brings the chosen card of a row to the middle, so that the next ones can be seen and tapped. */
export function showCard(list: List<number>, index: number): void {
  const card = list.cell(index);
  if (!card) return;
  tween(list, { scroll: card.x + (card.width - list.width) / 2 }, 250);
}
