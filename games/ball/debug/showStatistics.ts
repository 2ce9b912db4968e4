import { Label, stage, timer } from '#engine';
import { GameGlobals } from '../GameGlobals';

const EVERY_MS = 500;

/** Frames a second and what a frame costs, in the corner of the screen. For developers: `?debug=true`. */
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
    const { calls, triangles } = GameGlobals.curScene?.stats ?? { calls: 0, triangles: 0 };
    label.text = `${(frames * 1000) / EVERY_MS} fps  ${calls} draws  ${triangles} triangles`;
    frames = 0;
  });
}
