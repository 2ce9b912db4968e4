import { ball, clip, drum, extrude, join, type Material, type Part, part, star } from '#content/model';
import type { ParticleData, Triple } from '#engine/scene/schema';
import { inhabitant } from './figures';
import { mecha } from './mecha';
import * as moves from './moves/mecha';

const SIZE = 1.3;
const JET: Omit<ParticleData, 'type'> = {
  loop: true,
  duration: 1,
  rate: 30,
  life: [0.2, 0.4],
  speed: [6, 9],
  spread: 10,
  radius: 0.2,
  size: [0.5, 0.9],
  colors: ['#fff2a8', '#ffb03a', '#ff6f4a'],
  look: 'soft',
  glow: true,
};
const FLASH = join(
  extrude(star(0.5, 7, 0.45), 0.06, { bevel: 0 }).paint('#ffc93f'),
  extrude(star(0.28, 7, 0.5), 0.1, { bevel: 0 }).paint('#fff8d8'),
).glow();

const FLAME: Material = { name: 'flame', unlit: true, fog: 0 };

/** One jet, down and outwards, so that it shows past the legs from in front: a flame that flickers, and sparks that stay behind. */
function jet(side: number): Part {
  const tongue = (radius: number, long: number) =>
    join(ball(radius, 10), drum(radius, long, { top: 0.02, round: 0.01, facets: 10 })).at(0, 0.1, 0);
  const flame = part('flame', tongue(0.38, 2.9).paint('#ff3210').fade('#ffc400'), FLAME).shadow(false, false);
  const flicker = [1, 0.78, 1.12, 0.86, 1].map((long, i): [number, Triple] => [i * 0.05, [1, long, 1]]);
  return part('jet')
    .turn(0, 0, 180 + side * 30)
    .add(flame, part('sparks').at(0, 2, 0).particles(JET))
    .animate([clip('burn', 0.2, { flame: { scale: flicker } }, { loop: true })], { play: 'burn' });
}

/** A bathtub on two legs. What the game plays on it moves the whole prefab, so the animator sits at the top. */
export function mechaPrefab(): Part {
  const { whole, figure } = inhabitant('Mecha', mecha(), {
    clips: moves.mecha,
    size: SIZE,
    triangles: 3000,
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
      part('jijiayan')
        .add([-1, 1].map((side) => jet(side).at(side * 0.5 * SIZE, 1.98 * SIZE, -0.86 * SIZE)))
        .off(),
    )
    .body({ mass: 900, kinematic: true });
}
