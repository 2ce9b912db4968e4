export type { Texture } from 'three';
export {
  AdditiveBlending,
  Box3,
  Color,
  Euler,
  LessDepth,
  MathUtils,
  Matrix4,
  NormalBlending,
  Quaternion,
  Ray,
  Vector2,
  Vector3,
  Vector4,
} from 'three';
export type { Angles } from './Angles';
export { Camera } from './Camera';
export { type Component, type ComponentClass, registerComponent } from './Component';
export { Lines, trianglesOf } from './drawing/Lines';
export { Primitive } from './drawing/Primitive';
export { WorldPicture } from './drawing/WorldPicture';
export { Particles } from './effects/Particles';
export type { Layer, Recipe } from './effects/recipe';
export { Animator, type ClipOptions } from './figures/Animator';
export { Light } from './Light';
export { loadModel, type Model } from './Model';
export { Node3 } from './Node3';
export type { ColliderData, ShapeData, Triple } from './schema';
export { PaintTexture } from './surfaces/PaintTexture';
export { ToyMaterial } from './surfaces/ToyMaterial';
export { loadTexture, pixelsOf } from './surfaces/texture';
export { loadWorld, World } from './World';
