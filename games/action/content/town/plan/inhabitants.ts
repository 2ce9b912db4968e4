import { dice } from '#content/model';
import MONSTERS from '../../tables/MonsterConfig.json';
import { HILL_TOP } from '../scenery/castleHill';
import { TERRACE } from '../things/landmarks/castle';
import { flights } from './flights';
import { distance, type Spot } from './lines';
import { GROUND_LEVEL, type Placement, type Plan, REACH } from './Plan';
import { traffic } from './traffic';

/** Where every level begins. Its camera looks 60 degrees west of south. */
export const START: Spot = [-42, 73];
const VIEW = -60;
/** They open to the south, so that their camera comes over low ground and the wave stands in front. */
export const GARAGES: Spot[] = [
  [0, 12],
  [-90, 114],
  [30, 116],
];
const CASTLE: Spot = [-168, -172];
/** Metres up to which the ground around it rises, and from one of the town's people to the next. */
const CASTLE_HILL = 46;
const COMPANY = 26;
/** They scream in a higher voice: the game knows them by the beginning of their node's name. */
const WOMEN = ['Lady', 'Girl', 'Granny'];

/** Who lives, drives, flies or waits in the town that all levels share. */
export function inhabitants(plan: Plan): Placement[] {
  return new Census(plan).list;
}

class Census {
  readonly list: Placement[] = [];
  private readonly roll = dice(7);
  private readonly taken: Spot[] = [START, ...GARAGES];

  constructor(private readonly plan: Plan) {
    this.put('deer', START, 0, { name: 'deer' });
    this.parkOnTheLawn();
    for (const at of GARAGES) this.put('policeBorn', at, 90);
    this.people();
    this.passersBy();
    this.company();
    this.animalsAndRides();
    this.bosses();
    this.launchGround();
    for (const { mark, car, line } of traffic(plan))
      this.put(car, line[0], 0, { name: `sport-${car}-${mark}` });
    for (const { mark, who, line } of flights())
      if (who)
        this.put(who, [line[0][0], line[0][2]], 0, { level: line[0][1], name: `sport-${who}-${mark}` });
  }

  private put(
    prefab: string,
    at: Spot,
    turn = 0,
    { level = GROUND_LEVEL, name }: { level?: number; name?: string } = {},
  ): void {
    const count = [...this.plan.things, ...this.list].filter((one) => one.prefab === prefab).length + 1;
    // No "_" before the number: names that hold "_9" lift a car off the road.
    this.list.push({ prefab, name: name ?? `${prefab}-${count}`, at: [at[0], level, at[1]], turn });
  }

  /** Cars that stand where no car should, in the first picture of the game. */
  private parkOnTheLawn(): void {
    const cars = ['CarPink', 'CarBug', 'CarIcecream', 'CarMint', 'CarTaxi'];
    const parked: Spot[] = [];
    for (let metres = 8; metres < 36 && cars.length; metres++)
      for (const right of [2.5, -2.5, 4.5, -4.5, 6.5, -6.5]) {
        const at = ahead(START, VIEW, metres, right);
        if (!cars.length || parked.some((other) => distance(other, at) < 6.5)) continue;
        if (!this.plan.isOpen(at, 3.4, 3.4, 0.1)) continue;
        parked.push(at);
        const car = cars.shift()!;
        // Facing away from the pond, for whoever gets in and holds the gas.
        this.put(car, at, this.roll(160, 250), { name: `${car}-lawn` });
      }
    if (cars.length) throw new Error(`No room on the lawn for ${cars}`);
    this.taken.push(...parked);
  }

  /** The first ones to meet stand in the first picture, beside the cars. */
  private passersBy(): void {
    const spots: [look: string, metres: number, right: number][] = [
      ['Baker', 7, -9],
      ['Granny', 17, 11],
      ['Baker', 23, 11],
    ];
    for (const [look, metres, right] of spots) {
      const at = ahead(START, VIEW, metres, right);
      if (!this.plan.isOpen(at, ...areaOf(look), 0.15))
        throw new Error(`${look} would walk into something at ${at}`);
      this.settle(look, at);
    }
  }

  private settle(look: string, at: Spot): void {
    this.taken.push(at);
    const name = `${WOMEN.includes(look) ? 'peopel_n' : 'people'}-${look}-${this.taken.length}`;
    this.put(look, at, this.roll(0, 360), { name });
  }

