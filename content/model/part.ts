import { MathUtils, Matrix4, Vector3 } from 'three';
import type {
  AnimatorData,
  BodyData,
  CameraData,
  ColliderData,
  ComponentData,
  LightData,
  NodeExtras,
  ParticleData,
  ShapeData,
  Triple,
} from '#engine/scene/schema';
import type { Clip } from './clip';
import type { Material } from './material';
import { type Bounds, degrees, join, type Shape } from './shape';

/** A collider's form: written out, or fitted around the part with everything below it. */
export type Form = ShapeData | 'box' | 'ball' | 'drum' | 'capsule' | 'hull' | 'mesh';

type Without<T, K extends PropertyKey> = T extends unknown ? Omit<T, K> : never;

/**
 * A node of a scene or prefab: a place, perhaps something to see, and what it does. The methods change the part and
 * hand it back, so that one reads as one sentence.
 */
export class Part {
  readonly children: Part[] = [];
  readonly components: ComponentData[] = [];
  readonly clips: Clip[] = [];
  readonly extras: Omit<NodeExtras, 'euler' | 'components'> = {};
  position: Triple = [0, 0, 0];
  euler: Triple = [0, 0, 0];
  size: Triple = [1, 1, 1];
  /** Of a skin that bends: the names of its joints, which stand beside it or below. */
  bones?: string[];

  constructor(
    public name: string,
    public shape?: Shape,
    public material?: Material,
  ) {}

  add(...parts: (Part | Part[])[]): this {
    this.children.push(...parts.flat());
    return this;
  }

  at(x: number, y: number, z: number): this {
    this.position = [x, y, z];
    return this;
  }

  /** Degrees: nod (x), turn (y), lean (z). */
  turn(x: number, y: number, z: number): this {
    this.euler = [x, y, z];
    return this;
  }

  /** Points its -z at a place beside it, as cameras and suns need it. */
  aim(x: number, y: number, z: number): this {
    const [dx, dy, dz] = [x - this.position[0], y - this.position[1], z - this.position[2]];
    const pitch = MathUtils.radToDeg(Math.atan2(dy, Math.hypot(dx, dz)));
    return this.turn(pitch, MathUtils.radToDeg(Math.atan2(-dx, -dz)), 0);
  }

  scale(x: number, y = x, z = x): this {
    this.size = [x, y, z];
    return this;
  }

  // ---- What it is to the game

  /** Something to bump into. Without a form: a box around all that is in the part. */
  solid(
    form: Form | ShapeData[] = 'box',
    more: Partial<Without<ColliderData, 'type' | 'shapes'>> = {},
  ): this {
    const shapes = Array.isArray(form) ? form : [typeof form === 'string' ? this.fit(form) : form];
    return this.with({ type: 'collider', shapes, ...more });
  }

  /** Notices what enters it, and lets it through. */
  trigger(
    form: Form | ShapeData[] = 'box',
    more: Partial<Without<ColliderData, 'type' | 'shapes'>> = {},
  ): this {
    return this.solid(form, { trigger: true, ...more });
  }

  /** Falls, rolls and gets pushed; needs a `solid` too. */
  body(data: Without<BodyData, 'type'>): this {
    return this.with({ type: 'body', ...data });
  }

  particles(data: Without<ParticleData, 'type'>): this {
    return this.with({ type: 'particles', ...data });
  }

  script(key: string, props?: Record<string, unknown>): this {
    return this.with({ type: 'script', key, ...(props && { props }) });
  }

  camera(data: Without<CameraData, 'type'>): this {
    return this.with({ type: 'camera', ...data });
  }

  light(data: Without<LightData, 'type'>): this {
    return this.with({ type: 'light', ...data });
  }

  /** Clips that move this part and those below it; `play` names the one that starts by itself. */
  animate(clips: Clip[], start: Without<AnimatorData, 'type' | 'clips'> = {}): this {
    this.clips.push(...clips);
    return this.with({
      type: 'animator',
      clips: clips.map(({ tracks: _, ...data }) => data),
      ...start,
    });
  }

  with(...components: ComponentData[]): this {
    this.components.push(...components);
    return this;
  }

  /** There, but neither drawn nor solid until the game switches it on. */
  off(): this {
    this.extras.active = false;
    return this;
  }

  layer(number: number): this {
    this.extras.layer = number;
    return this;
  }

  /** The ranges of all its parts count to its origin: no part switches to a plainer version before the others. */
  switchesAsOne(): this {
    this.extras.rangeOrigin = true;
    return this;
  }

  shadow(cast: boolean, receive = true): this {
    this.extras.castShadow = cast;
    this.extras.receiveShadow = receive;
    return this;
  }

  // ---- Looking around

  /** The first part of that name, this one included. */
  find(name: string): Part | undefined {
    for (const part of this.all()) if (part.name === name) return part;
    return undefined;
  }

  /** This part and everything below, parents first. */
  *all(): Generator<Part> {
    yield this;
    for (const child of this.children) yield* child.all();
  }

  /** The same again, to stand elsewhere; surfaces are shared, so copies cost next to nothing. */
  copy(name = this.name): Part {
    const twin = new Part(name, this.shape, this.material);
    twin.position = this.position;
    twin.euler = this.euler;
    twin.size = this.size;
    twin.bones = this.bones;
    Object.assign(twin.extras, this.extras);
    twin.components.push(...structuredClone(this.components));
    twin.clips.push(...this.clips);
    return twin.add(this.children.map((child) => child.copy()));
  }

  /** From the part's own space into its parent's. */
  get matrix(): Matrix4 {
    return new Matrix4().compose(
      new Vector3(...this.position),
      degrees(this.euler),
      new Vector3(...this.size),
    );
  }

  /** All surface at and below this part, in the part's own space. */
  surface(): Shape {
    return join(
      this.shape ?? [],
      this.children.map((child) => child.surface().transform(child.matrix)),
    );
  }

  private fit(form: Exclude<Form, ShapeData>): ShapeData {
    if (form === 'hull' || form === 'mesh') return { kind: form };
    const surface = this.surface();
    if (!surface.count) throw new Error(`${this.name}: nothing to fit a collider to; write its form out`);
    return fitted(form, surface.bounds());
  }
}

function fitted(form: 'box' | 'ball' | 'drum' | 'capsule', { size, center }: Bounds): ShapeData {
  if (form === 'box') return { kind: 'box', size, center };
  const radius = Math.max(size[0], size[2]) / 2;
  if (form === 'ball') return { kind: 'sphere', radius, center };
  return { kind: form === 'drum' ? 'cylinder' : 'capsule', radius, height: size[1], center };
}

/** `part('Coin_Flat', coin).trigger()` */
export const part = (name: string, shape?: Shape, material?: Material): Part =>
  new Part(name, shape, material);
