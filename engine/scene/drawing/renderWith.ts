import type { Camera, Object3D, Scene } from 'three';
import { gpu } from '../../stage/gpu';

/**
 * Draws a scene together with guests that live in another tree, where they stay. Their places in the world must be up
 * to date. three needs no more than to find them among the scene's children.
 * The `first` time the shaders of all are compiled, also of what isn't in sight yet: so nothing stutters later.
 */
export function renderWith(guests: readonly Object3D[], scene: Scene, camera: Camera, first = false): void {
  const own = scene.children;
  scene.updateMatrixWorld();
  scene.matrixWorldAutoUpdate = false;
  scene.children = [...own, ...guests];
  try {
    // It also makes three count the lights. Else the shadows' shaders would be compiled for none, and anew a frame later.
    if (first) gpu.three.compile(scene, camera);
    gpu.three.render(scene, camera);
  } finally {
    scene.children = own;
  }
}
