import { Vector3 } from '#engine';
import type { LifeSprite } from '../../world/entity/LifeSprite';
import { Game3d } from '../../world/scene/Game3d';
import type { ISteering } from './ISteering';
import type { PoliceMove } from './PoliceMove';

const NEIGHBOUR_DISTANCE = 4;
/** The push of a neighbour one metre away. */
const REPULSION = 3 / 7;
const away = new Vector3();

/** Pushes a pursuer away from the officers, followers, cars and stalls beside it. */
export class SteeringForSeparation implements ISteering {
  forceWight = 1;
  private readonly force = new Vector3();

  constructor(readonly ai: PoliceMove | null) {}

  get forceEnable(): boolean {
    if (!this.ai) console.error('群体保持距离行为所属的AI为空，未设置归属（不允许）,此模块不会生效');
    return !!this.ai;
  }

  AddForce(): Vector3 {
    const { polices, deerPeoples, avoidLS } = Game3d.instance;
    this.force.set(0, 0, 0);
    this.avoid(polices);
    this.avoid(deerPeoples);
    this.avoid(avoidLS);
    return this.force;
  }

  private avoid(neighbours: readonly (LifeSprite & { __avoid?: number })[]): void {
    const { self, position } = this.ai!;
    for (const other of neighbours) {
      if (other === self || !other.displayObject) continue;
      const distance = away.subVectors(position, other.displayObject.position).length();
      if (distance >= NEIGHBOUR_DISTANCE || distance === 0) continue;
      this.force.addScaledVector(away, REPULSION / distance ** 2);
      if (other.__avoid) this.force.multiplyScalar(other.__avoid);
    }
  }
}
