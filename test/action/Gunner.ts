import { Collider, Vector3 } from '#engine';
import type { Deer } from '../../games/action/player/deer/Deer';
import { LayerDefine } from '../../games/action/world/data/LayerDefine';
import type { LifeSprite } from '../../games/action/world/entity/LifeSprite';
import { Game3d } from '../../games/action/world/scene/Game3d';
import { GlobalUnit } from '../../games/action/world/scene/GlobalUnit';
import { handles } from '../play/handles';
import { nearest, type Player } from './Player';

const UP = new Vector3(0, 1, 0);
/** Ticks between two looks at where somebody is. */
const GLANCE = 3;
/** Metres a second, of most shots. */
const SHOTS = 90;
const COVER = { group: LayerDefine.Ray, mask: LayerDefine.Build | LayerDefine.Plane };
/** Glances between two places that it remembers to come back to. */
const STEADY = 10;
/** Ticks until a weapon at one's feet is offered. */
const OFFERED = 70;

/** Fights with guns: aims ahead of who moves, and runs round who strikes at where it was a moment ago. */
export class Gunner {
  /** Which way round it runs. */
  private side = 1;
  /** Glances since it was hidden last. */
  private seen = 0;
  /** Where it saw its prey half a second ago, and half a second before that: at the very edge of a wall it soon loses it again. */
  private readonly sawFrom = new Vector3();
  private readonly before = new Vector3();

  constructor(private readonly player: Player) {}

  /** Picks up guns that lie at its feet. */
  async arm(...weapons: number[]): Promise<void> {
    for (const weapon of weapons) {
      const dropped = Game3d.instance.dropWeapon(weapon, this.player.place)!;
      await handles.until(() => dropped.displayObject !== null);
      await handles.run(OFFERED);
      await this.player.tap('dropOrCarCom');
    }
  }

  /** In the mecha: flies up to one after the other, and shoots from near by. */
  async raid(prey: () => readonly LifeSprite[]): Promise<void> {
    const { player } = this;
    while (player.plays) {
      const next = nearest(player.place, prey());
      if (!next) return;
      for (let tick = 0; tick < 900 && player.plays && !next.isDie(); tick += GLANCE) {
        const way = next.pos().sub(player.place);
        if (way.y > 6) player.hold('longNeck');
        else player.release('longNeck');
        way.setY(0);
        if (way.length() < 20 && next.pos().y - player.place.y < 8) break;
        if (way.length() < 15) player.release('rockerCom');
        else player.push(way);
        await handles.run(GLANCE);
      }
      player.release('rockerCom');
      await this.duel(next, Number.POSITIVE_INFINITY, 240);
    }
  }

  /** Fires until one of them has fallen, or for so many ticks. */
  async duel(prey: LifeSprite, away: number, ticks: number): Promise<void> {
    const { player } = this;
    const drift = new Vector3();
    let before = prey.pos();
    this.sawFrom.copy(player.place);
    this.before.copy(player.place);
    const mark = (): Vector3 | undefined => {
      if (!prey.displayObject || prey.isDie()) return undefined;
      const place = middleOf(prey);
      return place.addScaledVector(drift, place.distanceTo(GlobalUnit.camera.node.worldPosition) / SHOTS);
    };
    const isOpen = (): boolean =>
      GlobalUnit.s3d.physics.castRay(GlobalUnit.camera.node.worldPosition, mark()!, COVER) === null;
    player.hold('att');
    for (let tick = 0; tick < ticks && player.plays && mark(); tick += GLANCE) {
      if ((Game3d.instance.deer as Deer).openBuwawa) await player.tap('jump'); // up again
      const now = prey.pos();
      drift.subVectors(now, before).multiplyScalar(60 / GLANCE);
      before = now;
      const way = now.clone().sub(player.place).setY(0);
      if (Number.isFinite(away)) player.push(this.round(way, away, isOpen()));
      else if (now.y - player.place.y > 5) player.hold('longNeck');
      else player.release('longNeck');
      await player.aim(mark, undefined, GLANCE - 1);
      await handles.run(1);
    }
    player.letGo();
  }

  /** Round it, nearer or further as it needs; back again where something hides it. */
  private round(way: Vector3, away: number, sees: boolean): Vector3 {
    const { place } = this.player;
    if (!sees) {
      if (this.seen > 3) this.side = -this.side;
      this.seen = 0;
    } else if (++this.seen % STEADY === 0) {
      this.sawFrom.copy(this.before);
      this.before.copy(place);
    }
    const back = this.sawFrom.clone().sub(place);
    if (!sees && back.length() > 1) return back;
    const nearer = Math.max(-1, Math.min(1, (way.length() - away) / 4));
    return way.applyAxisAngle(UP, this.side * (Math.PI / 2 - nearer));
  }
}

/** The middle of what a shot has to meet. */
function middleOf(life: LifeSprite): Vector3 {
  const body = life.getModel()!;
  const shape = body.get(Collider)?.shapes[0];
  return shape && 'center' in shape ? body.toWorld(new Vector3(...shape.center!)) : life.pos();
}
