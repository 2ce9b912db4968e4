import type { Image, Node } from '#engine';

const PASSED = 'set&main/icon_1.png';
/** Scale of the player's own level, which stands out among the others. */
const PRESENT = 1.35;

/** Five dots with the levels around the player's own, which stands in the middle from level 3 on. */
export function showLevelDots(levelBox: Node, level: number): void {
  const first = Math.max(level - 2, 1);
  for (let i = 1; i <= 5; i++) {
    const dot = levelBox.child(`${i}`) as Image;
    const label = dot.children[0] as Node & { text: string };
    const number = first + i - 1;
    label.text = `${number}`;
    label.visible = number >= level;
    dot.skin = number < level ? PASSED : `set&main/icon_${(i % 3) + 2}.png`;
    dot.scaleX = dot.scaleY = number === level ? PRESENT : 1;
  }
}
