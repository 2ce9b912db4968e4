import {
  ball,
  clip,
  drum,
  extrude,
  join,
  type Key,
  type Paint,
  type Part,
  part,
  pipe,
  ring,
  type Shape,
  shade,
  star,
} from '#content/model';
import type { Triple } from '#engine/scene/schema';
import { gores } from '../town/kit/bits';
import { FAR } from '../town/things/looks';
import { chest, GUNS, grenade, medkit, SHOTS, sword } from './arms';

/** Metres up to which things this small are worth drawing. */
const SEEN = 70;

const finished = (shape: Shape): Shape => shade(shape, { reach: 0.35, tint: '#8a4a9a' });

/** Under what lies about and may be taken. */
function glow(): Part {
  const halo = join(
    ring(0.75, 0.05, { steps: 24, facets: 4 }).scale(1, 0.4, 1).paint('#ffe27a'),
    extrude(star(0.62, 8, 0.72), 0.02, { bevel: 0 })
      .turn(-90, 0, 0)
      .paint('#fff6c8'),
  ).glow();
  return part('guangyun', halo).at(0, -0.06, 0).shadow(false, false).off();
}

const touchable = (name: string, shape: Shape, size: Triple, center: Triple): Part => {
  const one = part(name, finished(shape)).trigger([{ kind: 'box', size, center }], { moving: true });
  one.extras.range = [0, SEEN];
  return one;
};

export const guns = (): Part[] =>
  Object.entries(GUNS).map(([name, { shape, muzzle }]) =>
    touchable(name, shape(), [0.6, 0.6, 1.3], [0, 0.12, 0.1]).add(
      part('muzzle').at(...muzzle),
      part('qy')
        .at(...muzzle)
        .off(),
      part('zdke').at(-0.12, 0.2, 0).off(),
      glow(),
    ),
  );

/** Held by its grip, the blade up. */
export const blade = (): Part =>
  touchable('sword', sword(), [0.6, 1.7, 0.5], [0, 0.75, 0]).add(glow().at(0, -0.3, 0));

export const shots = (): Part[] =>
  Object.entries(SHOTS).map(([name, shape]) => part(name, shape()).shadow(false, false));

/** Its trigger grows tenfold when it goes off. */
export const bomb = (): Part =>
  part('grenade')
    .add(part('cases', finished(grenade())).scale(1.9).at(0, -0.1, 0), glow())
    .trigger([{ kind: 'sphere', radius: 0.45 }], { moving: true });

/** Balloons hang over finds, higher than the houses between them and whoever looks for them. */
const BALLOON_HIGH = 17;
const BALLOON_SEEN = 260;

const balloon = (find: string, paint: Paint, other: Paint): Part => {
  const one = part(
    `${find}Balloon`,
    join(
      gores(ball([2.8, 3.3, 2.8], 16), 8, [paint, other]).at(0, BALLOON_HIGH, 0),
      drum(0.6, 0.5, { top: 0.15, facets: 8 })
        .at(0, BALLOON_HIGH - 3.4, 0)
        .paint(other),
      pipe(
        [
          [0, 2, 0],
          [0, BALLOON_HIGH - 3, 0],
        ],
        0.05,
        { steps: 1, facets: 4 },
      ).paint('#fffaf0'),
    ),
    FAR,
  );
  one.extras.range = [0, BALLOON_SEEN];
  const sway: Key[] = [
    [0, [0, 0, -3]],
    [2, [3, 0, 3], 'soft'],
    [4, [0, 0, -3], 'soft'],
  ];
  return one
    .shadow(false, false)
    .animate([clip('sway', 4, { [one.name]: { turn: sway } }, { loop: true })], { play: 'sway' });
};

/** Lie on the roads, large enough to be seen from the next crossing. */
export const pickups = (): Part[] => {
  const things: [name: string, shape: Shape, size: number, balloon: [Paint, Paint]][] = [
    ['Gift', chest(), 2.2, ['#ffc42e', '#fff3dc']],
    ['LaserGun', GUNS.LaserGun.shape(), 3.3, ['#a57bf2', '#fff3dc']],
    ['AidBox', medkit(), 2.3, ['#ff5f6d', '#fffaf0']],
  ];
  return things.flatMap(([name, shape, size, paints]) => {
    const model = part('model', finished(shape)).scale(size).at(0, 0.3, 0);
    // The deer wears and fires a copy of the pick-up itself.
    if (GUNS[name]) model.add(part('muzzle').at(...GUNS[name].muzzle));
    return [
      part(name)
        .add(model)
        .trigger([{ kind: 'box', size: [2.4, 2.4, 2.4], center: [0, 1.2, 0] }], { moving: true }),
      balloon(name, ...paints),
    ];
  });
};
