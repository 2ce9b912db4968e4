import { extrude, join, type Part, part, ring, type Shape, shade, star } from '#content/model';
import type { Triple } from '#engine/scene/schema';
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

/** Lie on the roads, large enough to be seen from the next crossing. */
export const pickups = (): Part[] => {
  const things: [name: string, shape: Shape, size: number][] = [
    ['Gift', chest(), 2.2],
    ['LaserGun', GUNS.LaserGun.shape(), 3.3],
    ['AidBox', medkit(), 2.3],
  ];
  return things.map(([name, shape, size]) =>
    part(name)
      .add(part('model', finished(shape)).scale(size).at(0, 0.3, 0))
      .trigger([{ kind: 'box', size: [2.4, 2.4, 2.4], center: [0, 1.2, 0] }], { moving: true }),
  );
};
