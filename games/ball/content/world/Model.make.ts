import type { Make } from '#content/make';
import { clip, drum, gltf, join, part, ring } from '#content/model';
import { cloudBed } from './models/cloudBed';
import { effects } from './models/effects';
import { looseThings } from './models/loose';
import { RADIUS } from './models/paintedBall';
import { skins } from './models/skins';
import { flowingTrails, trails } from './models/trails';

/** Only the worn skin shows; the others wait for their turn. */
const wardrobe = (nod = 0, turn = 0) =>
  skins(['Happy', 'Scared']).map((skin, i) => (i ? skin.off() : skin).turn(nod, turn, 0));

/** The ball that physics rolls. Nobody sees it; `ballShow` copies its place. */
const ball = part('ball1')
  .solid([{ kind: 'sphere', radius: RADIUS }])
  .body({ mass: 1.9, gravity: [0, -25, 0], fast: true });

/** At rest the face looks back and up at the player. */
const ballShow = part('ballShow').add(part('Turning').add(wardrobe(-35, 180)), part('Trails').add(trails()));

/** The shop window: the skins on a stand, far away from everything, with a camera of their own. */
const stand = join(
  drum(0.72, 0.12, { top: 0.66, facets: 40, round: 0.05 }).at(0, -0.62, 0).paint('#c9a6f7').fade('#9a6fe0'),
  drum(0.57, 0.08, { facets: 40, round: 0.03 }).at(0, -0.54, 0).paint('#fffaf2').gloss(0.4),
  ring(0.57, 0.03, { steps: 44, facets: 8 }).at(0, -0.5, 0).paint('#ffc433').gloss(0.8),
);
const showRoom = part('ShowPlayerX').add(
  part('Camera').at(0, 0.56, 3.6).turn(-10, 0, 0).camera({ fov: 26, near: 0.5, far: 20 }),
  part('Role')
    .add(wardrobe())
    .animate(
      [
        clip(
          'Show',
          6,
          {
            Role: {
              turn: [
                [0, [0, -35, 0]],
                [3, [0, 35, 0]],
                [6, [0, -35, 0]],
              ],
            },
          },
          { loop: true },
        ),
      ],
      { play: 'Show' },
    ),
  part('Stand', stand),
  // Up to the left, and away from the camera.
  part('Trails')
    .turn(0, -25, 42)
    .add(flowingTrails().map((trail) => trail.off())),
);

const make: Make = async (out) => {
  const parts = [ball, ballShow, showRoom, cloudBed(), ...looseThings(), ...effects()];
  await out.write('res/Scene/Conventional/Model.lh', await gltf(parts));
};
export default make;
