/**
 * Threads of light that wander over water, 0..1 at a place seen from above. They are where two waves meet that bend each other,
 * and end before they would flicker.
 */
export const RIPPLES = /* glsl */ `
uniform float time;
float threads(vec2 at, float away) {
  vec2 bent = at * 2.5;
  bent += .8 * sin(bent.yx * .53 + time * vec2(.5, -.4));
  bent += .45 * sin(bent.yx * 1.31 + time * vec2(-.7, .6));
  float wave = abs(sin(bent.x) + sin(bent.y));
  float blur = fwidth(wave);
  return smoothstep(.17 + blur, .06 - blur, wave) * smoothstep(55., 8., away);
}`;
