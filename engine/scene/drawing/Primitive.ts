import {
  BoxGeometry,
  type BufferGeometry,
  CylinderGeometry,
  type Material,
  Mesh,
  SphereGeometry,
} from 'three';
import { Node3 } from '../Node3';
import type { Triple } from '../schema';
import { ToyMaterial } from '../surfaces/ToyMaterial';

/** A plain body made in code: for marks and measuring, not for models. */
export class Primitive extends Node3 {
  protected constructor(name: string, geometry: BufferGeometry, material: Material) {
    super(name, new Mesh(geometry, material));
    if (material instanceof ToyMaterial) material.owner = this;
  }

  static box(size: Triple, color = '#ffffff'): Primitive {
    return new Primitive('box', new BoxGeometry(...size), painted(color));
  }

  static ball(radius: number, color = '#ffffff'): Primitive {
    return new Primitive('ball', new SphereGeometry(radius), painted(color));
  }

  /** Stands along y. */
  static cylinder(radius: number, height: number, sides = 16, color = '#ffffff'): Primitive {
    return new Primitive('cylinder', new CylinderGeometry(radius, radius, height, sides), painted(color));
  }

  /** Its surface belongs to no file. */
  override destroy(): void {
    super.destroy();
    this.meshes[0]?.geometry.dispose();
  }
}

const painted = (color: string): ToyMaterial => new ToyMaterial({ color, vertexColors: false });
