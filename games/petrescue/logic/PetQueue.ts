import { timer } from '#engine';
import type { QPet } from './QPet';
import type { QPlayer } from './QPlayer';

/** Landing at a cage, the first pet leaves room for the one that comes out, however fast the player was. */
const FAR_BEHIND = 14;
const CLOSE_BEHIND = 6;
/** Until the first cheers, and from each to the next. */
const CHEER_AFTER_MS = 180;
const CHEER_EVERY_MS = 60;

/** The rescued pets, oldest first. The newest walks behind the player, each other one behind the next newer. */
export class PetQueue {
  private pets: QPet[] = [];
  private follows = true;

  constructor(private readonly player: QPlayer) {}

  private get head(): QPet | undefined {
    return this.pets.at(-1);
  }

  /** All together at the player's place; each is seen when there is room for it. */
  gather(pets: QPet[]): void {
    this.pets = pets;
    pets.forEach((pet, i) => {
      pet.setActive(true);
      pet.sprite3D.scale.setScalar(0);
      pet.sprite3D.position.copy(this.player.sprite3D.position);
      pet.setFollowTarget((pets[i + 1] ?? this.player).sprite3D, false);
    });
  }

  join(pet: QPet): void {
    if (this.pets.includes(pet)) return;
    this.head?.setFollowTarget(pet.sprite3D);
    this.pets.push(pet);
    pet.setFollowTarget(this.player.sprite3D);
    this.follow(this.follows); // its video may have ended late
  }

  /** false while the player is in danger. */
  follow(on: boolean): void {
    this.follows = on;
    this.head?.followTargetCtrl?.breakFollow(!on);
  }

  /** Their friend falls. */
  gasp(): void {
    for (const pet of this.pets) pet.play('gasp');
  }

  /** One after the other, from their friend to the end. */
  cheer(): void {
    [...this.pets].reverse().forEach((pet, i) => {
      timer.once(CHEER_AFTER_MS + i * CHEER_EVERY_MS, pet, pet.rejoice);
    });
  }

  keepAway(on: boolean): void {
    this.head?.followTargetCtrl?.setStopCount(on ? FAR_BEHIND : CLOSE_BEHIND);
  }

  dismiss(): void {
    for (const pet of this.pets) pet.reset();
    this.pets = [];
    this.follows = true;
  }
}
