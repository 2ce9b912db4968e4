import { type Node3, Script, type Vector3 } from '#engine';
import { ELifeState } from '../data/enums';
import type { IPeople } from '../entity/roles';
import type { Population } from './Population';

/** Ticks between two looks, and metres from the deer; nobody is drawn at that distance. */
const LOOK_EVERY = 15;
const HIDE_BEYOND = 150;
const SHOW_WITHIN = 130;
/** Nobody strolls further from where he lives. */
const STROLL = 15;

/** Most of the town is out of sight: who lives there stands still, and costs nothing, until the deer comes near. */
export class FarPeople extends Script<Node3> {
  level!: Population;
  private readonly homes = new Map<IPeople, Vector3>();
  private wait = 0;

  override onStart(): void {
    for (const one of this.level.peoples) this.homes.set(one, one.pos());
  }

  override onUpdate(): void {
    if (--this.wait > 0) return;
    this.wait = LOOK_EVERY;
    const deer = this.level.deer?.displayObject?.worldPosition;
    if (!deer) return;
    for (const [one, home] of this.homes) {
      const node = one.displayObject;
      if (!node || one.isDie()) continue;
      if (!node.active) {
        if (home.distanceTo(deer) > SHOW_WITHIN) continue;
        node.active = true;
        one.setMotion(ELifeState.idle, true);
      } else if (
        home.distanceTo(deer) > HIDE_BEYOND &&
        one.canRandomMove() &&
        home.distanceTo(one.pos()) < STROLL
      )
        node.active = false;
    }
  }
}
