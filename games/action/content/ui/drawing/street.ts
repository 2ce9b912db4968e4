import { join, part, type Shape } from '#content/model';
import { at, box, disc, down, type Picture, photo, picture, portrait, type Svg } from '#content/picture';
import { CATALOGUE, finished } from '../../town/things/catalogue';
import { WIDE } from '../places';

/** As high as the squarest screen; the street keeps to the lower edge. */
const HIGH = 1101;
/** From the lower edge to the pavement. */
const PAVEMENT = 132;

const HOUSES = ['Old3', 'Bakery', 'Old1', 'Fruit', 'Old5', 'Ice', 'Old7', 'Coffee', 'Old4'];
const BEHIND = ['Quay1', 'Old6', 'ClockTower', 'Old2', 'Quay5', 'Quay2', 'TownHall', 'Quay4', 'Quay3'];
/** Things before the houses: metres from the left end and from the walls. */
const THINGS: [name: string, x: number, out: number][] = [
  ['Lamp', 7, 9],
  ['Tree1', 16.5, 9.5],
  ['Tub', 21, 8],
  ['Bench', 25, 8],
  ['Lamp', 30, 9],
  ['Blossom', 38.5, 9.5],
  ['Postbox', 43, 8],
  ['Lamp', 50.5, 9],
  ['Amber', 58, 9.5],
  ['Tub', 62, 8],
];

/** A thing of the town as it stands there. */
const thing = (name: string): Shape => Object.values(finished(CATALOGUE[name]))[0];
const widthOf = (name: string): number => CATALOGUE[name].foot?.[0] ?? 8;

/** Side by side, around the middle. */
function row(names: string[]): { shape: Shape; width: number } {
  let width = 0;
  const houses = names.map((name) => {
    const half = widthOf(name) / 2;
    width += 2 * half;
    return thing(name).at(width - half, 0, 0);
  });
  return { shape: join(houses).at(-width / 2, 0, 0), width };
}

/** Photographed from a little above; its feet stand at 0, 0. */
async function photographed(shape: Shape, metres: number, pixels: number): Promise<Svg> {
  const png = await portrait(part('row', shape), pixels, { reach: metres / 2, turn: [7, 0, 0] });
  return photo(png, 0, 0, pixels, pixels);
}

const cloud = (x: number, y: number, size: number): Svg =>
  at(
    x,
    y,
    '<path d="M-70 20C-96 20-96-14-66-14C-62-44-14-50-2-26C14-44 56-36 54-10C86-12 88 20 60 20Z" fill="#fff" opacity=".85"/>',
    size,
  );

/** A morning in the town, for pages that can't wait for the real one. */
export const street: Picture = picture(WIDE, HIGH, async () => {
  const { shape: houses, width } = row(HOUSES);
  const before = THINGS.map(([name, x, out]) => thing(name).at(x - width / 2, 0, out));
  const ground = HIGH / 2 - PAVEMENT;
  return (
    box(0, 0, WIDE, HIGH, 0, { fill: down('#58aef2', '#a5dbf8', '#ffeccf') }) +
    disc(470, 60, 300, { fill: '#fff3c4', opacity: 0.3 }) +
    disc(470, 60, 190, { fill: '#fff3c4', opacity: 0.4 }) +
    cloud(-440, -70, 1.5) +
    cloud(60, -190, 1.1) +
    cloud(590, -20, 1.2) +
    at(0, ground - 30, await photographed(row(BEHIND).shape, width * 1.25, WIDE)) +
    box(0, ground - 200, WIDE, 560, 0, {
      fill: down(['#cfe6f8', 0], ['#e6e6ee', 0.45, 0.4], ['#ffe6d2', 0.75]),
    }) +
    box(0, ground + 8, WIDE, 76, 0, { fill: down('#ffe9d2', '#f6d3bd') }) +
    at(0, ground, await photographed(join(houses, before), width, WIDE)) +
    box(0, ground + 46, WIDE, 12, 0, { fill: '#e58f86' }) +
    box(0, ground + 96, WIDE, 92, 0, { fill: down('#9a92dc', '#776ebf') }) +
    Array.from({ length: 8 }, (_, i) =>
      box(-660 + i * 190, ground + 100, 96, 10, 5, { fill: '#fff', opacity: 0.7 }),
    ).join('')
  );
});
