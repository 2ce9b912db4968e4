import { type Point, stage, Vector3 } from '#engine';
import { UI_GameUIMediator } from '../../games/action/screens/hud/UI_GameUIMediator';
import { EDeerForm } from '../../games/action/world/data/enums';
import { LayerDefine } from '../../games/action/world/data/LayerDefine';
import type { LifeSprite } from '../../games/action/world/entity/LifeSprite';
import { entityOf } from '../../games/action/world/entity/owners';
import type { IBuild, ICar } from '../../games/action/world/entity/roles';
import { Game3d } from '../../games/action/world/scene/Game3d';
import { GlobalUnit } from '../../games/action/world/scene/GlobalUnit';
import { handles } from '../play/handles';
import { pause } from '../play/pause';

const UP = new Vector3(0, 1, 0);
const WALLS = LayerDefine.Build | LayerDefine.Car;
/** How far ahead it looks, and how high above its feet its eyes are (metres). */
const SIGHT = 5;
const EYES = 0.9;
/** Degrees to either side that it tries when something stands in its way. */
const DETOURS = [0, 25, 50, 75, 100, 130];
/** Ticks between two thoughts. */
const THINK = 6;

const VIEW = 'touchView';
/** Degrees off that are still a hit. */
const CLOSE = 1.2;

/** From here on a ride is no longer something to walk around. */
const BESIDE = 6;
/** What the button shows then; it also drops weapons. */
const RIDES = /^can(Car|Horse|Mecha|FlyCattle)$/i;

/** Metres at which officers become more important than anything else. */
const ALARM = 40;
/** Nothing moves the wild form while it strikes: it has to be near before. */
const FISTS_REACH = 3.2;
/** Higher than this above somebody (metres) it stands on a roof, and has to get down first. */
const ROOF = 2;
/** Metres from a wall at which hooves meet it. */
const WALL = 1.3;
/** Metres at which shots still hit. */
const GUNS_REACH = 11;

/** None once it has gone. */
const middleOf = (life: LifeSprite): Vector3 | undefined => {
  const place = life.displayObject ? life.pos() : undefined;
  return place?.setY(place.y + 1.2);
};
const degrees = (radians: number): number => (radians * 180) / Math.PI;
const wrap = (angle: number): number => angle - 360 * Math.round(angle / 360);
/** Not faster than the view follows. */
const clamp = (error: number): number => Math.max(-14, Math.min(14, error * 0.5));

/** Plays with fingers on the glass: the left thumb on the stick, the right one on the buttons. Runs in the page. */
export class Player {
  private readonly fingers = new Map<string, number>();
  /** Where the finger on the view is. */
  private readonly drag = { x: 0, y: 0 };
  private side = 1;
  private stuck = 0;
  private readonly last = new Vector3();

  constructor(private readonly middleOf: (path: string) => Point | null) {}

  // ---- Hands

  hold(button: string): void {
    if (this.fingers.has(button)) return;
    const place = this.middleOf(button);
    if (!place) return;
    const id = 1 + [...Array(9).keys()].find((one) => ![...this.fingers.values()].includes(one + 1))!;
    this.fingers.set(button, id);
    this.touch('pointerdown', id, place);
  }

  release(button: string): void {
    const id = this.fingers.get(button);
    if (id === undefined) return;
    this.fingers.delete(button);
    this.touch('pointerup', id, this.middleOf(button) ?? { x: 0, y: 0 });
  }

  async tap(button: string): Promise<void> {
    this.hold(button);
    await this.wait(4);
    this.release(button);
    await this.wait(2);
  }

  letGo(): void {
    for (const button of [...this.fingers.keys()]) this.release(button);
  }

  /** Pushes the stick so that the deer walks along a direction of the world. */
  push(way: Vector3): void {
    const middle = this.middleOf('rockerCom');
    if (!middle) return;
    const yaw = (GlobalUnit.camera.node.worldEuler.y * Math.PI) / 180;
    const stick = way.clone().setY(0).normalize().applyAxisAngle(UP, -yaw);
    this.hold('rockerCom');
    const id = this.fingers.get('rockerCom')!;
    this.touch('pointermove', id, { x: middle.x + stick.x * 100, y: middle.y + stick.z * 100 });
  }