  /**
   * Places the people. Each kind of person walks about in a rectangle of its own size, which can't be rotated. So each area of the
   * town lists the kinds whose rectangle fits there.
   */
  private people(): void {
    const crowds: [looks: string[], count: number, from: Spot, to: Spot][] = [
      [['Girl', 'Boy', 'Granny', 'Baker'], 9, [-82, 76], [-8, 140]], // park
      [['Granny', 'Baker', 'Girl'], 5, [12, 12], [50, 50]], // market
      [['Lady', 'Clerk'], 8, [38, -7], [134, 7]], // shopping street
      [['Runner', 'Rocker', 'Builder'], 6, [-7, -60], [7, 60]], // old town
      [['Clerk', 'Lady'], 4, [-150, -7], [-25, 7]], // to the mill
      [['Rocker', 'Runner'], 3, [-7, -146], [7, -78]], // to the castle
      [['Runner', 'Builder'], 3, [-7, 78], [7, 146]], // to the park
      [['Granny', 'Boy', 'Builder'], 6, [-140, -100], [130, 60]], // garden town
      [['Builder', 'Rocker', 'Baker'], 5, [160, -50], [188, 76]], // harbour
      [['Girl', 'Boy', 'Baker', 'Rocker'], 6, [158, 148], [206, 212]], // fair
      [['Farmer'], 2, [-206, -60], [-164, 110]], // farm
      [['Officer'], 3, [22, -176], [74, -158]], // police yard
      [['Girl', 'Boy'], 3, [4, 180], [40, 206]], // camp
      [['Boy', 'Girl'], 2, [-92, 180], [-60, 212]], // tree house
      [['Boy', 'Girl', 'Baker'], 3, [50, 190], [100, 200]], // where cars fly
      [['Granny', 'Baker'], 2, [182, 112], [204, 136]], // beach
    ];
    const met = this.taken.length;
    for (const [looks, count, from, to] of crowds)
      for (let i = 0, tries = 0; i < count; tries++) {
        if (tries > 60_000) throw new Error(`No room for ${looks}`);
        const look = looks[i % looks.length];
        const at: Spot = [this.roll(from[0], to[0]), this.roll(from[1], to[1])];
        if (this.taken.some((other, k) => distance(other, at) < (k < met ? 9 : 5))) continue;
        if (!this.plan.isOpen(at, ...areaOf(look), 0.15)) continue;
        this.settle(look, at);
        i++;
      }
  }

  /** Wherever one gets to, somebody is near, and rarely the one who was there before. */
  private company(): void {
    const looks = ['Granny', 'Boy', 'Baker', 'Girl', 'Farmer'];
    const isNear = (at: Spot, metres: number) => this.taken.some((other) => distance(other, at) < metres);
    const reach = REACH - 15;
    for (let tries = 0, i = 0; tries < 4000; tries++) {
      const at: Spot = [this.roll(-reach, reach), this.roll(-reach, reach)];
      const look = looks[i % looks.length];
      if (isNear(at, COMPANY) || distance(at, CASTLE) < CASTLE_HILL) continue;
      if (!this.plan.isOpen(at, ...areaOf(look), 0.15)) continue;
      this.settle(look, at);
      i++;
    }
  }

  private animalsAndRides(): void {
    const [meadow] = cornersOf('Cow');
    for (let i = 0; i < 5; i++)
      this.put('Cow', [meadow[0] + 2 + i * 2.8, meadow[1] + 4 + ((i * 11) % 21)], i * 77);
    const rides: [prefab: string, near: Spot, turn: number][] = [
      ['Horse', [-30, 78], 200],
      ['Horse', [78, 12.5], 180],
      ['Horse', [-166, 22], 90],
      ['Zebra', [-58, 86], 120],
      ['Zebra', [181, 56], -90],
      ['Horse_01', [184, 170], 180],
      ['car2', [16, 15], 45],
      ['car2', [180, 26], 0],
      ['car2', [160, 172], 90],
      ['CarSport', [-24, 78.5], 80],
      ['CarSport', [-122, -146], 0],
      ['CarPickup', [-168, 60], 10],
      ['CarSport', [106, 208], -90],
      ['car2', [106, 203], -90],
      ['CarPickup', [-195, -62], 180],
      ['CarPickup', [-112, 202], -90],
      ['Zebra', [-44, -184], 180],
      ['Horse_01', [172, -157], 180],
    ];
    for (const [prefab, near, turn] of rides) this.put(prefab, this.openSpot(near), turn);
    this.put('cattle', [-167, 48], 180);
  }

  private bosses(): void {
    this.put('dogBoss', this.openSpot([48, -167]));
    const terrace = (x: number, z: number) => ahead(ahead(CASTLE, 45, z), 135, x);
    const level = HILL_TOP + TERRACE.height;
    // Near the front, so that its head shows from the lawn.
    this.put('Panda', terrace(2.5, 10.2), 10, { level });
    this.put('task', terrace(-0.3, 9), 45, { level, name: 'task' });
  }

  private launchGround(): void {
    this.put('Mecha', [-193.4, 214], 90);
    // The mecha ends one metre below this place, with its feet on the launch pad.
    this.put('mechaBorn', [-193.4, 203.5], 0, { level: 0.16 });
    this.put('Building_57', [-180, 206]);
    this.put('Building_58', [-184, 196]);
  }

  /** The free spot closest to this one. */
  private openSpot(near: Spot): Spot {
    for (let away = 0; away < 30; away++)
      for (let turn = 0; turn < 360; turn += 20) {
        const spot = ahead(near, turn, away);
        if (this.plan.isOpen(spot, 3, 3, 0.2)) return spot;
      }
    throw new Error(`No room near ${near}`);
  }
}

/** The place that many metres ahead, and to the right. */
function ahead(from: Spot, heading: number, metres: number, right = 0): Spot {
  const [sin, cos] = [Math.sin((heading * Math.PI) / 180), Math.cos((heading * Math.PI) / 180)];
  return [from[0] + sin * metres - cos * right, from[1] + cos * metres + sin * right];
}

/** Where a look may wander, as its row in the table says. */
function cornersOf(prefab: string): Spot[] {
  const row = Object.values(MONSTERS).find(({ prefabName }) => prefabName === prefab);
  if (!row?.moveRange) throw new Error(`MonsterConfig.json gives ${prefab} no moveRange`);
  return JSON.parse(row.moveRange);
}

function areaOf(prefab: string): [wide: number, deep: number] {
  const [a, , c] = cornersOf(prefab);
  return [c[0] - a[0], c[1] - a[1]];
}
