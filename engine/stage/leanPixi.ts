import { GlContextSystem, GlLimitsSystem } from 'pixi.js';

/**
 * What pixi asks the GPU at every start, less all that we have no use for: the page waits for each answer.
 */

/** Throws when an upgrade of pixi has renamed a method: the replacement would never be called. */
function replaceMethods(prototype: object, methods: object): void {
  for (const name of Object.keys(methods))
    if (!(name in prototype)) throw new Error(`pixi has no method "${name}" to replace`);
  Object.assign(prototype, methods);
}

/** Kinds of compressed pictures, mostly. */
replaceMethods(GlContextSystem.prototype, {
  getExtensions(this: GlContextSystem) {
    this.extensions = { loseContext: this.gl.getExtension('WEBGL_lose_context')! };
  },
});

/**
 * Pictures that can be drawn in one call though they lie in different atlases. With as many as the GPU can take, which
 * pixi would try out, the shader takes long to compile; few screens have more than this.
 */
const PICTURES_AT_ONCE = 8;

replaceMethods(GlLimitsSystem.prototype, {
  contextChange(
    this: Pick<GlLimitsSystem, keyof GlLimitsSystem> & { _renderer: { gl: WebGL2RenderingContext } },
  ) {
    const { gl } = this._renderer;
    this.maxTextures = gl.getParameter(gl.MAX_TEXTURE_IMAGE_UNITS);
    this.maxBatchableTextures = PICTURES_AT_ONCE;
    this.maxUniformBindings = gl.getParameter(gl.MAX_UNIFORM_BUFFER_BINDINGS);
    this.minUniformBufferOffsetAlignment = gl.getParameter(gl.UNIFORM_BUFFER_OFFSET_ALIGNMENT);
  },
});
