import type { Camera, Node, Point, Ray, Vector3 } from '#engine';

/** Between the world and the screen. */
export class CameraEx {
  /** The ground under a point of the stage. */
  static ScreenPosToWorldPos(camera: Camera, screenPos: Point): Vector3 {
    const { origin, direction } = camera.ray(screenPos);
    return origin.addScaledVector(direction, -origin.y / direction.y);
  }

  /** Where a place appears: on the stage, or within `ui`. `out` receives the point on the stage. */
  static GetPointFrom3DWorld(camera: Camera, pos3d: Vector3, out?: Point | null, ui?: Node): Point {
    const { x, y } = camera.toStage(pos3d);
    if (out) Object.assign(out, { x, y });
    return ui ? ui.toLocal({ x, y }) : { x, y };
  }

  /** Begins at the camera, its direction has length 1. */
  static ScreenPosToRay(camera: Camera, screenPos: Point, ray?: Ray): Ray {
    const found = camera.ray(screenPos);
    return ray ? ray.copy(found) : found;
  }
}
