import { Weapon } from './Weapon';

/** Hooves, paws and batons: parts of a body that hit whom they touch. */
export class NearFight extends Weapon {
  /** Hides only what is seen of it: it goes on feeling. */
  override view(shown: boolean): void {
    const look = this.displayObject?.child(0);
    if (look) look.active = shown;
  }
}
