/**
 * What everything mirrors: a small studio, white in the middle, sky blue above, peach below, with three soft panels whose
 * reflections make things look like vinyl. As a formula it is there with the first frame; as a texture, phones would
 * work on it for a second at every start.
 */
export const ROOM_LIGHT = /* glsl */ `
// Of a panel: towards its middle, and its two sides, each scaled so that the edges lie at 1.
float roomPanel(vec3 direction, vec3 middle, vec3 across, vec3 along) {
  float away = dot(direction, middle);
  vec2 spot = abs(vec2(dot(direction, across), dot(direction, along)) / max(away, .0001));
  vec2 inside = smoothstep(1.35, .65, spot);
  return step(.0001, away) * inside.x * inside.y;
}

// Rough things see it all at once: fitted to the same room, seen through their blur.
vec3 blurredRoomLight(vec3 direction, float contrast) {
  float shape = dot(direction, vec3(-.0434, 0., .0354)) + dot(direction.xyx * direction.yzz, vec3(-.064, .0479, -.0464));
  return .5 * (vec3(1.019, .949, .951) + vec3(.017, .212, .325) * direction.y + shape * contrast);
}

vec3 roomLight(vec3 direction, float roughness) {
  float y = direction.y;
  vec3 light = blurredRoomLight(direction, mix(1.7, 1., smoothstep(.7, 1., roughness)));
  float gloss = smoothstep(.6, .13, roughness);
  if (gloss > 0.) {
    vec3 sharp = mix(vec3(1.), y > 0. ? vec3(.624, .807, 1.) : vec3(1., .694, .578), min(1., y > 0. ? y : -2. * y));
    sharp += 8. * roomPanel(direction, vec3(-.0649, .0779, .0519), vec3(-.3675, 0., -.4593), vec3(.4449, .6081, -.356));
    sharp += 3. * roomPanel(direction, vec3(.1071, .0714, .0357), vec3(-.527, 0., 1.5811), vec3(-.2535, .4226, -.0845));
    sharp += 3. * roomPanel(direction, vec3(0., .0676, -.0946), vec3(.3333, 0., 0.), vec3(0., 1.3562, .9687));
    light = mix(light, .5 * sharp, gloss);
  }
  return light;
}`;
