import { Vector3 } from 'three';
import { random, UP } from './numbers';
import type { Layer, Range } from './recipe';

const RIGHT = new Vector3(1, 0, 0);

/** How one piece of a layer was thrown. It follows from the numbers of the effect, the layer and the piece alone. */
export class Piece {
  /** Where it flies. */
  readonly way = new Vector3();
  /** From the effect's place to where it appears, for rings. */
  readonly offset = new Vector3();
  life = 0;
  speed = 0;
  size = 0;
  /** Turns a second. */
  spin = 0;
  /** Radians. */
  turn = 0;
  /** 0..1: which of several colours. */
  pick = 0;
  private readonly side = new Vector3();
  private readonly other = new Vector3();

  throw(layer: Layer, seed: number, i: number, aim: Vector3, scale: number): void {
    const { side, other, way } = this;
    const dice = random(seed);
    this.life = between(layer.life, dice());
    // Evenly around, a little shaken: pure chance leaves holes.
    const around = i * 2.39996 + dice() * 0.7;
    const [low, high] = layer.cone ?? [0, 180];
    const share = (i + 0.15 + 0.7 * dice()) / layer.count;
    const height = Math.cos((low * Math.PI) / 180) * (1 - share) + Math.cos((high * Math.PI) / 180) * share;
    const out = Math.sqrt(Math.max(0, 1 - height * height));
    const pole = layer.along === 'aim' ? aim : UP;
    side.crossVectors(pole, Math.abs(pole.y) > 0.9 ? RIGHT : UP).normalize();
    other.crossVectors(pole, side);
    const radial = this.offset
      .copy(side)
      .multiplyScalar(Math.cos(around))
      .addScaledVector(other, Math.sin(around));
    way.copy(pole).multiplyScalar(height).addScaledVector(radial, out);
    radial.multiplyScalar((layer.ring ?? 0) * scale);
    this.speed = between(layer.speed ?? [0, 0], dice()) * scale;
    this.size = between(layer.size, dice()) * scale;
    this.spin = between(layer.spin ?? [0, 0], dice()) * (dice() < 0.5 ? -1 : 1);
    this.turn = layer.turn ?? dice() * 6.28;
    this.pick = dice();
  }
}

const between = ([min, max]: Range, share: number): number => min + (max - min) * share;
