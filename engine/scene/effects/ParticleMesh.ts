import {
  Color,
  CustomBlending,
  DynamicDrawUsage,
  InstancedBufferAttribute,
  InstancedBufferGeometry,
  Mesh,
  OneFactor,
  OneMinusSrcAlphaFactor,
  PlaneGeometry,
  ShaderMaterial,
  type Vector3,
} from 'three';
import { valueAt } from './numbers';
import type { ParticleData } from './Particles';

/** One particle in the air. */
export interface Mote {
  place: Vector3;
  speed: Vector3;
  /** 0 at birth, 1 at its end. */
  age: number;
  /** Seconds. */
  life: number;
  size: number;
  /** Which of the system's colours. */
  color: number;
  /** In whole turns. */
  turn: number;
  spin: number;
}

const LOOKS: ParticleData['look'][] = ['dot', 'soft', 'star', 'ring', 'confetti', 'smoke', 'heart', 'spark'];

const VERTEX = /* glsl */ `
attribute vec4 spot; // place and size
attribute vec4 tint;
attribute float turn;
uniform int look;
varying vec2 at;
varying vec4 color;
void main() {
  at = position.xy * 2.;
  color = tint;
  float angle = turn * 6.2832;
  vec2 corner = position.xy;
  if (look == 4) corner.x *= cos(angle * 2.); // confetti tumbles
  corner = mat2(cos(angle), sin(angle), -sin(angle), cos(angle)) * corner;
  vec4 center = viewMatrix * vec4(spot.xyz, 1.);
  gl_Position = projectionMatrix * (center + vec4(corner * spot.w, 0., 0.));
}`;

/** Every look is a distance to an edge, so it is crisp at any size and needs no picture. */
const FRAGMENT = /* glsl */ `
uniform int look;
uniform float glow;
varying vec2 at;
varying vec4 color;

float star(vec2 p) {
  float fifth = 1.25664;
  float a = mod(atan(p.x, p.y) + fifth * .5, fifth) - fifth * .5;
  vec2 q = length(p) * vec2(cos(a), abs(sin(a)));
  vec2 edge = vec2(.42 * cos(fifth * .5) - .92, .42 * sin(fifth * .5));
  return dot(q - vec2(.92, 0.), normalize(vec2(edge.y, -edge.x)));
}

float heart(vec2 p) {
  p = vec2(abs(p.x), p.y * .95 + .62) / 1.2;
  if (p.x + p.y > 1.) return length(p - vec2(.25, .75)) - .3536;
  vec2 tip = p - .5 * max(p.x + p.y, 0.);
  return sqrt(min(dot(p - vec2(0., 1.), p - vec2(0., 1.)), dot(tip, tip))) * sign(p.x - p.y);
}

float puff(vec2 p) {
  float d = length(p) - .6;
  d = min(d, length(p - vec2(.4, .15)) - .42);
  d = min(d, length(p - vec2(-.35, .3)) - .42);
  return min(d, length(p - vec2(-.15, -.42)) - .4);
}

void main() {
  float r = length(at);
  float edge = fwidth(at.x) * 1.5;
  float light = 1.;
  float cover;
  if (look == 0) cover = smoothstep(edge, -edge, r - .9);
  else if (look == 1) cover = pow(max(0., 1. - r), 1.6);
  else if (look == 2) cover = smoothstep(edge, -edge, star(at));
  else if (look == 3) cover = smoothstep(edge, -edge, abs(r - .78) - .14);
  else if (look == 4) cover = smoothstep(edge, -edge, max(abs(at.x) - .55, abs(at.y) - .9));
  else if (look == 5) cover = smoothstep(.08, -.08, puff(at));
  else if (look == 6) cover = smoothstep(edge, -edge, heart(at));
  else cover = pow(max(0., 1. - pow(abs(at.x), .5) - pow(abs(at.y), .5)), .7) + pow(max(0., 1. - r), 3.);
  // A touch of light from above makes them belong to the toys around them.
  if (look != 1 && look != 7) light = .92 + .12 * at.y;
  float alpha = color.a * min(cover, 1.);
  gl_FragColor = vec4(min(color.rgb * light, 1.) * alpha, alpha * (1. - glow));
}`;

/** All particles of one system in a single draw call. */
export class ParticleMesh extends Mesh<InstancedBufferGeometry, ShaderMaterial> {
  private readonly spots: InstancedBufferAttribute;
  private readonly tints: InstancedBufferAttribute;
  private readonly turns: InstancedBufferAttribute;
  private readonly colors: Color[] = [];

  constructor(
    private readonly data: ParticleData,
    /** How many it can show at once. */
    readonly room: number,
  ) {
    const geometry = new InstancedBufferGeometry();
    const square = new PlaneGeometry(1, 1);
    geometry.setIndex(square.index).setAttribute('position', square.getAttribute('position'));
    const material = new ShaderMaterial({
      vertexShader: VERTEX,
      fragmentShader: FRAGMENT,
      uniforms: { look: { value: LOOKS.indexOf(data.look) }, glow: { value: data.glow ? 1 : 0 } },
      depthWrite: false,
      transparent: true,
      blending: CustomBlending,
      blendSrc: OneFactor,
      blendDst: OneMinusSrcAlphaFactor,
    });
    super(geometry, material);
    this.spots = new InstancedBufferAttribute(new Float32Array(room * 4), 4).setUsage(DynamicDrawUsage);
    this.tints = new InstancedBufferAttribute(new Float32Array(room * 4), 4).setUsage(DynamicDrawUsage);
    this.turns = new InstancedBufferAttribute(new Float32Array(room), 1).setUsage(DynamicDrawUsage);
    geometry.setAttribute('spot', this.spots);
    geometry.setAttribute('tint', this.tints);
    geometry.setAttribute('turn', this.turns);
    this.recolor(data.colors);
    this.frustumCulled = false; // three knows nothing of where they fly
  }

  recolor(colors: readonly string[]): void {
    // As written, not as light: they are drawn after tone mapping.
    for (const [i, color] of colors.entries()) this.colors[i] = new Color(color).convertLinearToSRGB();
  }

  show(motes: readonly Mote[]): void {
    const { growth = [1, 0], fade = [1, 1, 0] } = this.data;
    this.geometry.instanceCount = motes.length;
    motes.forEach(({ place, size, age, color, turn }, i) => {
      const { r, g, b } = this.colors[color];
      this.spots.setXYZW(i, place.x, place.y, place.z, size * valueAt(growth, age));
      this.tints.setXYZW(i, r, g, b, valueAt(fade, age));
      this.turns.setX(i, turn);
    });
    for (const attribute of [this.spots, this.tints, this.turns]) attribute.needsUpdate = true;
  }

  override dispose(): void {
    this.geometry.dispose();
    this.material.dispose();
  }
}