  private touch(type: string, pointerId: number, { x, y }: Point): void {
    const canvas = document.querySelector('canvas')!;
    const box = canvas.getBoundingClientRect();
    const clientX = box.left + (x * box.width) / stage.width;
    const clientY = box.top + (y * box.height) / stage.height;
    const event = new PointerEvent(type, { pointerId, clientX, clientY, isPrimary: false, bubbles: true });
    canvas.dispatchEvent(event);
  }

  /** Drags the view until the mark lies on a place, or until something else is reached by it. The finger stays. */
  async aim(at: () => Vector3 | undefined, done = () => false, ticks = 150): Promise<void> {
    const { node } = GlobalUnit.camera;
    if (!this.fingers.has(VIEW)) {
      this.hold(VIEW);
      Object.assign(this.drag, this.middleOf(VIEW));
    }
    const { drag } = this;
    for (let tick = 0; tick < ticks && this.plays; tick++) {
      const way = at()?.sub(node.worldPosition);
      if (!way) break;
      const { x: pitch, y: yaw } = node.worldEuler;
      const toYaw = wrap(degrees(Math.atan2(-way.x, -way.z)) - yaw);
      const toPitch = degrees(Math.atan2(way.y, Math.hypot(way.x, way.z))) - pitch;
      if (done() || (Math.abs(toYaw) < CLOSE && Math.abs(toPitch) < CLOSE)) break;
      drag.x -= clamp(toYaw);
      drag.y -= clamp(toPitch);
      this.touch('pointermove', this.fingers.get(VIEW)!, drag);
      await this.wait(1);
    }
  }

  /** Time goes on, also outside: files come in meanwhile. */
  private async wait(ticks: number): Promise<void> {
    await handles.run(ticks);
    await pause();
    if (GlobalUnit.pause) await this.decline();
  }

  /** What lies on the road stops the game and asks for a video. The button to refuse comes a little later. */
  private async decline(): Promise<void> {
    const button = 'closeBtn';
    this.hold(button);
    await handles.run(4);
    this.release(button);
  }

  // ---- Head

  get place(): Vector3 {
    return Game3d.instance.deer!.pos();
  }

  /** Goes for somebody, and strikes as soon as he is in reach; with guns from further away. */
  async attack(life: LifeSprite, reach: number, ticks = 1800, isDisturbed = () => false): Promise<void> {
    const wild = Game3d.instance.deer!.deerForm === EDeerForm.Crazy;
    const armed = !wild && Game3d.instance.deerWeaponNum > 0;
    const far = armed ? GUNS_REACH : wild ? Math.min(reach, FISTS_REACH) : reach;
    for (let tick = 0; tick < ticks && this.mayPlay(life) && !isDisturbed(); tick += THINK) {
      const way = life.pos().sub(this.place);
      const isAbove = way.y < -ROOF;
      way.setY(0);
      const wall = this.wallOf(life);
      if (Game3d.instance.deer!.openBuwawa) await this.tap('jump'); // it was flung, and only lies there
      const near = !isAbove && (wall ?? way.length()) < (wall === null || armed ? far : WALL);
      if (near) this.hold('att');
      else this.release('att');
      if (near && armed) {
        this.release('rockerCom');
        await this.aim(() => middleOf(life), undefined, THINK);
      } else if (isAbove) this.push(way.length() > 1 ? way : Game3d.instance.deer!.displayObject!.forward);
      else this.push(near || wall !== null ? way : this.around(way));
      await this.wait(THINK);
    }
    this.letGo();
  }

  /** Walks to a place. */
  async go(to: Vector3, near: number, ticks = 3600): Promise<boolean> {
    for (let tick = 0; tick < ticks && this.mayPlay(); tick += THINK) {
      const way = to.clone().sub(this.place).setY(0);
      if (way.length() < near) {
        this.release('rockerCom');
        return true;
      }
      this.push(this.around(way));
      await this.wait(THINK);
    }
    this.release('rockerCom');
    return false;
  }

  /** The level goes on. */
  get plays(): boolean {
    return !GlobalUnit.gameOver && !!Game3d.instance.deer?.displayObject;
  }

