import { walkSeconds } from '../logic/landing';
import { angles } from '../logic/place';
import { QSequence } from '../util/QSequence';
import type { Crossing } from './Crossing';
import type { PlankWorld } from './PlankWorld';
import { SAW } from './QGameData';
import type { Rescue } from './Rescue';
import { PERFECT, type Tally } from './Tally';

/** Seconds until the plank has its length, the player walks on, the fixer leaves. */
const DONE = 3.6;
const WALK = 4.1;
const LEAVE = 4.3;

/** The fixer comes and mends a plank, and the player walks on as if it had been perfect from the start. */
export class Repair {
  constructor(
    private readonly world: PlankWorld,
    private readonly rescue: Rescue,
    private readonly tally: Tally,
  ) {}

  /** `arrive`: the player has got across. */
  plan(miss: Crossing, arrive: () => void): QSequence {
    const { player } = this.world;
    const seconds = walkSeconds(miss.moveEndPos.distanceTo(this.world.next!.place));
    return QSequence.create()
      .add(0, this.begin, this, miss.missingProp)
      .add(DONE, this.end, this, miss.goodPlankLength)
      .add(WALK, this.walk, this, seconds)
      .add(WALK + seconds, arrive, this)
      .add(WALK + seconds + 0.2, player.play, player, 'idle01');
  }

  /** The fixer needs the place, so what waits there makes room. */
  private begin(prop: number): void {
    const { world } = this;
    world.box.showForTemp(false);
    world.cage.showForTemp(false);
    this.rescue.show(false);
    const place = world.next!.place;
    const spot = prop === SAW ? world.current.onward(place, 0.4) : place;
    world.fixRole.startFix(prop, spot, angles(world.player.sprite3D), LEAVE);
  }

  private end(goodPlankLength: number): void {
    this.world.current.plank.length = goodPlankLength;
    this.tally.count(PERFECT);
    this.tally.tell({ x: 0, y: 0 });
  }

  private walk(seconds: number): void {
    const { world } = this;
    world.box.showForTemp(true);
    this.rescue.show(true);
    world.queue.follow(true);
    world.player.move(world.next!.place, seconds);
  }
}
