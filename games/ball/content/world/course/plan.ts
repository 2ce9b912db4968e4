import type { Triple } from '#engine/scene/schema';
import { type Laid, onRun, type Route } from './lay';

const COLORS = ['#ff8a5c', '#3fa9d0', '#8a63d8'];
const SCALE = 3;

/** All courses of a scene from above and, below that, from the side; a check that none runs into another. */
export function plan(routes: Route[]): string {
  const lines = routes.map(({ pieces }) => pieces.map(outline));
  const points = lines.flat(2);
  const [x, y, z] = [0, 1, 2].map((axis) => {
    const values = points.map((point) => point[axis]);
    return { min: Math.min(...values) - 5, max: Math.max(...values) + 5 };
  });
  const high = x.max - x.min;
  const above = ([px, , pz]: Triple) => `${(pz - z.min) * SCALE},${(px - x.min) * SCALE}`;
  const beside = ([, py, pz]: Triple) => `${(pz - z.min) * SCALE},${(high + (y.max - py) * 2) * SCALE}`;
  const drawn = routes.flatMap((route, i) => {
    const ground = lines[i].map((piece) => `<polygon points="${piece.map(above).join(' ')}" />`);
    const profile = route.pieces
      .map((laid) => beside(laid.spot(0).position))
      .concat(beside(route.end.position));
    const things = route.pieces.flatMap((laid) =>
      laid.piece.things.map((thing) => {
        const [cx, cy] = above(laid.spot(thing.at, 'x' in thing ? thing.x : 0).position).split(',');
        return `<circle cx="${cx}" cy="${cy}" r="3" fill="#33263d" stroke="none"><title>${thing.kind}</title></circle>`;
      }),
    );
    const style = `fill="${COLORS[i]}" fill-opacity=".6" stroke="${COLORS[i]}"`;
    return [
      `<g ${style}>${ground.join('')}${things.join('')}`,
      `<polyline fill="none" points="${profile.join(' ')}" /></g>`,
    ];
  });
  const size = [(z.max - z.min) * SCALE, (high + (y.max - y.min) * 2) * SCALE];
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${size.join(' ')}"><rect width="100%" height="100%" fill="#fff" />${drawn.join('')}</svg>`;
}

function outline(laid: Laid): Triple[] {
  const half = (laid.piece.kind === 'deck' ? laid.piece.width : laid.ground.width) / 2;
  if (laid.piece.kind === 'gap') return [laid.spot(0).position, laid.spot(laid.length).position];
  const runs = laid.runs.length ? laid.runs : [{ start: laid.spot(0), length: laid.length, degrees: 0 }];
  const edge = (side: number) =>
    runs.flatMap((run) => {
      const steps = Math.ceil(Math.abs(run.degrees) / 15) || 1;
      return Array.from(
        { length: steps + 1 },
        (_, i) => onRun(run, (i / steps) * run.length, side * half).position,
      );
    });
  return [...edge(-1), ...edge(1).reverse()];
}
