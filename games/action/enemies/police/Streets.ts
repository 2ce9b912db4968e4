import type { Vector3 } from '#engine';
import { EPrefabName } from '../../world/data/enums';
import { LayerDefine } from '../../world/data/LayerDefine';
import { Game3d } from '../../world/scene/Game3d';
import { GlobalUnit } from '../../world/scene/GlobalUnit';
import type { WayPoint } from '../buildings/Build';

/** Round trips whose name ends in a digit; all others are the same ones, begun elsewhere. */
const ROUND_TRIP = /\d$/;
/** So near to each other (metres) two points are one crossing, or two lanes of one street. */
const CROSSING = 9;

const IN_SIGHT = 40;
const WALLS = { group: LayerDefine.Ray, mask: LayerDefine.Build };

/** The town's streets, as officers know them: from every corner the shortest way to the deer. */
export class Streets {
  private static made: Streets | null = null;
  private readonly points: readonly Vector3[];
  /** Points that one reaches from each. */
  private readonly links: readonly (readonly number[])[];
  /** How far it is from each to the one next to the deer. */
  private far: number[] = [];
  private deerAt = -1;

  /** Of the running level. */
  static get instance(): Streets {
    const level = Game3d.instance.scene;
    if (Streets.made?.level !== level) Streets.made = new Streets(level);
    return Streets.made!;
  }

  private constructor(private readonly level: typeof Game3d.instance.scene) {
    const trips = level?.prefabs[EPrefabName.allCarRoad]?.[0]?.children ?? [];
    const points: Vector3[] = [];
    const links: number[][] = [];
    for (const { name, children } of trips) {
      if (!ROUND_TRIP.test(name)) continue;
      const first = points.length;
      children.forEach(({ worldPosition }, i) => {
        points.push(worldPosition);
        const next = first + ((i + 1) % children.length);
        const before = first + ((i + children.length - 1) % children.length);
        links.push([next, before]);
      });
    }
    points.forEach((point, i) => {
      points.forEach((other, j) => {
        if (i !== j && point.distanceTo(other) < CROSSING) links[i]!.push(j);
      });
    });
    this.points = points;
    this.links = links;
  }

  /** Where somebody gets onto the street: at the nearest point that he sees. */
  enter(from: Vector3): WayPoint | null {
    const { points } = this;
    const near = [...points.keys()].filter((i) => points[i]!.distanceTo(from) < IN_SIGHT);
    near.sort((a, b) => points[a]!.distanceToSquared(from) - points[b]!.distanceToSquared(from));
    const { physics } = GlobalUnit.s3d;
    const seen = near.find((i) => !physics.castRay(from, points[i]!.clone().setY(from.y), WALLS));
    return this.point(seen ?? this.nearest(from));
  }

  /** One point further towards the deer; none at the end of the way. */
  next({ index }: WayPoint, deer: Vector3): WayPoint | null {
    this.lookFor(this.nearest(deer));
    const far = (i: number): number => this.far[i] ?? Number.POSITIVE_INFINITY;
    const next = (this.links[index] ?? []).reduce((best, i) => (far(i) < far(best) ? i : best), index);
    return next === index ? null : this.point(next);
  }

  private point(index: number): WayPoint | null {
    const position = this.points[index]?.clone();
    return position ? { position, index } : null;
  }

  private nearest(to: Vector3): number {
    let [best, least] = [-1, Number.POSITIVE_INFINITY];
    this.points.forEach((point, i) => {
      const far = point.distanceToSquared(to);
      if (far < least) [best, least] = [i, far];
    });
    return best;
  }

  private lookFor(deerAt: number): void {
    if (deerAt === this.deerAt) return;
    this.deerAt = deerAt;
    const { points, links } = this;
    const far = points.map(() => Number.POSITIVE_INFINITY);
    far[deerAt] = 0;
    const open = [deerAt];
    for (const i of open)
      for (const j of links[i]!) {
        const way = far[i]! + points[i]!.distanceTo(points[j]!);
        if (way >= far[j]!) continue;
        far[j] = way;
        open.push(j);
      }
    this.far = far;
  }
}
