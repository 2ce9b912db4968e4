import type { IPeople } from '../../world/entity/roles';
import { EEventScene } from '../../world/events/EEventScene';
import { MesManager } from '../../world/events/MesManager';

/** Whom the deer may talk to: the person it aims at. */
export class PeopleManager {
  private static made: PeopleManager | null = null;
  aimPeople: IPeople | null = null;

  static get instance(): PeopleManager {
    PeopleManager.made ??= new PeopleManager();
    return PeopleManager.made;
  }

  setContralPeople(people: IPeople | null): void {
    if (!this.aimPeople && people) MesManager.instance.event3d(EEventScene.CanContralP);
    if (this.aimPeople && !people) MesManager.instance.event3d(EEventScene.NoContralP);
    this.aimPeople = people;
  }
}
