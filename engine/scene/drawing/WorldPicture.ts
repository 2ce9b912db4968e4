import { ExternalSource, groupD8, Sprite, Texture } from 'pixi.js';
import { Scene, SRGBColorSpace, Vector3, WebGLRenderTarget } from 'three';
import { Node } from '../../node/Node';
import { gpu } from '../../stage/gpu';
import type { Camera } from '../Camera';
import { Particles } from '../effects/Particles';
import type { Node3 } from '../Node3';
import { setAir } from '../surfaces/air';
import { setNearFade } from '../surfaces/nearFade';
import { renderWith } from './renderWith';
import { studioLights } from './studioLights';

interface PictureOptions {
  /** Drawn with all that is below it, and nothing else. */
  node: Node3;
  camera: Camera;
  /** Side of the square, in pixels and in design units. */
  size: number;
}

/** A 3D node as an ordinary 2D picture that may fade, turn and be masked: previews in shops, rewards. Clear around the node. */
export class WorldPicture extends Node {
  private readonly target: WebGLRenderTarget;
  private readonly source: ExternalSource;
  private readonly studio = new Scene();
  private readonly particles: readonly Particles[];
  private readonly forgetRestore: () => void;
  private endDrawing = (): void => {};

  constructor(private readonly options: PictureOptions) {
    super();
    const { node, camera, size } = options;
    camera.aside = true;
    node.setApart();
    this.particles = [...node.all()].flatMap((one) => one.get(Particles) ?? []);
    this.studio.add(...studioLights());
    this.target = new WebGLRenderTarget(size, size, { samples: 4, colorSpace: SRGBColorSpace });
    // Makes three treat the texture like the canvas: tone mapping and screen colours, kept as plain bytes.
    Object.assign(this.target, { isXRRenderTarget: true });
    this.target.texture.internalFormat = 'RGBA8';
    this.source = new ExternalSource({
      resource: this.texture(),
      renderer: gpu.pixi,
      width: size,
      height: size,
    });
    // WebGL counts rows from the bottom.
    const texture = new Texture({ source: this.source, rotate: groupD8.MIRROR_VERTICAL });
    this.addView(new Sprite(texture));
    this.width = this.height = size;
    this.forgetRestore = gpu.onRestored(() => this.source.updateGPUTexture(this.texture(), size, size));
  }

  override goLive(): void {
    super.goLive();
    this.endDrawing = gpu.beforeDraw(() => this.draw());
  }

  override goIdle(): void {
    this.endDrawing();
    super.goIdle();
  }

  override destroy(): void {
    if (this.destroyed) return;
    super.destroy();
    this.forgetRestore();
    this.source.destroy();
    this.target.dispose();
  }

  private draw(): void {
    const { node, camera } = this.options;
    if (node.destroyed) return;
    const { three } = gpu;
    const { studio } = this;
    setAir(null, new Vector3());
    setNearFade(camera.nearFade);
    node.object.updateWorldMatrix(true, true);
    three.setRenderTarget(this.target);
    three.setClearColor(0x000000, 0);
    three.clear();
    const flying = this.particles.map(({ mesh }) => mesh).filter(({ parent }) => parent !== null);
    renderWith([node.object, ...flying], studio, camera.focus(1));
  }

  private texture(): WebGLTexture {
    const { three } = gpu;
    gpu.useThree(() => three.initRenderTarget(this.target));
    // three has no public way to it.
    return (three.properties.get(this.target.texture) as { __webglTexture: WebGLTexture }).__webglTexture;
  }
}
