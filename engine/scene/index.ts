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
} from 'three';
export type { Angles } from './Angles';
export { Animator, type ClipOptions } from './Animator';
export { Camera } from './Camera';
export { type Component, type ComponentClass, registerComponent } from './Component';
export type { Layer, Recipe } from './effects/recipe';
export { Light } from './Light';
export { Lines, trianglesOf } from './Lines';
export { loadModel, type Model } from './Model';
export { Node3 } from './Node3';
export { PaintTexture } from './PaintTexture';
export { Particles } from './Particles';
export { Primitive } from './Primitive';
export type { ColliderData, ShapeData, Triple } from './schema';
export { ToyMaterial } from './ToyMaterial';
export { loadTexture, pixelsOf } from './texture';
export { loadWorld, World } from './World';
export { WorldPicture } from './WorldPicture';
