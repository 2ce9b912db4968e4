import { Label } from '../node/Label';
import { World } from '../scene/World';
import { stage } from '../stage/stage';
import { timer } from '../time/timer';

const EVERY_MS = 500;

/** With `?debug=true` in the address: frames a second and what a frame costs, in the corner of the screen. */
export function showStatistics(): void {
  if (new URLSearchParams(location.search).get('debug') !== 'true') return;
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
    const world = stage.children.find((node): node is World => node instanceof World);
    const { calls, triangles } = world?.stats ?? { calls: 0, triangles: 0 };
    label.text = `${(frames * 1000) / EVERY_MS} fps  ${calls} draws  ${triangles} triangles`;
    frames = 0;
  });
}
