import 'pixi.js/unsafe-eval'; // pages forbid generated code
import 'pixi.js/filters';
import { type Container, WebGLRenderer as PixiRenderer } from 'pixi.js';
import { NeutralToneMapping, WebGLRenderer as ThreeRenderer } from 'three';
import './leanPixi';
import { guarded } from '../events/report';
import { askForUpdate } from '../page/page';

/**
 * Extensions that three asks for in the middle of the first picture: there each answer takes until the chip is through with
 * its shaders.
 */
const NEEDED_TO_DRAW = ['KHR_parallel_shader_compile', 'EXT_texture_filter_anisotropic', 'WEBGL_multi_draw'];

/**
 * Both renderers on one canvas and one WebGL context. The 2D tree is the master; whoever draws 3D asks for three with
 * `useThree`, which hands the GPU over and back. Nobody calls three's `render` any other way.
 */
class Gpu {
  canvas!: HTMLCanvasElement;
  private pixelsPerUnit = 1;
  three!: ThreeRenderer;
  pixi!: PixiRenderer;
  private begin!: () => void;
  /** Both renderers are there. */
  readonly started = new Promise<void>((begin) => {
    this.begin = begin;
  });
  /** Drawn last. */
  private tree: Container | undefined;
  private readonly pictures = new Set<() => void>();
  private readonly restoreJobs = new Set<() => void>();

  /** On the canvas as it is, which should have its size. */
  async start(): Promise<void> {
    const { canvas, pixelsPerUnit } = this;
    // three makes the context: pixi needs the stencil for masks, and an opaque canvas is cheaper to compose.
    const three = startThree(canvas);
    three.autoClear = false; // it would wipe the 2D below
    three.autoClearStencil = false; // scene.background clears regardless, and would take pixi's masks along
    three.setPixelRatio(1); // sizes are given in real pixels; two roundings of one ratio may differ
    three.toneMapping = NeutralToneMapping;
    three.shadowMap.enabled = true;
    // To ask for errors means to wait for each shader; the browser tells of a broken one by itself.
    three.debug.checkShaderErrors = false;
    this.three = three;
    for (const name of NEEDED_TO_DRAW) three.extensions.has(name); // it remembers the answers

    this.pixi = new PixiRenderer();
    await this.pixi.init({
      canvas, // without it pixi makes a canvas of its own and does not hear of a lost context
      context: three.getContext() as WebGL2RenderingContext,
      width: canvas.width / pixelsPerUnit,
      height: canvas.height / pixelsPerUnit,
      resolution: pixelsPerUnit,
      backgroundColor: getComputedStyle(document.body).backgroundColor, // no dark flash while a game loads
      skipExtensionImports: true, // else pixi fetches a further script at start, with helpers for screen readers
    });
    // Both libraries were first to listen for this, so they are ready when the jobs run.
    canvas.addEventListener('webglcontextrestored', () => {
      for (const job of this.restoreJobs) job();
    });
    this.begin();
  }

  /** The system has taken the WebGL context away; nothing can be drawn until it is restored. */
  get isLost(): boolean {
    return this.three.getContext().isContextLost();
  }

  /** Canvas size in real pixels, and how many of them make one design unit. */
  resize(pixelWidth: number, pixelHeight: number, pixelsPerUnit: number): void {
    this.pixelsPerUnit = pixelsPerUnit;
    if (!this.three) {
      Object.assign(this.canvas, { width: pixelWidth, height: pixelHeight });
      return;
    }
    this.pixi.resize(pixelWidth / pixelsPerUnit, pixelHeight / pixelsPerUnit, pixelsPerUnit);
    this.three.setSize(pixelWidth, pixelHeight, false);
  }

  /** One displayed frame: first the 3D that goes into textures, then the tree. */
  draw(tree: Container): void {
    if (this.isLost) return;
    this.tree = tree;
    if (this.pictures.size > 0) {
      this.useThree(() => {
        for (const picture of this.pictures) guarded(picture);
        this.three.setRenderTarget(null);
      });
    }
    this.pixi.render({ container: tree });
  }

  /** For 3D that is drawn into a texture: called with three at hand before every frame. Returns the end of it. */
  beforeDraw(picture: () => void): () => void {
    this.pictures.add(picture);
    return () => void this.pictures.delete(picture);
  }

  /** For 3D that nobody is to see. Between two frames it wipes the canvas, so the last one is drawn again. */
  drawUnseen(things: () => void): void {
    this.useThree(things);
    if (this.tree) this.draw(this.tree);
  }

  /** For what exists only on the GPU (drawn textures, environment maps): makes it again after a lost context. */
  onRestored(job: () => void): () => void {
    this.restoreJobs.add(job);
    return () => void this.restoreJobs.delete(job);
  }

  /**
   * The hand-over: resets both libraries' idea of the GPU. `insideTree` is for 3D drawn while pixi walks its tree:
   * it also carries the mask in force over to three, and puts pixi's target back.
   */
  useThree(draw: () => void, insideTree = false): void {
    const { three, pixi } = this;
    const gl = three.getContext() as WebGL2RenderingContext;
    const targets = pixi.renderTarget;
    const bound = insideTree ? targets.getBindState() : null;
    const mask = insideTree ? targets.getGpuRenderTarget(targets.renderTarget) : null;

    gl.bindVertexArray(null); // three's reset leaves pixi's bound when three has drawn nothing since the last one
    three.resetState();
    if (mask && mask.maskStackIndex > 0) {
      pixi.stencil.resetState();
      pixi.stencil.setStencilMode(mask.stencilMode, mask.stencilReference);
      three.state.buffers.stencil.setLocked(true); // three's materials would switch the test off
    }
    try {
      draw();
    } finally {
      three.state.buffers.stencil.setLocked(false);
      gl.disable(gl.SCISSOR_TEST); // pixi never touches it, so it would clip all later 2D
      pixi.resetState();
      if (bound && mask) {
        targets.bind(bound);
        pixi.stencil.setStencilMode(mask.stencilMode, mask.stencilReference);
      }
    }
  }
}

function startThree(canvas: HTMLCanvasElement): ThreeRenderer {
  try {
    return new ThreeRenderer({ canvas, antialias: true, stencil: true, alpha: false });
  } catch (error) {
    askForUpdate(); // there is no WebGL 2
    throw error;
  }
}

export const gpu = new Gpu();
