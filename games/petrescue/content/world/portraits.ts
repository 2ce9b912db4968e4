import { type Biped, type Pose, part, type Shape, still } from '#content/model';
import { portrait } from '#content/picture';
import { PEOPLE } from './people';
import { PETS } from './pets';

/** Pictures for cells, offers and rewards: square PNGs with clear surroundings, by model number. */
export const personPortrait = (number: number, size: number): Promise<Buffer> => whole(PEOPLE[number], size);
export const petPortrait = (number: number, size: number): Promise<Buffer> => whole(PETS[number], size);

const HELLO: Pose = {
  armL: [-10, 0, 108],
  handL: [0, 0, 14],
  head: [-6, 0, 8],
  chest: [0, 0, -4],
  earL: [0, 0, 10],
};

function wave(make: () => Biped): Shape {
  const { body, frame } = make();
  return still(body.finish(9000), frame, HELLO).turn(6, -16, 0);
}

/** From the tip of the hat, or of the ears, to the feet. */
function whole(make: () => Biped, size: number): Promise<Buffer> {
  const figure = wave(make);
  const { min, max } = figure.bounds();
  const reach = Math.max((max[1] - min[1]) / 2, -min[0], max[0]) + 0.02;
  return portrait(part('portrait', figure.at(0, reach - 0.02 - max[1], 0)), size, { reach });
}