  /**
   * Breaks one after the other, until the level has ended; whoever comes to stop it is dealt with first: as soon as he is
   * so many metres away.
   */
  async rampage(prey: () => readonly LifeSprite[], alarm = ALARM): Promise<void> {
    const tried = new Set<LifeSprite>();
    const whoComes = (): LifeSprite | null => {
      const officer = nearest(this.place, Game3d.instance.polices);
      return officer && officer.pos().distanceTo(this.place) < alarm ? officer : null;
    };
    while (this.plays) {
      const officer = whoComes();
      if (officer) {
        await this.attack(officer, 3.5, 400);
        continue;
      }
      const left = prey().filter((one) => !tried.has(one));
      const next = nearest(this.place, left);
      if (!next) return;
      const reach = (next as Partial<ICar>).carConfig ? 5 : 3.5;
      await this.attack(next, reach, 900, () => whoComes() !== null);
      if (!whoComes()) tried.add(next);
    }
  }

  /** Gives antlers to one after the other. */
  async befriend(): Promise<void> {
    while (this.plays) {
      const one = nearest(
        this.place,
        Game3d.instance.peoples.filter((people) => !people.isDeer),
      );
      if (!one) return;
      await this.go(one.pos(), 2.8, 900);
      await this.aim(
        () => middleOf(one),
        () => this.middleOf('changeDeerBtn') !== null,
      );
      this.release(VIEW);
      await this.tap('changeDeerBtn');
      await this.wait(10);
    }
  }

  /** Pulls itself up to a place by the neck, and gets on its feet there. */
  async climb(to: Vector3): Promise<void> {
    await this.aim(() => to.clone());
    this.release(VIEW);
    this.hold('longNeck');
    await this.wait(150);
    this.release('longNeck');
    await this.wait(30);
    if (this.plays) await this.tap('jump');
    await this.wait(30);
  }

  /** Gets on something that can be ridden. */
  async board(ride: LifeSprite): Promise<void> {
    const button = UI_GameUIMediator.instance.ui.m_dropOrCarCom;
    const offered = () => button.visible && RIDES.test(button.m_type.name);
    await this.go(ride.pos(), BESIDE, 900);
    for (let tick = 0; tick < 300 && this.plays && !offered(); tick++) {
      if (!ride.displayObject) break; // wrecked meanwhile
      const way = ride.pos().sub(this.place).setY(0);
      if (way.length() > 2.5) this.push(way);
      else this.release('rockerCom');
      await this.aim(() => middleOf(ride), offered, THINK);
      await this.wait(1);
    }
    this.letGo();
    await this.tap('dropOrCarCom');
    await this.wait(90);
  }

  /** Metres to the wall of a house that one sees; null = it is something else, or behind something. */
  private wallOf(life: LifeSprite): number | null {
    if ((life as Partial<IBuild>).isBlock !== true) return null;
    const eyes = this.place;
    eyes.y += EYES;
    const ray = { group: LayerDefine.Ray, mask: WALLS };
    const seen = GlobalUnit.s3d.physics.castRay(eyes, life.pos().setY(eyes.y), ray);
    return seen && entityOf(seen.collider) === life ? seen.point.distanceTo(eyes) : null;
  }

  private mayPlay(life?: LifeSprite): boolean {
    return this.plays && (!life || (!!life.displayObject && !life.isDie()));
  }

  /** The way, or one beside it when something stands there. */
  private around(way: Vector3): Vector3 {
    const from = this.place;
    this.stuck = from.distanceTo(this.last) < 0.1 ? this.stuck + 1 : 0;
    this.last.copy(from);
    if (this.stuck > 8) {
      // Something low is in the way: over it, or somewhere else.
      void this.tap('jump');
      this.side = -this.side;
      this.stuck = 0;
      return way.clone().applyAxisAngle(UP, this.side * 2);
    }
    from.y += EYES;
    const ahead = Math.min(SIGHT, way.length());
    for (const angle of DETOURS)
      for (const side of [this.side, -this.side]) {
        const turned = way
          .clone()
          .normalize()
          .applyAxisAngle(UP, (side * angle * Math.PI) / 180);
        const to = from.clone().addScaledVector(turned, ahead);
        if (GlobalUnit.s3d.physics.castRay(from, to, { group: LayerDefine.Ray, mask: WALLS })) continue;
        if (angle) this.side = side;
        return turned;
      }
    return way.clone().negate();
  }
}

/** Whoever is nearest of those that still stand. */
export function nearest<T extends LifeSprite>(from: Vector3, lives: readonly T[]): T | null {
  let best: T | null = null;
  let least = Number.POSITIVE_INFINITY;
  for (const life of lives) {
    if (!life.displayObject?.active || life.isDie()) continue;
    const distance = life.pos().distanceTo(from);
    if (distance >= least) continue;
    least = distance;
    best = life;
  }
  return best;
}
