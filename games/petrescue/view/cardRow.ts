import { type List, stage, tween } from '#engine';

/** Where the page is wider than the stage, the row goes on to the page's edges. */
export function widenRow(list: List<number>): void {
  const margin = list.left!;
  const widen = (): void => {
    list.left = list.right = margin + Math.min(0, stage.fromPage(0, 0).x);
  };
  widen();
  stage.on('resize', widen);
  list.once('removed', () => stage.off('resize', widen));
}

/** Brings the chosen card of a row to the middle, so that the next ones can be seen and tapped. */
export function showCard(list: List<number>, index: number): void {
  const card = list.cell(index);
  if (!card) return;
  tween(list, { scroll: card.x + (card.width - list.width) / 2 }, 250);
}
