import type { Camera, Object3D, Scene } from 'three';
import { gpu } from '../stage/gpu';

/**
 * Draws a scene together with guests that live in another tree, where they stay. Their places in the world must be up
 * to date. three needs no more than to find them among the scene's children.
 */
export function renderWith(guests: readonly Object3D[], scene: Scene, camera: Camera): void {
  const own = scene.children;
  scene.updateMatrixWorld();
  scene.matrixWorldAutoUpdate = false;
  scene.children = [...own, ...guests];
  try {
    gpu.three.render(scene, camera);
  } finally {
    scene.children = own;
  }
}
