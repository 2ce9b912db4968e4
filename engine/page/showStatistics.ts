import { Screen } from '../layout/Screen';
import { Label } from '../node/Label';
import type { Node } from '../node/Node';
import { worldOn } from '../scene/worldOn';
import { stage } from '../stage/stage';
import { touched } from '../stage/Touches';
import { timer } from '../time/timer';

const EVERY_MS = 500;

/**
 * In the corner of the screen: frames a second, what a frame costs, and which node takes a touch where the pointer is.
 */
export function showStatistics(): void {
  const label = Object.assign(new Label(), { x: 12, y: 12, zOrder: 10000, fontSize: 22, color: '#ffffff' });
  Object.assign(label, { stroke: 4, strokeColor: '#1c2450', mouseEnabled: false });
  stage.add(label);
  let frames = 0;
  const count = (): void => {
    frames++;
    requestAnimationFrame(count);
  };
  count();
  timer.loop(EVERY_MS, label, () => {
    const { calls, triangles } = worldOn(stage)?.stats ?? { calls: 0, triangles: 0 };
    const cost = `${(frames * 1000) / EVERY_MS} fps  ${calls} draws  ${triangles} triangles`;
    label.text = `${cost}\n${pathOf(touched(stage, stage.pointer)) || 'nothing takes a touch here'}`;
    frames = 0;
  });
}

function pathOf(node: Node | null): string {
  if (!node?.parent) return '';
  const name = node.name || fieldOf(node) || (node instanceof Screen ? node.path : '');
  return [pathOf(node.parent), name].filter(Boolean).join('/');
}

/** The nodes that a layout calls `var` have no name: they are fields of their screen. */
function fieldOf(node: Node): string | undefined {
  for (let owner = node.parent; owner; owner = owner.parent) {
    const field = Object.entries(owner).find(([, value]) => value === node);
    if (field) return field[0];
  }
  return undefined;
}
