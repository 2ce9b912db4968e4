import { Vector3 } from 'three';

/** What a camera sees through, of the surfaces whose material has `fadesNear`. */
export interface NearFade {
  /** Metres from the camera: nearer than `gone` nothing is left of them, beyond `solid` all. */
  gone: number;
  solid: number;
  /** Height in the world below which they stay: the thing that the hero stands on must not vanish. */
  above: number;
}

/** Shared by all materials; every world sets it before it draws. */
export const nearFadeUniform = { value: new Vector3(-1, 0, 0) };

export function setNearFade(fade: NearFade | null): void {
  const { gone = -1, solid = 0, above = 0 } = fade ?? {};
  nearFadeUniform.value.set(gone, solid, above);
}

/**
 * Leaves out pixels in an ordered dither pattern, so nothing has to be sorted. Phones draw a shader with `discard` more
 * slowly, which is why only the materials that ask for it get this code.
 */
export const NEAR_FADE = /* glsl */ `
uniform vec3 nearFade;
float bayer(vec2 pixel) {
  pixel = floor(pixel);
  return fract(pixel.x * .5 + pixel.y * pixel.y * .75);
}
bool fadesOut(vec3 place) {
  float left = max(smoothstep(nearFade.x, nearFade.y, distance(place, cameraPosition)), 1. - smoothstep(0., .3, place.y - nearFade.z));
  vec2 pixel = mod(gl_FragCoord.xy, 4.);
  return left < bayer(pixel) + bayer(pixel * .5) * .25 + .03;
}`;
