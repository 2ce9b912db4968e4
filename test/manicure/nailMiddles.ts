import { Box3, Vector3 } from 'three';
import type { Point } from '#engine';
import { ManicureScene } from '../../games/manicure/scene/ManicureScene';

/** The box around the finished nail of finger 1 to 5, in the world. */
export const nailBox = (finger: number): Box3 =>
  new Box3().setFromObject(ManicureScene.instance.machine.curNailAll!.at(`Nail${finger}`).object, true);

/** Runs in the page. Returns where on the stage the middle of each nail of the hand is drawn. */
export function nailMiddles(): Point[] {
  const { salon } = ManicureScene.instance;
  return [1, 2, 3, 4, 5].map((finger) => {
    const { x, y } = salon.world.camera!.toStage(nailBox(finger).getCenter(new Vector3()));
    return { x, y };
  });
}
