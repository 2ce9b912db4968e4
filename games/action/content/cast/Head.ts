import { type Brush, type Face, face, type Lump, type Shape, Skin } from '#content/model';
import type { Triple } from '#engine/scene/schema';
import type { Sculpture } from './figures';

interface Clay {
  /** Carries the face. */
  skull?: boolean;
  grain?: number;
  brush?: Brush;
}

/** Sculpts around the middle of somebody's head, and sticks a face on. */
export class Head {
  private readonly skulls: Shape[] = [];

  constructor(
    private readonly one: Sculpture,
    private readonly at: Triple,
    private readonly bone = 'head',
  ) {}

  clay(lumps: Lump[], { skull = false, grain = 0.038, brush }: Clay = {}): this {
    const shape = this.one.body.bend(
      lumps.map((lump) => ({ ...lump, bone: lump.bone ?? this.bone })),
      grain,
      { at: this.at, softness: 0.035, brush },
    );
    if (skull) this.skulls.push(shape);
    return this;
  }

  skin(): Skin {
    return new Skin(...this.skulls);
  }

  face(look: Face): this {
    const { eyes, features } = face(this.skin(), look);
    const [x, y, z] = this.at;
    this.one.frame.bones.eyes.at = [x, y + look.eyes[1], z];
    this.one.body.ride('eyes', eyes.at(x, y, z));
    return look.mouth || look.cheeks || look.brows ? this.wear(features) : this;
  }

  wear(...shapes: Shape[]): this {
    this.one.body.ride(this.bone, ...shapes.map((shape) => shape.at(...this.at)));
    return this;
  }
}
