import type { Triple } from '#engine';
import { ViewType } from '../data/enums';

interface View {
  /** Seen from what the camera follows. */
  readonly at: Triple;
  readonly fov: number;
  /** Degrees that it looks further down than on foot, to see the road over the roof of a car or the head of a horse. */
  readonly tilt: number;
  /** Milliseconds until the camera has arrived. */
  readonly time: number;
}

export const VIEWS: Readonly<Record<ViewType, View>> = {
  [ViewType.Normal]: { at: [-0.35, 0.5, -2], fov: 50, tilt: 0, time: 500 },
  [ViewType.Car]: { at: [-0.35, 3, -5], fov: 50, tilt: 11, time: 500 },
  [ViewType.Crazy]: { at: [-0.35, 1.7, -3.2], fov: 50, tilt: 2, time: 500 },
  [ViewType.Ride]: { at: [-0.35, 1.7, -4], fov: 50, tilt: 6, time: 500 },
  [ViewType.Mecha]: { at: [-0.35, 5, -10], fov: 50, tilt: 2, time: 1000 },
};

/** Metres higher than in other cars: the road is seen over the bus's roof. */
export const ABOVE_BUS = 2.4;

/** How far from its rig the camera may be: as far as its view puts it, but nearer on a horse. */
export const FARTHEST: Readonly<Record<ViewType, number>> = {
  [ViewType.Normal]: 2.0911,
  [ViewType.Car]: 5.8415,
  [ViewType.Crazy]: 3.6404,
  [ViewType.Ride]: 4.1908,
  [ViewType.Mecha]: 11.2,
};

/** What it keeps of that whatever stands behind, or the deer, or what it rides, would fill the picture or fall out of it. */
export const LEAST: Readonly<Record<ViewType, number>> = {
  [ViewType.Normal]: 0.7,
  [ViewType.Car]: 0.95,
  [ViewType.Crazy]: 0.7,
  [ViewType.Ride]: 0.85,
  [ViewType.Mecha]: 0.85,
};

/** How much further away the camera is, by the player's setting. */
export const VIEW_SCALES: readonly number[] = [1, 1.2, 1.6];
