import { AdditiveBlending, LessDepth, NormalBlending, type Texture, ToyMaterial } from '#engine';

export enum Zandu_Material_Define {
  BlendMode_Normal = 1,
  BlendMode_Additive = 2,
  BlendMode_Multiply = 3,
}

type Four = readonly [number, number, number, number];

/** A picture times a colour, whatever the light; it hides nothing behind it. */
export class Zandu_UnlitMaterial extends ToyMaterial {
  private tiling: Four = [1, 1, 0, 0];

  constructor() {
    super({ vertexColors: false, depthFunc: LessDepth });
    this.fogShare = 0;
    this.bePlain();
  }

  override copy(source: this): this {
    this.tiling = source.tiling;
    return super.copy(source);
  }

  private bePlain(): void {
    this.unlit = 1;
    this.depthWrite = this.toneMapped = false;
  }

  get MainTexture(): Texture | null {
    return this.map;
  }
  set MainTexture(texture: Texture | null) {
    this.map = texture;
    this.MainTex_ST = this.tiling;
    this.needsUpdate = true;
  }

  /** Red, green, blue, opacity, as they are seen. */
  set Color([red, green, blue, alpha]: Four) {
    this.color.setRGB(red, green, blue, 'srgb');
    this.opacity = alpha;
  }

  /** How often the picture is repeated, x and y, and how far it is moved. */
  set MainTex_ST(tiling: Four) {
    this.tiling = tiling;
    this.map?.repeat.set(tiling[0], tiling[1]);
    this.map?.offset.set(tiling[2], tiling[3]);
  }

  /** Any other number: it covers what is behind it. */
  SetBlendMode(mode: number): void {
    this.multiplies = mode === Zandu_Material_Define.BlendMode_Multiply;
    this.bePlain();
    if (this.multiplies) return;
    this.blending = mode === Zandu_Material_Define.BlendMode_Additive ? AdditiveBlending : NormalBlending;
    this.transparent = mode in Zandu_Material_Define;
  }
}
