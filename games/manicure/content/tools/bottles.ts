import { ball, box, drum, extrude, join, type Material, type Part, part, ring, Shape } from '#content/model';
import { whitePicture } from '../hand/pictures';
import { CREAM, cap, GOLD, heart } from '../salon/things';

/** Wears the polish in use: the game puts its picture on. */
export const lacquer = async (name: string): Promise<Material> => ({
  name,
  picture: await whitePicture(),
  coat: 1,
});

/** Lays the middle of a nail's picture over a thing as one sees it from the table's edge. */
export function inLacquer(body: Shape, size = 1): Shape {
  const { position } = body.vertices;
  const uv = new Float32Array((position.length / 3) * 2);
  for (let i = 0; i < uv.length / 2; i++) {
    const [x, y, z] = position.subarray(i * 3, i * 3 + 3);
    uv[i * 2] = 0.5 + (x / size) * 0.2;
    uv[i * 2 + 1] = 0.5 + ((z - y) / size) * 0.25;
  }
  return new Shape({ ...body.vertices, uv }, body.index);
}

/** A cube of thick glass full of polish. "Glass" is tinted in the polish's own tone, "Paint" wears its picture. */
export async function polishBottle(name: string, closed: boolean): Promise<Part> {
  const body = box(1.12, 1.0, 1.12, { round: 0.34, steps: 5, split: [3, 4, 3] })
    .at(0, 0.62, 0)
    .paint('#ffffff')
    .fade('#c9a3c4', 0.5, 0.1)
    .gloss(1);
  // Whoever looks into the open neck sees what is in there.
  const surface = drum(0.27, 0.06, { facets: 28 }).at(0, 1.17, 0).paint('#f2dcea').gloss(1);
  const glass = join(
    box(1.1, 0.2, 1.1, { round: 0.1, steps: 3 }).at(0, 0.1, 0),
    drum(0.3, 0.2, { facets: 28 }).at(0, 1.05, 0),
  )
    .paint('#ffffff')
    .gloss(1);
  const rim = join(
    ring(0.3, 0.04, { steps: 32 }).at(0, 1.24, 0).paint(GOLD).gloss(0.85),
    extrude(heart(0.15), 0.06, { facets: 12 }).at(0, 0.6, 0.56).paint('#fffdf8').gloss(0.4),
  );
  return part(name, rim).add(
    part('Glass', glass, { name: 'glass', coat: 0.8 }),
    part('Paint', inLacquer(closed ? body : join(body, surface)), await lacquer('polish in glass')),
    part(
      'Cap',
      closed ? cap(1.2).at(0, 1.18, 0) : ring(0.25, 0.025, { steps: 28 }).at(0, 1.23, 0).paint('#a8506e'),
    ),
  );
}

/**
 * The bottle of the stencil stage: its wide, flat mouth lays a band of paint; the body leans aside to leave the view free.
 * It stands on its mouth.
 */
export async function squeezer(): Promise<Part> {
  const lean = (shape: Shape) => shape.turn(-38, 0, -52).at(0.12, 0.2, -0.02);
  const paint = join(
    inLacquer(box(0.66, 0.09, 0.1, { round: 0.045, steps: 3 }).at(0, 0.04, 0).gloss(1)),
    lean(
      inLacquer(
        box(0.92, 1.15, 0.92, { round: 0.3, steps: 5, split: [2, 4, 2] })
          .at(0, 1.14, 0)
          .gloss(1),
      ),
    ),
  );
  const shell = join(
    box(0.62, 0.2, 0.13, { round: 0.06, steps: 3 }).at(0, 0.17, -0.02).paint(CREAM).gloss(0.6),
    lean(
      join(
        drum(0.13, 0.5, { top: 0.17, facets: 24 }).at(0, 0.1, 0).paint(CREAM).gloss(0.6),
        ring(0.2, 0.045).at(0, 0.56, 0).paint(GOLD).gloss(0.85),
        drum(0.3, 0.2, { facets: 28 }).at(0, 1.68, 0).paint(CREAM).gloss(0.6),
      ),
    ),
  );
  return part('Squeezer', shell).add(part('Paint', paint, await lacquer('polish in bottle')));
}

/** A drop that hangs from the brush and falls onto the nail. */
export const drop = async (name: string): Promise<Part> =>
  part(name, inLacquer(ball([0.11, 0.13, 0.11], 20).gloss(1), 0.3), await lacquer('drop'));
