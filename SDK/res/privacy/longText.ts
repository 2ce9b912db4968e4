import { Label, type Node } from '#engine';

const MARGIN = 20;

/** Fills a panel with wrapped text; one that is longer than the panel can be dragged. */
export function showLongText(panel: Node, text: string, look: Partial<Label> = {}): Label {
  // Lines would break at ordinary blanks, also at those that only push a paragraph in.
  const label = new Label(text.replaceAll(' ', '\u00a0'));
  label.wrap = true;
  label.leading = 10;
  label.x = MARGIN;
  label.padding = `0,0,${2 * MARGIN},0`;
  Object.assign(label, { color: '#43366f', ...look, width: panel.width - 2 * MARGIN });
  panel.add(label);
  return label;
}
