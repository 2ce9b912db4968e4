import { Ease, Image, type Node, sequence } from '#engine';
import { EUILayer } from '../../framework/ui/EUILayer';
import { FGuiEx } from '../../framework/ui/FGuiEx';

const STARS = 18;
const REACH = 290;

/** Stars fly out of a node and shrink away, over all screens. */
export function burstStars(from: Node): void {
  const start = from.toStage({ x: from.width / 2, y: from.height / 2 });
  for (let i = 0; i < STARS; i++) {
    const star = FGuiEx.getLayer(EUILayer.Tip).add(new Image('end/dizzy.png'));
    const angle = (i / STARS) * Math.PI * 2;
    const [far, size] = i % 2 ? [REACH, 1.7] : [REACH * 0.7, 1.1];
    Object.assign(star, { anchorX: 0.5, anchorY: 0.5, scaleX: size, scaleY: size, ...start });
    const out = { x: start.x + Math.cos(angle) * far, y: start.y + Math.sin(angle) * far, rotation: 180 };
    sequence(star)
      .tween(star, out, 550, { ease: Ease.quadOut })
      .tween(star, { scaleX: 0, scaleY: 0, rotation: 270 }, 300)
      .call(() => star.destroy());
  }
}
