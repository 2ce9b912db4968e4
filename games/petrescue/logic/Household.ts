import { timer, tween } from '#engine';
import type { QPet } from './QPet';
import { SHOWN_SCALE } from './QPlayer';

/** Where pets live between runs, by when they came: around their friend, on the balcony, with the neighbours. */
export const PLACES: readonly (readonly [x: number, y: number, z: number])[] = [
  [0.68, 0, 0.64],
  [-0.64, 0, -0.68],
  [1.2, -2.71, -0.42],
  [0.82, 0, 0.06],
  [-0.06, 0, -0.82],
  [-0.98, -3.1, -1.74],
  [1.8, -3.6, 0.98],
  [1.2, -2.71, 0.2],
  [0.06, 0, 0.78],
  [-1.5, -3.1, -1.24],
  [1.28, -3.6, 1.5],
  [-0.78, 0, -0.04],
];
/** Degrees by which pets turn to face the camera. */
export const FACING_CAMERA = 135;
/** Between two that jump for joy, and until everybody has left. */
const JUMP_EVERY_MS = 1600;
const LEAVE_MS = 200;

/** The rescued pets, at home between runs. */
export class Household {
  private pets: QPet[] = [];
  private turn = 0;

  moveIn(pets: QPet[]): void {
    this.pets = pets;
    pets.forEach((pet, i) => {
      const [x, y, z] = PLACES[i];
      pet.setActive(true);
      pet.sprite3D.position.set(x, y, z);
      pet.sprite3D.euler.set(0, FACING_CAMERA, 0);
      pet.sprite3D.scale.setScalar(SHOWN_SCALE);
    });
    if (pets.length > 0) timer.loop(JUMP_EVERY_MS, this, this.jump);
  }

  private jump(): void {
    this.pets[this.turn % this.pets.length].play('idle01');
    this.turn++;
    this.pets[this.turn % this.pets.length].play('birth');
  }

  /** A run begins. */
  setOut(): void {
    this.rest();
    for (const { sprite3D } of this.pets) tween(sprite3D, { scale: { x: 0, y: 0, z: 0 } }, LEAVE_MS);
  }

  rest(): void {
    timer.clearAll(this);
  }
}
