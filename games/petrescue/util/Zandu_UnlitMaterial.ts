import {
  AdditiveBlending,
  LessDepth,
  NormalBlending,
  registerClass,
  type Texture,
  ToyMaterial,
} from '#engine';

/** The material's slots, and its blend modes. */
export const Zandu_Material_Define = {
  MAIN_TEX: 1,
  MAIN_TEX_ST: 2,
  COLOR: 3,
  BlendMode_Normal: 1,
  BlendMode_Additive: 2,
  BlendMode_Multiply: 3,
} as const;

const { MAIN_TEX, MAIN_TEX_ST, COLOR, BlendMode_Normal, BlendMode_Additive, BlendMode_Multiply } =
  Zandu_Material_Define;

type Four = readonly [number, number, number, number];

interface Slots {
  [MAIN_TEX]: Texture | null;
  [MAIN_TEX_ST]: Four;
  [COLOR]: Four;
}

/** A texture times a colour, whatever the light; it hides nothing behind it. */
export class Zandu_UnlitMaterial extends ToyMaterial {
  private slots: Slots = { [MAIN_TEX]: null, [MAIN_TEX_ST]: [1, 1, 0, 0], [COLOR]: [1, 1, 1, 1] };

  /** It hides what is behind it, whatever its opacity. */
  private covers = true;

  constructor() {
    super({ vertexColors: false, depthFunc: LessDepth });
    this.fogShare = 0;
    this.bePlain();
  }

  override copy(source: this): this {
    this.slots = { ...source.slots };
    this.covers = source.covers;
    return super.copy(source);
  }

  private bePlain(): void {
    this.unlit = 1;
    this.depthWrite = this.toneMapped = false;
  }

  /** Fills a slot, and passes all slots on to the engine's shader. */
  private setSlot<S extends keyof Slots>(slot: S, value: Slots[S]): void {
    this.slots[slot] = value;
    const [repeatX, repeatY, offsetX, offsetY] = this.slots[MAIN_TEX_ST];
    const [red, green, blue, alpha] = this.slots[COLOR];
    this.map = this.slots[MAIN_TEX];
    this.map?.repeat.set(repeatX, repeatY);
    this.map?.offset.set(offsetX, offsetY);
    this.color.setRGB(red, green, blue, 'srgb');
    this.opacity = this.covers ? 1 : alpha;
  }

  get MainTexture(): Texture | null {
    return this.slots[MAIN_TEX];
  }
  set MainTexture(texture: Texture | null) {
    this.setSlot(MAIN_TEX, texture);
    this.needsUpdate = true;
  }

  /** Red, green, blue, opacity, as they are seen. */
  set Color(color: Four) {
    this.setSlot(COLOR, color);
  }

  /** How often the texture is repeated, x and y, and how far it is moved. */
  set MainTex_ST(tiling: Four) {
    this.setSlot(MAIN_TEX_ST, tiling);
  }

  /** Any other number: it covers what is behind it. */
  SetBlendMode(mode: number): void {
    this.multiplies = mode === BlendMode_Multiply;
    this.bePlain();
    if (this.multiplies) return;
    this.blending = mode === BlendMode_Additive ? AdditiveBlending : NormalBlending;
    this.covers = mode !== BlendMode_Normal && mode !== BlendMode_Additive;
    this.opacity = this.covers ? 1 : this.slots[COLOR][3];
    // Always drawn after the ground, which would paint over it, as it writes no depth.
    this.transparent = true;
  }
}

export const Zandu_UnlitShader = {
  /** The engine has one shader for all materials, so what is registered under this name is the material that sets it up. */
  initShader(): void {
    registerClass('Zandu_UnlitShader', Zandu_UnlitMaterial);
  },
};
