import type { Vector3 } from '#engine';
import { EPrefabName } from '../data/enums';
import type { WayPoint } from '../entity/roles';
import { Game3d } from '../scene/Game3d';
import { houseBetween } from './houseBetween';

/** Round trips whose name ends in a digit; all others are the same ones, begun elsewhere. */
const ROUND_TRIP = /\d$/;
/** Two points nearer than this (metres) are one crossing, or two lanes of one street. */
const CROSSING = 9;

const IN_SIGHT = 40;
/** Two streets may share a point: going over to the other has to count as a step (metres). */
const STEP = 0.1;

/** The town's streets, as those know them who live there: from every corner the shortest way to anywhere. */
export class Streets {
  private static made: Streets | null = null;
  private readonly points: readonly Vector3[];
  /** For each point, those to which a street leads directly. */
  private readonly links: readonly (readonly number[])[];
  /** How far it is from each of them, by the one where a way ends. */
  private readonly ways = new Map<number, readonly number[]>();

  /** Those of the running level. */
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
        if (i !== j && point.distanceTo(other) < CROSSING) links[i].push(j);
      });
    });
    this.points = points;
    this.links = links;
  }

  /** Where somebody gets onto the street: at the nearest point that he sees. */
  enter(from: Vector3): WayPoint | null {
    const { points } = this;
    const near = [...points.keys()].filter((i) => points[i].distanceTo(from) < IN_SIGHT);
    near.sort((a, b) => points[a].distanceToSquared(from) - points[b].distanceToSquared(from));
    const seen = near.find((i) => !houseBetween(from, points[i]));
    return this.point(seen ?? this.nearest(from));
  }

  /** One point further towards a place; none at the end of the way. */
  next({ index }: WayPoint, to: Vector3): WayPoint | null {
    const far = this.wayTo(this.nearest(to));
    const next = (this.links[index] ?? []).reduce((best, i) => (far[i] < far[best] ? i : best), index);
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

  private wayTo(end: number): readonly number[] {
    const known = this.ways.get(end);
    if (known) return known;
    const { points, links } = this;
    const far = points.map(() => Number.POSITIVE_INFINITY);
    far[end] = 0;
    const open = [end];
    for (const i of open)
      for (const j of links[i]) {
        const way = far[i] + STEP + points[i].distanceTo(points[j]);
        if (way >= far[j]) continue;
        far[j] = way;
        open.push(j);
      }
    this.ways.set(end, far);
    return far;
  }
}
