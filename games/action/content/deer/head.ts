import { join, pieces, type Shape } from '#content/model';
import { antlers, DEER, deer, HEAD, NECK } from './deer';

/** How much of its neck shows, from the head down. */
const SHOWN = NECK.slice(3);

/** Head and neck alone, for where the rest of it is out of sight. Its origin is where the neck begins. */
export function deerHead(triangles: number): Shape {
  const parts = pieces(deer(triangles * 3), DEER.bones);
  const [x, y, z] = DEER.bones[SHOWN[0]].at;
  return join(
    SHOWN.flatMap((bone) => parts.get(bone)?.at(...DEER.bones[bone].at) ?? []),
    antlers().at(...HEAD),
  ).at(-x, -y, -z);
}
