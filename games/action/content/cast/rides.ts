import { drum, extrude, type Part, part, star, type Table } from '#content/model';
import type { ParticleData } from '#engine/scene/schema';
import type { Beast } from './Beast';
import { cow, horse, zebra } from './beasts';
import { inhabitant } from './figures';
import * as moves from './moves/fourLegs';

/** Who hears of each hoof that lands: splashes, and the sound of steps. */
const HOOVES: Record<string, string> = {
  foreHoofL: 'zqt',
  foreHoofR: 'yqt',
  hindHoofL: 'zht',
  hindHoofR: 'yht',
};
/** What the game calls the hooves. */
const HOOF_NODES: Record<string, string> = {
  foreHoofL: 'Bip001 L Finger0',
  foreHoofR: 'Bip001 R Finger0',
  hindHoofL: 'Bip001 L Toe0',
  hindHoofR: 'Bip001 R Toe0',
};

/** A clip that tells when hooves land. */
function heard(table: Table): Table {
  const { gait, seconds } = table;
  if (!gait) return table;
  const events = Object.entries(HOOVES).flatMap(([hoof, name]) => {
    const time = (gait.starts[hoof] ?? 0) * seconds;
    return [{ name, time }, ...(hoof.startsWith('fore') ? [{ name: 'foot', time }] : [])];
  });
  return { ...table, events };
}

const HORSE_CLIPS = Object.fromEntries(
  Object.entries(moves.horse).map(([name, table]) => [name, heard(table)]),
);

/** On the winged cow the deer lies on the rump, legs dangling: head and wings show ahead of it. */
const COW_SEAT: [number, number] = [0.4, 0.56];

/** An animal with a saddle: a seat, a stirrup on either side. The last argument moves the seat down and back. */
function mountable(
  name: string,
  animal: Beast,
  size: number,
  clips: Record<string, Table>,
  [down, back] = [0, 0.1],
): Part {
  const { whole, figure } = inhabitant(name, animal, {
    clips,
    size,
    triangles: 3200,
    solid: [0.9 * size, 2.1 * size, 2 * size],
  });
  const { high, trunk } = animal.build;
  const seat = high + (trunk[0] + trunk[1]) / 2 + 0.1;
  figure.find('chest')!.add(part('mount').at(0, seat - high - down, -back));
  for (const [hoof, node] of Object.entries(HOOF_NODES)) figure.find(hoof)!.add(part(node));
  return whole
    .add(part('leftPedal').at(0.75 * size, 0, -0.1), part('rightPedal').at(-0.75 * size, 0, -0.1))
    .body({ mass: 300, kinematic: true });
}

/** It got away: pole and all. */
function carouselHorse(): Beast {
  const one = horse('#ffc4da', '#b98cf2', '#fff6ea');
  one.body.ride(
    'chest',
    drum(0.06, 2.6, { facets: 8 }).at(0, 0.5, 0.3).paint('#ffd24a').gloss(0.7),
    extrude(star(0.2), 0.08, { steps: 1 }).at(0, 3.2, 0.3).paint('#ffd24a').gloss(0.7),
  );
  return one;
}

const SMOKE: Omit<ParticleData, 'type'> = {
  loop: true,
  duration: 1,
  rate: 9,
  life: [0.7, 1.2],
  speed: [0.8, 1.6],
  spread: 24,
  radius: 0.3,
  size: [0.35, 0.7],
  growth: [0.4, 1, 0.9],
  colors: ['#fff3ea', '#dfd0f0'],
  look: 'smoke',
};

export const RIDES: Record<string, () => Part> = {
  Horse: () => mountable('Horse', horse(), 1.12, HORSE_CLIPS),
  Zebra: () => mountable('Zebra', zebra(), 1.08, HORSE_CLIPS),
  Horse_01: () => mountable('Horse_01', carouselHorse(), 1, HORSE_CLIPS),
  /** Flies once it has been beaten. */
  cattle: () =>
    mountable('cattle', cow(true), 1, { ...moves.cow, run: moves.cowFlight }, COW_SEAT).add(
      part('yan').at(0, 1.2, -0.9).particles(SMOKE).off(),
    ),
  Cow: () =>
    inhabitant('Cow', cow(), {
      clips: moves.cow,
      size: 1.15,
      triangles: 3000,
      solid: [1.1, 2.1, 2.3],
    }).whole,
};
