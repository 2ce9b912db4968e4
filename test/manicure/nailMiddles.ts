import { Box3, Vector3 } from 'three';
import type { Point } from '#engine';
import { ManicureScene } from '../../games/manicure/scene/ManicureScene';

/** Runs in the page. Returns where on the stage the middle of each nail of the hand is drawn. */
export function nailMiddles(): Point[] {
  const { machine, salon } = ManicureScene.instance;
  return [1, 2, 3, 4, 5].map((finger) => {
    const box = new Box3().setFromObject(machine.curNailAll!.at(`Nail${finger}`).object, true);
    const { x, y } = salon.world.camera!.toStage(box.getCenter(new Vector3()));
    return { x, y };
  });
}
