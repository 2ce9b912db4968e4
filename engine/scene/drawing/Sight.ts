import { Frustum, Matrix4, Sphere, Vector3 } from 'three';
import type { Lens } from '../Camera';

const matrix = new Matrix4();
const ball = new Sphere();

/** What the last frame of a world showed: so that what nobody sees needs less work. */
export class Sight {
  private readonly frustum = new Frustum();
  private readonly eye = new Vector3();
  private known = false;

  /** Before every draw. */
  look(lens: Lens): void {
    this.frustum.setFromProjectionMatrix(
      matrix.multiplyMatrices(lens.projectionMatrix, lens.matrixWorldInverse),
      lens.coordinateSystem,
    );
    this.eye.setFromMatrixPosition(lens.matrixWorld);
    this.known = true;
  }

  /** Metres from the camera to a place; infinite when nothing of the ball around it was in the frame. */
  distance(place: Vector3, radius: number): number {
    if (!this.known) return 0;
    if (!this.frustum.intersectsSphere(ball.set(place, radius))) return Number.POSITIVE_INFINITY;
    return this.eye.distanceTo(place);
  }
}
