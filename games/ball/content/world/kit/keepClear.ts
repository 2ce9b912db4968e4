import { Box3, BufferAttribute, BufferGeometry, Matrix4, Vector3 } from 'three';
import { MeshBVH } from 'three-mesh-bvh';
import { degrees, type Part, type Shape } from '#content/model';
import type { Route } from '../course/lay';

/** What must stay free above every place of a road: two steps of it, a little more than its width, a ball's leap. */
const STEP = 2;
const ROOM = new Box3(new Vector3(-2.6, 0.4, -STEP / 2), new Vector3(2.6, 5.5, STEP / 2));
const FAR = ROOM.getSize(new Vector3()).length();

/** Throws when some scenery, by its real shape, reaches into the room of a ball that rolls. */
export function keepClear(scenery: Part[], routes: Route[]): void {
  const places = routes.flatMap((route, course) =>
    route.pieces.flatMap((laid) =>
      Array.from({ length: Math.ceil(laid.length / STEP) }, (_, i) => {
        const { position, euler } = laid.spot(i * STEP);
        const place = new Matrix4().compose(new Vector3(...position), degrees(euler), new Vector3(1, 1, 1));
        return { place, center: new Vector3(...position), course: course + 1 };
      }),
    ),
  );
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
      for (const { place, center, course } of places) {
        if (!bounds.containsPoint(center)) continue;
        if (body.intersectsBox(ROOM, toBody.clone().multiply(place)))
          blocked.add(
            `${part.name || 'something'} stands on course ${course} at ${center.toArray().map(Math.round)}`,
          );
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
