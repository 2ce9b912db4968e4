import { loadModel, type Model, type Node3, Script, timer, Vector3 } from '#engine';
import { MathEx } from '../../framework/utils/MathEx';
import { Halo } from '../effects/Halo';
import { Game3d } from '../scene/Game3d';
import { GlobalUnit } from '../scene/GlobalUnit';
import { GameItem } from './GameItem';
import { ITEM_TYPE } from './ITEM_TYPE';
import { ItemRotator } from './ItemRotator';

const SCENE = 'res/LayaScene_GameScene/Conventional/GameScene.ls';
const TEMPLATES: Record<ITEM_TYPE, string> = {
  [ITEM_TYPE.chest]: 'Gift',
  [ITEM_TYPE.weapon]: 'LaserGun',
  [ITEM_TYPE.medkit]: 'AidBox',
};
const KINDS = [ITEM_TYPE.chest, ITEM_TYPE.weapon, ITEM_TYPE.medkit];
const GUN_SIZE = 0.8;
/** Above the road. */
const HIGH = 1;
const AGAIN_MS = 5000;

interface Lying {
  node: Node3;
  halo: Halo;
  /** Index of its point on the road: no two lie at the same. */
  point: number;
}

/** A chest, a laser gun and a medkit lie somewhere on the roads; whoever takes one finds the next elsewhere. */
export class dropItemManager extends Script<Node3> {
  /** That of the running level. */
  static instance: dropItemManager | null = null;
  private model: Model | null = null;
  private readonly items = new Map<ITEM_TYPE, Lying>();

  override onAwake(): void {
    dropItemManager.instance = this;
    void this.begin();
  }

  override onDestroy(): void {
    timer.clearAll(this);
    for (const { halo } of this.items.values()) halo.stop();
    if (dropItemManager.instance === this) dropItemManager.instance = null;
  }

  /** Where one lies; null for a moment after it was taken. */
  find(type: ITEM_TYPE): Node3 | null {
    return this.items.get(type)?.node ?? null;
  }

  /** The gun as it lay there, for whoever takes it. */
  getLaserSp(): Node3 | null {
    return this.copy(ITEM_TYPE.weapon);
  }

  /** Taken: the next one of its kind comes in a moment. */
  removeItem(type: ITEM_TYPE, item: Node3): void {
    const lying = this.items.get(type);
    if (lying?.node === item) {
      lying.halo.stop();
      item.destroy();
      this.items.delete(type);
    }
    this.spawnSoon(type);
  }

  private spawnSoon(type: ITEM_TYPE): void {
    // A function of its own for each call: timers with the same owner and function replace each other.
    timer.once(AGAIN_MS, this, () => this.spawnItem(type));
  }

  private async begin(): Promise<void> {
    this.model = await loadModel(SCENE);
    // The level may have ended meanwhile.
    if (dropItemManager.instance === this) for (const type of KINDS) this.spawnItem(type);
  }

  private copy(type: ITEM_TYPE): Node3 | null {
    const item = this.model?.node(TEMPLATES[type])?.clone() ?? null;
    if (type === ITEM_TYPE.weapon) item?.scale.setScalar(GUN_SIZE);
    return item;
  }

  private spawnItem(type: ITEM_TYPE): void {
    if (this.items.has(type)) return;
    if (GlobalUnit.gameOver) {
      this.spawnSoon(type); // the player may be revived
      return;
    }
    const place = this.getRandomPosByRoutes();
    const node = place && this.copy(type);
    if (!place || !node) return;
    this.owner.add(node);
    node.position.copy(place.position);
    node.euler.set(0, Math.random() * 360, 0);
    const balloon = this.model?.node(`${TEMPLATES[type]}Balloon`)?.clone();
    if (balloon) node.add(balloon);
    node.addScript(ItemRotator);
    node.addScript(GameItem, { itemType: type });
    const halo = new Halo();
    halo.start(node);
    this.items.set(type, { node, halo, point: place.point });
    console.log('生成道具：', node.name, ' 生成位置：', place.position.toArray());
  }

  /** Somewhere between two points of a street. */
  private getRandomPosByRoutes(): { position: Vector3; point: number } | null {
    const route = Game3d.instance.getRoute();
    const taken = [...this.items.values()].map(({ point }) => point);
    const free = route.map((_, i) => i).filter((i) => !taken.includes(i));
    const point = MathEx.RandomFromArray(free);
    if (point === undefined) return null;
    const next = route[(point + 1) % route.length];
    return { point, position: this.getRandomPositionBetween(route[point], next) };
  }

  private getRandomPositionBetween(from: Vector3, to: Vector3): Vector3 {
    const position = new Vector3().lerpVectors(from, to, Math.random());
    return position.setY(position.y + HIGH);
  }
}
