import { Animator, Color, Light, type Node3, Particles, Vector3, type World } from '#engine';
import { GLEAM } from './glint';

/** What takes the edge off a dye. Two have their own: on mint and butter a hand glows, on lime and sand it looks ill. */
const LINEN = '#f4fbff';
const LINENS: Record<string, string | undefined> = { '#bfff80': '#c8ecff', '#ffda80': '#fffbd0' };
const DEEP_SKIN = new Color('#8a6450');
/** How high nails lie over the table. */
const WORK_HEIGHT = 0.13;

/**
 * How the table stands when the finished hand is shown: upright between the customer and us, so that she holds up her own
 * hand, its back and its nails towards us.
 */
const HELD_UP = { at: [-0.112, 1.722, 2.473], turn: 63, size: 1.5 } as const;
/** Height of the camera before the customer; on shorter phones it goes lower, so that no button lies on her hands. */
const EYES = 2.35;
const TALL = 1560;
const LOWEST = 0.3;
/** There her hand is smaller, too, with its middle nail where it was: seen from the table's place. */
const SHRINK = 0.42;
const MIDDLE_NAIL = new Vector3(0.1425, -0.1505, 0.5687);

/** The places and things of the main scene that the game switches, moves and dyes. */
export class Salon {
  /** Where customers sit; shown while no level runs. */
  readonly mainNode: Node3;
  readonly mainCamera: Node3;
  readonly scenery: Node3;
  /** The tool shop's window, and its turntable. */
  readonly shopNode: Node3;
  readonly shopTaiziNode: Node3;
  /** The table. */
  readonly gameNode: Node3;
  readonly hand: Node3;
  /** Nails as the customer brings them. */
  readonly bareNails: Node3;
  /** Camera with what travels along. */
  readonly camareNode: Node3;
  readonly endPart: Node3;
  private readonly swipeHint: Node3;
  private readonly drawEnd: Node3;
  private readonly plane: Node3;
  private readonly lamps: Node3;
  private readonly sun: Light;
  /** What threw shadows before the show. */
  private shadeless: Node3[] = [];

  constructor(readonly world: World) {
    const { root } = world;
    this.mainNode = root.at('zhucaidan');
    this.mainCamera = this.mainNode.at('Main Camera');
    this.scenery = this.mainNode.at('changjing');
    this.shopNode = this.mainNode.at('shop');
    this.shopTaiziNode = this.shopNode.at('GameObject');
    this.gameNode = root.at('Game');
    this.hand = this.gameNode.at('Hand');
    this.bareNails = this.hand.at('Nails');
    this.camareNode = this.gameNode.at('CameraAll');
    this.endPart = this.camareNode.at('Particle');
    this.swipeHint = this.camareNode.at('Slide001');
    this.drawEnd = this.gameNode.at('DrawEnd');
    this.plane = this.gameNode.at('Plane');
    this.lamps = this.gameNode.at('Light');
    this.sun = this.lamps.at('Directional Light').get(Light)!;
    this.swipeHint.active = false;
    this.gameNode.active = false;
    this.shopNode.active = false;
    this.hideEnd();
  }

  /** From the customer to the table, or back. */
  showTable(show: boolean): void {
    this.mainNode.active = !show;
    this.gameNode.active = show;
  }

  /** The camera comes down to the work. */
  approach(): void {
    this.camareNode.get(Animator)?.play('Show', { fade: 0 });
  }

  /** The finished hand, held up by the customer who sits there once more. */
  showEnd(): void {
    this.mainNode.active = true;
    this.gameNode.euler.x = HELD_UP.turn;
    this.turnToShow(true);
    // Less light falls on it than on her face, and on dark skin that shows. The next customer brings her own.
    const skin = this.hand.at('Hand').material?.color;
    skin?.multiplyScalar(1 + 0.6 * (1 - skin.r));
    // The salon's shadows are made for faces: on fingers they are coarse, and its walls are far away.
    const room = this.scenery.at('Room');
    this.shadeless = [room, ...this.gameNode.all()].filter(({ castShadow }) => castShadow);
    for (const one of this.shadeless) one.castShadow = false;
  }

  hideEnd(): void {
    this.gameNode.position.set(0, 0, 0);
    this.gameNode.euler.x = 0;
    this.gameNode.scale.setScalar(1);
    this.endPart.active = false;
    this.turnToShow(false);
    for (const one of this.shadeless) one.castShadow = true;
    this.shadeless = [];
  }

  /** Another camera, the salon's own light, and no table under the hand. */
  private turnToShow(show: boolean): void {
    this.drawEnd.active = show;
    this.plane.active = !show;
    this.lamps.active = !show;
  }

  /** Another mat for every game. */
  dyeTable(color: string): void {
    const look = this.plane.material;
    if (!look) return;
    const cloths = this.plane.at('Cloths').children;
    look.map = cloths[Math.floor(Math.random() * cloths.length)].material?.map ?? look.map;
    // Paler and cooler than the dye, or the mat would outshine the hand. Half of its light is its own: bright where the
    // sun is, it still shows its prints, and shadows on it keep its colour.
    look.color
      .set(color)
      .lerp(new Color(LINENS[color] ?? LINEN), 0.55)
      .multiplyScalar(1.24);
    look.unlit = 0.5;
  }

  dyeHand(color: string): void {
    const tone = this.hand.at('Hand').material?.color.set(color);
    // Dark skin is warm as well, or it would look ashen.
    tone?.lerp(DEEP_SKIN, 1 - tone.r);
  }

  /** A step of the work is done. */
  twinkle(): void {
    const place = this.camareNode.at('Twinkle');
    place.get(Particles)?.play();
    this.world.effects.play(GLEAM, { place: place.worldPosition });
  }

  /** Light flashes up on finger 1 to 5 of the finished hand. */
  gleam(finger: number): void {
    const nail = this.hand.find(`Tip${finger}`);
    if (nail) this.world.effects.play(GLEAM, { place: nail.worldPosition, on: nail });
  }

  newSwipeHint(): Node3 {
    const hint = this.swipeHint.clone(this.camareNode);
    hint.active = true;
    return hint;
  }

  /** At every tick: cameras move, and phones have many shapes. */
  fitView(): void {
    const short = Math.max(0, (TALL - this.world.height) / 1170);
    const lower = Math.min(LOWEST, short);
    if (this.mainCamera.position.y !== EYES - lower) this.mainCamera.position.y = EYES - lower;
    if (this.drawEnd.active) this.fitHand(SHRINK * short, lower / 3);
    else this.fitShadows();
  }

  /** The screen's title would lie on her face, and its buttons on her thumb. */
  private fitHand(smaller: number, higher: number): void {
    const { position, scale } = this.gameNode;
    position.set(...HELD_UP.at).addScaledVector(MIDDLE_NAIL, smaller);
    position.y += higher;
    scale.setScalar(HELD_UP.size * (1 - smaller));
  }

  /** Shadows are fitted around what the camera looks at; it comes close and goes far. */
  private fitShadows(): void {
    const camera = this.world.camera;
    if (!camera || !this.gameNode.active) return;
    const height = camera.node.worldPosition.y - WORK_HEIGHT;
    const distance = Math.round(height * 22) / 10;
    if (Math.abs(this.sun.shadowDistance - distance) > 0.05) this.sun.shadowDistance = distance;
  }
}
