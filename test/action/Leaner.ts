import { Quaternion, Vector3 } from '#engine';
import { LayerDefine } from '../../games/action/world/data/LayerDefine';
import { Game3d } from '../../games/action/world/scene/Game3d';
import { GlobalUnit } from '../../games/action/world/scene/GlobalUnit';
import { handles } from '../play/handles';
import type { Player } from './Player';

const UP = new Vector3(0, 1, 0);
/** All that the deer bumps into; and of that, what stays where it is. */
const BUMPS = { group: LayerDefine.Deer, mask: 0xffff & ~LayerDefine.Plane };
const STANDS = { group: LayerDefine.Ray, mask: LayerDefine.Build };
/** The deer takes 0.7 m; this box leaves it some room, on the side away from the wall. */
const BODY = [0.84, 0.9, 0.84] as const;
const OFF_WALL = 0.1;
const MIDDLE = 0.8;
/** How far it looks for a wall, and how far it has to get along it (metres). */
const SIGHT = 12;
const LONG = 2;
/** From its middle to a wall that it has reached (metres). */
const BESIDE = 0.6;
/** A narrower hole in a wall is one that the deer can't pass (metres). */
const PASSAGE = 0.72;
/** Ticks in which it has turned and gone that far, even at a walk. */
const PATIENCE = 150;
/** Somebody may have stood in its way. */
const TRIES = 3;

/**
 * Does the deer go where the stick leads it? Pushes it against a house, a fence or whatever else stands near, half into that and
 * half along it. Where the way along it is free, the deer has to get on.
 */
export class Leaner {
  constructor(private readonly player: Player) {}

  /** Where the deer is held; null = nowhere, or nothing stands near. */
  async findHold(): Promise<string | null> {
    let held: string | null = null;
    for (let i = 0; i < TRIES; i++) {
      held = await this.lean();
      if (!held) return null;
    }
    return held;
  }

  private async lean(): Promise<string | null> {
    const wall = await this.walkToWall();
    if (!wall) return null;
    const from = this.player.place;
    const along = [1, -1]
      .map((side) => new Vector3(wall.z * side, 0, -wall.x * side))
      .find((way) => isFree(from, wall, way));
    if (!along) return null;
    const gone = () => this.player.place.sub(from).dot(along);
    if (
      await this.push(
        () => along.clone().sub(wall),
        () => gone() > LONG,
      )
    )
      return null;
    const at = ({ x, z }: Vector3) => `${x.toFixed(2)}, ${z.toFixed(2)}`;
    return `the deer is held at ${at(this.player.place)}, on its way from ${at(from)} towards ${at(along)}`;
  }

  /** Goes to the nearest one, and returns the direction that leads away from it. */
  private async walkToWall(): Promise<Vector3 | null> {
    const eyes = this.player.place.add({ x: 0, y: MIDDLE, z: 0 });
    const [nearest] = Array.from({ length: 12 }, (_, i) =>
      new Vector3(0, 0, SIGHT).applyAxisAngle(UP, (i * Math.PI) / 6).add(eyes),
    )
      .flatMap((to) => GlobalUnit.s3d.physics.castRay(eyes, to, STANDS) ?? [])
      .sort((a, b) => a.distance - b.distance);
    if (!nearest || Math.abs(nearest.normal.y) > 0.1) return null;
    const way = () => nearest.point.clone().sub(this.player.place).setY(0);
    const isThere = await this.push(way, () => way().length() < BESIDE);
    return isThere && this.walks ? nearest.normal.setY(0).normalize() : null;
  }

  /** Until something has happened; false = it didn't, although the deer was on its feet all the time. */
  private async push(way: () => Vector3, happens: () => boolean): Promise<boolean> {
    let ticks = 0;
    for (; ticks < PATIENCE && this.walks && !happens(); ticks += 5) {
      this.player.push(way());
      await handles.run(5);
    }
    this.player.letGo();
    return ticks < PATIENCE;
  }

  private get walks(): boolean {
    const { deer } = Game3d.instance;
    return this.player.plays && !GlobalUnit.pause && !deer!.isDriving && !deer!.openBuwawa && !deer!.isDie();
  }
}

/** Nothing stands in the way beside the wall, and the wall goes on all the way; holes in it may be too narrow for the deer. */
function isFree(from: Vector3, wall: Vector3, along: Vector3): boolean {
  const { physics } = GlobalUnit.s3d;
  const start = from.clone().addScaledVector(wall, OFF_WALL).add({ x: 0, y: MIDDLE, z: 0 });
  const end = start.clone().addScaledVector(along, LONG + 1);
  const turn = new Quaternion().setFromAxisAngle(UP, Math.atan2(along.x, along.z));
  const isDeer = ({ node }: { node: unknown }) => node === Game3d.instance.deer!.displayObject;
  if (physics.sweepBox([...BODY], start, end, { ...BUMPS, turn, passes: isDeer })) return false;
  let hole = 0;
  for (let far = 0; far < LONG + 1; far += 0.1) {
    const beside = start.clone().addScaledVector(along, far);
    hole = physics.castRay(beside, beside.clone().addScaledVector(wall, -0.7), STANDS) ? 0 : hole + 0.1;
    if (hole > PASSAGE) return false;
  }
  return true;
}
