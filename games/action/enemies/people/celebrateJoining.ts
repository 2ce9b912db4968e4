import { Ease, type Node3, stopTweens, tween } from '#engine';
import { EFFECTS } from '../../world/effects/recipes';
import { GlobalUnit } from '../../world/scene/GlobalUnit';

const HOP_HEIGHT = 0.55;
const HOP_MS = 420;
const GROW_MS = 450;

/** Shows that a person has joined the deer: a puff, a hop, and antlers that spring up. */
export function celebrateJoining(person: Node3, antlers: Node3 | null): void {
  GlobalUnit.s3d.effects.play(EFFECTS.join, { place: person.worldPosition });
  const figure = person.child(0)?.position;
  if (figure) {
    stopTweens(figure);
    const land = () => tween(figure, { y: 0 }, HOP_MS / 2, { ease: Ease.quadIn });
    tween(figure, { y: HOP_HEIGHT }, HOP_MS / 2, { ease: Ease.quadOut, onDone: land });
  }
  if (!antlers) return;
  stopTweens(antlers.scale);
  antlers.scale.setScalar(0.1);
  tween(antlers.scale, { x: 1, y: 1, z: 1 }, GROW_MS, { ease: Ease.backOut });
}
