import { clip, type Part, part, pipe, thinTo } from '#content/model';
import type { ParticleData, Triple } from '#engine/scene/schema';
import { bear } from './beasts';
import { inhabitant } from './figures';
import * as moves from './moves/force';
import { baton, rabbit, rifle, sheep } from './police';

/** Stars of a blow. */
const SPARKS: Omit<ParticleData, 'type'> = {
  playOnAwake: false,
  duration: 0.1,
  burst: 7,
  life: [0.25, 0.45],
  speed: [2, 4],
  spread: 70,
  size: [0.16, 0.3],
  colors: ['#ffd24a', '#fffaf2', '#ff8f5a'],
  look: 'star',
  glow: true,
};

/** What hits by touch, while the game says so. Its first child is what one sees of it. */
const striker = (name: string, reach: Triple, seen: Part): Part =>
  part(name)
    .add(seen)
    .trigger([{ kind: 'box', size: reach, center: [0, 0, reach[2] / 2 - 0.2] }], { moving: true });

/** Runs by itself; only the baton obeys. */
export function policeSheep(): Part {
  const { whole, figure } = inhabitant(
    'PoliceSheep',
    sheep(),
    {
      clips: moves.sheep,
      play: 'run',
      size: 0.87,
      triangles: 2000,
      solid: [0.9, 1.65, 0.8],
    },
    'sheep',
  );
  const swing = clip('att', 0.5, {
    stick: {
      turn: [
        [0, [-70, 0, 0]],
        [0.16, [-115, 0, 0], 'out'],
        [0.26, [40, 0, 0], 'in'],
        [0.5, [-40, 0, 0]],
      ],
    },
  });
  const weapon = striker('baton', [1.45, 1.9, 2.65], part('stick', thinTo(baton(), 280))).animate([swing]);
  figure.find('toolR')!.add(weapon);
  return whole.add(part('attEff').at(0, 0.95, 1.15).particles(SPARKS));
}

/** Gallops; what hurts is the paw. */
export function policeBear(): Part {
  const { whole, figure } = inhabitant('PoliceBear', bear(), {
    clips: moves.bear,
    size: 1,
    triangles: 2400,
    solid: [1.4, 1.8, 2.1],
  });
  figure.find('chest')!.add(striker('paw', [2.4, 2.15, 2.9], part('claws')).at(0, -0.36, 0.72));
  return whole;
}

/** Looks along its rifle, which the game points: so it faces the other way than all others. */
export function policeRabbit(): Part {
  const { whole, figure } = inhabitant(
    'PoliceRabbit',
    rabbit(),
    {
      clips: moves.rabbit,
      size: 0.88,
      triangles: 2000,
      hard: 0.5,
      solid: [0.8, 1.65, 0.7],
    },
    'tu_mox',
  );
  figure.turn(0, 180, 0);
  const beam = pipe(
    [
      [0, 0, 0],
      [0, 0, -0.5],
      [0, 0, -1],
    ],
    0.018,
    { facets: 5, steps: 1 },
  )
    .paint('#ff3f5a')
    .glow();
  const gun = part('sniper').add(
    part('gun', thinTo(rifle(), 420).turn(0, 180, 0).scale(0.88)),
    part('muzzle').at(0, 0.1, -1.6),
    part('ray', beam).at(0, 0.1, -1.6).shadow(false, false),
  );
  whole.add(gun.at(0.3, 0.97, -0.26));
  return whole;
}
