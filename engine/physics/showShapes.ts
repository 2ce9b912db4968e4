import { Color, Vector3 } from 'three';
import { Lines } from '../scene/drawing/Lines';
import { worldOn } from '../scene/worldOn';
import { stage } from '../stage/stage';
import { timer } from '../time/timer';

/** A scene has thousands of lines: anew in each tick they would take all of its time. */
const EVERY_TICKS = 6;

/** For developers: draws the outlines of all physics shapes in the 3D world on the stage. */
export function showShapes(): void {
  let shown: Lines | undefined;
  const draw = (): void => {
    shown?.destroy();
    const world = worldOn(stage);
    if (!world) return;
    const { vertices, colors } = world.physics.raw.debugRender();
    const lines = world.root.add(new Lines(vertices.length / 6));
    const corner = (i: number): Vector3 => new Vector3().fromArray(vertices, i * 3);
    for (let i = 0; i < vertices.length / 3; i += 2)
      lines.draw(corner(i), corner(i + 1), `#${new Color().fromArray(colors, i * 4).getHexString()}`);
    shown = lines;
  };
  timer.everyFrame(stage, draw, EVERY_TICKS);
}
