import { extrude, join, type Part, part, star } from '#content/model';
import type { ParticleData } from '#engine/scene/schema';
import { inhabitant } from './figures';
import { mecha } from './mecha';
import * as moves from './moves/mecha';

const SIZE = 1.3;
const JET: Omit<ParticleData, 'type'> = {
  loop: true,
  duration: 1,
  rate: 40,
  life: [0.2, 0.4],
  speed: [6, 9],
  spread: 10,
  radius: 0.2,
  size: [0.3, 0.6],
  colors: ['#fff2a8', '#ffb03a', '#ff6f4a'],
  look: 'soft',
  glow: true,
};
const FLASH = join(
  extrude(star(0.5, 7, 0.45), 0.06, { bevel: 0 }).paint('#ffc93f'),
  extrude(star(0.28, 7, 0.5), 0.1, { bevel: 0 }).paint('#fff8d8'),
).glow();

/** A bathtub on two legs. What the game plays on it moves the whole prefab, so the animator sits at the top. */
export function mechaPrefab(): Part {
  const { whole, figure } = inhabitant('Mecha', mecha(), {
    clips: moves.mecha,
    size: SIZE,
    triangles: [3000, 520],
    solid: [2.2, 3.4, 2],
    reach: [40, 300],
  });
  const at = (name: string, x: number, y: number, z: number) => part(name).at(x * SIZE, y * SIZE, z * SIZE);
  whole.clips.push(...figure.clips.splice(0));
  whole.with(...figure.components.splice(0));
  figure.find('seat')!.add(part('mount'));
  return whole
    .add(
      at('leftPedal', 1, 0, 0),
      at('rightPedal', -1, 0, 0),
      at('muzzle', 1.28, 2.22, 1.1),
      at('muzzle1', -1.28, 2.22, 1.1),
      part('qy', FLASH)
        .at(1.28 * SIZE, 2.22 * SIZE, 1.15 * SIZE)
        .shadow(false, false)
        .off(),
      part('qy1', FLASH)
        .at(-1.28 * SIZE, 2.22 * SIZE, 1.15 * SIZE)
        .shadow(false, false)
        .off(),
      at('jijiayan', 0, 1.9, -0.9).turn(180, 0, 0).particles(JET).off(),
    )
    .body({ mass: 900, kinematic: true });
}
