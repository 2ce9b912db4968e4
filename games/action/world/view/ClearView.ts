import type { Vector3 } from '#engine';
import type { LifeSprite } from '../entity/LifeSprite';
import { Game3d } from '../scene/Game3d';
import { housesBetween, thingsBetween } from './sweepEye';

/** No camera shows it. */
export const UNSEEN = 1;
/** Nobody's head may fill half the picture, nor anybody hide the deer. */
const ROOM = 0.9;
/** How much nearer than the deer. */
const BEFORE = 0.5;
const CHEST = 1;
/** Ticks after which a house isn't drawn any more. */
const PASSES = 3;

/** Whoever stands between the eye and the deer isn't drawn: a fight would be all backs and caps, a street all cars. */
export class ClearView {
  private hidden: LifeSprite[] = [];
  /** For how many ticks houses have been in the way. */
  private waits = new Map<LifeSprite, number>();

  update(eye: Vector3, deer: Vector3): void {
    const { polices, peoples } = Game3d.instance;
    const sight = deer.clone().sub(eye).setY(0);
    const far = sight.length();
    sight.normalize();
    const inTheWay = (life: LifeSprite & { radius: number }): boolean => {
      if (!life.displayObject) return false;
      const way = life.pos().sub(eye);
      if (Math.abs(way.y + CHEST) > 3) return false;
      const along = way.setY(0).dot(sight);
      if (way.length() < life.radius + ROOM) return true;
      const aside = way.addScaledVector(sight, -along).length();
      return along > 0 && along < far - BEFORE && aside < life.radius;
    };
    const hidden = [
      ...[...polices, ...peoples].filter(inTheWay),
      ...thingsBetween(deer, eye),
      ...this.thatStay(housesBetween(deer, eye)),
    ];
    for (const life of this.hidden) if (!hidden.includes(life)) show(life, 0);
    for (const life of hidden) show(life, UNSEEN);
    this.hidden = hidden;
  }

  /** The eye gets past most corners by itself: the street would flicker. */
  private thatStay(houses: readonly LifeSprite[]): LifeSprite[] {
    this.waits = new Map(houses.map((house) => [house, (this.waits.get(house) ?? 0) + 1]));
    return houses.filter((house) => this.waits.get(house)! > PASSES);
  }
}

function show({ displayObject }: LifeSprite, layer: number): void {
  if (displayObject && !displayObject.destroyed) displayObject.layer = layer;
}
