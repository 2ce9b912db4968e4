import { Box3, BufferAttribute, BufferGeometry, Matrix4, Vector3 } from 'three';
import { MeshBVH } from 'three-mesh-bvh';
import { degrees, type Part, type Shape } from '#content/model';
import type { Triple } from '#engine/scene/schema';
import { type Route, tablesOf } from '../course/lay';

/** What must stay free above every place of a road: two steps of it, a little more than its width, a ball's leap. */
const STEP = 2;
const LEAP = 5.5;
const ROOM = new Box3(new Vector3(-2.6, 0.4, -STEP / 2), new Vector3(2.6, LEAP, STEP / 2));
/** A table's own top counts, too. Four boxes of this width to length, laid across each other, make an octagon. */
const TABLE_TOP = -0.4;
const SLIM = Math.tan(Math.PI / 8);
/** No room reaches further from its middle. */
const FAR = 10;

interface Place {
  room: Box3;
  middle: Triple;
  euler: Triple;
}

const roads = (routes: Route[]): Place[] =>
  routes.flatMap(({ pieces }) =>
    pieces.flatMap(({ length, spot }) =>
      Array.from({ length: Math.ceil(length / STEP) }, (_, i) => {
        const { position, euler } = spot(i * STEP);
        return { room: ROOM, middle: position, euler };
      }),
    ),
  );

const tables = (routes: Route[]): Place[] =>
  tablesOf(routes).flatMap(({ middle, radius }) => {
    const corner = new Vector3(radius, LEAP, radius * SLIM);
    const room = new Box3(new Vector3(-corner.x, TABLE_TOP, -corner.z), corner);
    return [0, 45, 90, 135].map((turn): Place => ({ room, middle, euler: [0, turn, 0] }));
  });

/** Throws when some scenery, by its real shape, reaches into the room of a ball that rolls. */
export function keepClear(scenery: Part[], routes: Route[]): void {
  const places = [...roads(routes), ...tables(routes)].map(({ room, middle, euler }) => {
    const center = new Vector3(...middle);
    return { room, center, place: new Matrix4().compose(center, degrees(euler), new Vector3(1, 1, 1)) };
  });
  const blocked = new Set<string>();
  const search = (part: Part, above: Matrix4): void => {
    const own = new Matrix4().compose(
      new Vector3(...part.position),
      degrees(part.euler),
      new Vector3(...part.size),
    );
    const where = above.clone().multiply(own);
    if (part.shape) {
      const body = treeOf(part.shape);
      const bounds = body.getBoundingBox(new Box3()).applyMatrix4(where).expandByScalar(FAR);
      const toBody = where.clone().invert();
      for (const { room, center, place } of places) {
        if (!bounds.containsPoint(center)) continue;
        if (body.intersectsBox(room, toBody.clone().multiply(place)))
          blocked.add(`${part.name || 'something'} stands in the way at ${center.toArray().map(Math.round)}`);
      }
    }
    for (const child of part.children) search(child, where);
  };
  for (const part of scenery) search(part, new Matrix4());
  if (blocked.size > 0) throw new Error([...blocked].join('\n'));
}

const trees = new WeakMap<Shape, MeshBVH>();

function treeOf(shape: Shape): MeshBVH {
  let tree = trees.get(shape);
  if (!tree) {
    const geometry = new BufferGeometry();
    geometry.setAttribute('position', new BufferAttribute(shape.vertices.position, 3));
    geometry.setIndex(new BufferAttribute(shape.index.slice(), 1));
    tree = new MeshBVH(geometry);
    trees.set(shape, tree);
  }
  return tree;
}
