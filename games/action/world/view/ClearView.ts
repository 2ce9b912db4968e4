import type { Vector3 } from '#engine';
import type { LifeSprite } from '../entity/LifeSprite';
import type { ICar } from '../entity/roles';
import { Game3d } from '../scene/Game3d';

/** No camera shows it. */
export const UNSEEN = 1;
/** Metres from its middle to its nose. */
const HORSE = 1.6;
/** Nobody's head may fill half the picture, nor anybody hide the deer. */
const ROOM = 0.9;
/** So much nearer than the deer. */
const BEFORE = 0.5;
const CHEST = 1;
const ANIMAL = /^(Horse|Zebra)/;

/** Of the rides these step aside for the eye; all others are as solid as walls. */
export const isAnimal = (ride: ICar): boolean => ANIMAL.test(ride.carConfig.carPrefabName);

/** Whoever stands between the eye and the deer isn't drawn: a fight would be all backs and caps. */
export class ClearView {
  private hidden: LifeSprite[] = [];

  update(eye: Vector3, deer: Vector3): void {
    const { polices, peoples, cars } = Game3d.instance;
    const sight = deer.clone().sub(eye).setY(0);
    const far = sight.length();
    sight.normalize();
    const inTheWay = (life: LifeSprite, size: number): boolean => {
      if (!life.displayObject) return false;
      const way = life.pos().sub(eye);
      if (Math.abs(way.y + CHEST) > 3) return false;
      const along = way.setY(0).dot(sight);
      if (way.length() < size + ROOM) return true;
      const aside = way.addScaledVector(sight, -along).length();
      return along > 0 && along < far - BEFORE && aside < size;
    };
    const hidden: LifeSprite[] = [
      ...[...polices, ...peoples].filter((one) => inTheWay(one, one.radius)),
      ...cars.filter((ride) => isAnimal(ride) && inTheWay(ride, HORSE)),
    ];
    for (const life of this.hidden) if (!hidden.includes(life)) show(life, 0);
    for (const life of hidden) show(life, UNSEEN);
    this.hidden = hidden;
  }

  clear(): void {
    for (const life of this.hidden) show(life, 0);
    this.hidden = [];
  }
}

function show({ displayObject }: LifeSprite, layer: number): void {
  if (displayObject && !displayObject.destroyed) displayObject.layer = layer;
}
