import { BackSide, Color, Mesh, ShaderMaterial, SphereGeometry, Vector3, Vector4 } from 'three';
import { ticker } from '../../time/ticker';
import type { SkyData } from '../schema';

/**
 * The air of the world that is being drawn: its sky, and how things fade into it. All materials read these same
 * uniforms; every world sets them before it draws.
 */
export const airUniforms = {
  /** As shown on the screen, not as light: the mix happens after tone mapping. */
  skyColors: { value: [new Color(), new Color(), new Color(), new Color()] },
  skyStops: { value: new Vector4() },
  skyFlat: { value: 0 },
  /** Turns a pixel's place on the canvas into its height on the world's picture, 0 below to 1 above. */
  screenRow: { value: new Vector3() },
  /** near, far, greatest share */
  fog: { value: new Vector3() },
  /** from, to, greatest share, by height in the world */
  haze: { value: new Vector3() },
  /** Seconds, for what moves by itself on a surface. */
  time: { value: 0 },
};

export const SKY_COLOR = /* glsl */ `
uniform vec3 skyColors[4];
uniform vec4 skyStops;
uniform float skyFlat;
uniform vec3 screenRow;
vec3 skyColor(vec3 direction) {
  float y = mix(direction.y, dot(screenRow, vec3(gl_FragCoord.xy, 1.)), skyFlat);
  vec3 color = mix(skyColors[0], skyColors[1], smoothstep(skyStops.x, skyStops.y, y));
  color = mix(color, skyColors[2], smoothstep(skyStops.y, skyStops.z, y));
  return mix(color, skyColors[3], smoothstep(skyStops.z, skyStops.w, y));
}`;

export function setAir(sky: SkyData | null, screenRow: Vector3): void {
  const { skyColors, skyStops, skyFlat, fog, haze, time } = airUniforms;
  airUniforms.screenRow.value.copy(screenRow);
  const { near, far, max } = sky?.fog ?? { near: 0, far: 1, max: 0 };
  fog.value.set(near, far, max);
  const { from, to, max: most } = sky?.haze ?? { from: 0, to: -1, max: 0 };
  haze.value.set(from, to, most);
  time.value = ticker.now / 1000;
  if (!sky) return;
  sky.colors.forEach((color, i) => {
    skyColors.value[i].set(color).convertLinearToSRGB();
  });
  skyStops.value.set(...sky.stops);
  skyFlat.value = sky.flat ? 1 : 0;
}

/** Drawn first and behind everything, however near the camera's far plane is. */
export function makeSky(): Mesh<SphereGeometry, ShaderMaterial> {
  const material = new ShaderMaterial({
    uniforms: airUniforms,
    side: BackSide,
    depthWrite: false,
    depthTest: false,
    vertexShader: /* glsl */ `
      varying vec3 direction;
      void main() {
        direction = position;
        // Only the camera's turn counts, so the sky is never reached.
        gl_Position = projectionMatrix * vec4(mat3(viewMatrix) * position, 1.);
        gl_Position.z = 0.;
      }`,
    // A little noise, or wide soft blends show steps.
    fragmentShader: /* glsl */ `
      ${SKY_COLOR}
      varying vec3 direction;
      void main() {
        float noise = fract(52.98292 * fract(dot(gl_FragCoord.xy, vec2(.0671106, .0058372)))) - .5;
        gl_FragColor = vec4(skyColor(normalize(direction)) + noise / 255., 1.);
      }`,
  });
  const sky = new Mesh(new SphereGeometry(100, 24, 16), material);
  sky.renderOrder = -1000;
  sky.frustumCulled = false;
  return sky;
}
