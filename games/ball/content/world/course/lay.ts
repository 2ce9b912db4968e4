import { MathUtils, Vector3 } from 'three';
import { degrees } from '#content/model';
import type { Triple } from '#engine/scene/schema';
import type { Course, Ground, Piece } from './pieces';

/** A place on the course: +z runs along the road, +y out of it, so the player's right is -x. */
export interface Spot {
  position: Triple;
  euler: Triple;
}

/** A stretch of road that a straight or evenly bent piece of track covers. */
export interface Run {
  start: Spot;
  /** Along the middle line. */
  length: number;
  /** To the right, in all. */
  degrees: number;
  /** Climbed by a bend; straight runs lean as a whole. */
  height?: number;
}

export interface Laid {
  piece: Piece;
  ground: Ground;
  length: number;
  runs: Run[];
  /** The spot `at` metres along and `x` metres to the player's right. */
  spot(at: number, x?: number): Spot;
}

export interface Route {
  course: Course;
  pieces: Laid[];
  start: Spot;
  end: Spot;
}

/** A round table on a pillar, much wider than any road. */
interface Table {
  middle: Triple;
  radius: number;
}

/** What a scene's last course ends on. */
export const terrace = ({ end }: Route): Table => ({ middle: from(end, 0, -0.01, 5), radius: 6 });

export function tablesOf(routes: Route[]): Table[] {
  const turning = routes.flatMap(({ pieces }) =>
    pieces.flatMap(({ piece, spot }) => {
      if (piece.kind !== 'deck' || piece.deck.move !== 'spin') return [];
      const radius = piece.length / 2;
      return [{ middle: spot(radius).position, radius }];
    }),
  );
  return [...turning, terrace(routes[routes.length - 1])];
}

/** How far below the lowest road a lost ball is given up. */
const DEPTH = 7;

export function abyssUnder(routes: Route[]): number {
  const heights = routes.flatMap((route) => route.pieces.map((piece) => piece.spot(0).position[1]));
  return Math.min(...heights) - DEPTH;
}

/** Where one gets from a spot by going its own way. */
export function from({ position, euler }: Spot, x: number, y: number, z: number): Triple {
  return new Vector3(-x, y, z)
    .applyQuaternion(degrees(euler))
    .add(new Vector3(...position))
    .toArray();
}

const flat = ({ position, euler }: Spot): Spot => ({ position, euler: [0, euler[1], 0] });

/** Walks down the list of pieces and notes where each of them comes to lie. */
export function lay(course: Course, origin: Triple): Route {
  const start: Spot = { position: origin, euler: [0, 0, 0] };
  let end = start;
  const pieces = course.pieces.map((piece) => {
    const laid = layPiece(piece, { ...course.ground, ...piece.ground }, end);
    end = laid.end;
    return laid;
  });
  if (Math.abs(end.euler[1] % 360) > 1e-6)
    throw new Error(`${course.name}: ends ${end.euler[1]}° off its first direction`);
  return { course, pieces, start, end };
}

function layPiece(piece: Piece, ground: Ground, start: Spot): Laid & { end: Spot } {
  if (piece.kind === 'gap') {
    const end = { ...start, position: from(start, piece.x, piece.height, piece.length) };
    return { piece, ground, length: piece.length, runs: [], spot: (at, x = 0) => along(start, at, x), end };
  }
  if (piece.kind === 'deck') {
    const { deck, length } = piece;
    const middle = along(start, length / 2, 0);
    const exit = deck.move === 'spin' ? deck.exit : 0;
    const outward: Spot = { ...middle, euler: [0, start.euler[1] - exit, 0] };
    const spot = (at: number, x = 0) =>
      at < length / 2 ? along(start, at, x) : along(outward, at - length / 2, x);
    return { piece, ground, length, runs: [], spot, end: spot(length) };
  }
  const runs =
    piece.kind === 'bend'
      ? [
          {
            start,
            length: piece.radius * MathUtils.degToRad(Math.abs(piece.degrees)),
            degrees: piece.degrees,
            height: piece.height,
          },
        ]
      : slope(start, piece.length, piece.height);
  const length = runs.reduce((sum, run) => sum + run.length, 0);
  const spot = (at: number, x = 0): Spot => {
    let rest = at;
    let run = runs[0];
    for (run of runs) {
      if (rest <= run.length) break;
      if (run !== runs[runs.length - 1]) rest -= run.length;
    }
    return onRun(run, rest, x);
  };
  const last = runs[runs.length - 1];
  return { piece, ground, length, runs, spot, end: flat(onRun(last, last.length, 0)) };
}

const along = (start: Spot, at: number, x: number): Spot => ({ ...start, position: from(start, x, 0, at) });

/** A point of a run; beyond its ends the run goes straight on. */
export function onRun({ start, length, degrees: turn, height = 0 }: Run, at: number, x: number): Spot {
  if (!turn) return along(start, at, x);
  const radius = length / MathUtils.degToRad(turn);
  const angle = MathUtils.degToRad(turn) * (at / length);
  // The bend's centre lies `radius` to the right; the road circles it.
  const side = radius - (radius - x) * Math.cos(angle);
  const ahead = (radius - x) * Math.sin(angle);
  return {
    position: from(start, side, (height * at) / length, ahead),
    euler: [-MathUtils.radToDeg(Math.atan(height / length)), start.euler[1] - MathUtils.radToDeg(angle), 0],
  };
}

/** A slope begins and ends with half its steepness, so that a ball isn't kicked at its foot. */
function slope(start: Spot, length: number, height: number): Run[] {
  if (!height) return [{ start, length, degrees: 0 }];
  const ease = Math.min(2, length / 4);
  let angle = 0;
  for (let i = 0; i < 20; i++)
    angle = Math.asin((height - 2 * ease * Math.sin(angle / 2)) / (length - 2 * ease));
  const runs: Run[] = [];
  let position = start.position;
  for (const [part, climb] of [
    [ease, angle / 2],
    [length - 2 * ease, angle],
    [ease, angle / 2],
  ]) {
    const spot: Spot = { position, euler: [-MathUtils.radToDeg(climb), start.euler[1], 0] };
    runs.push({ start: spot, length: part, degrees: 0 });
    position = from(spot, 0, 0, part);
  }
  return runs;
}
