import { Ease, type Node3, sequence, type Vector3 } from '#engine';
import { ResUrl } from '../../framework/ui/ResUrl';
import { ZNRes } from '../../framework/ui/ZNRes';
import { EBuild, ELifeState, ETaskType } from '../../world/data/enums';
import { LayerDefine } from '../../world/data/LayerDefine';
import { NodeName } from '../../world/data/NodeName';
import type { BuildRow } from '../../world/data/tables';
import { fallApart } from '../../world/effects/fallApart';
import { EFFECTS } from '../../world/effects/recipes';
import { LifeSprite } from '../../world/entity/LifeSprite';
import type { IBuild, WayPoint } from '../../world/entity/roles';
import { EEventScene } from '../../world/events/EEventScene';
import { MesManager } from '../../world/events/MesManager';
import { RiskManager } from '../../world/rules/RiskManager';
import { Game3d } from '../../world/scene/Game3d';
import { GlobalUnit } from '../../world/scene/GlobalUnit';
import { LooseThings } from './LooseThings';

const { Deer, Ray, Weapon, Car, People, Plane, Build: House } = LayerDefine;
const DROP_HEIGHT = 0.6;
const MISSING_ARGUMENT = '参数为空（不允许）';
const MAX_CLUTTER_HEALTH = 15;

/** Houses, trees, lamp posts: they shake, and burst when they had enough. */
export class Build extends LifeSprite implements IBuild {
  bulidConfig!: BuildRow;
  isBlock = false;
  __avoid?: number;
  private isTween = false;
  private _loadBreak: Promise<void> | null = null;
  private bound: readonly Vector3[] | null = null;
  private readonly looseThings = new LooseThings();

  /** Thousands of them stand about: they hear of nothing, and whoever touches them knows them by their colliders. */
  override getTrigger(): null {
    this.claimColliders();
    return null;
  }

  override getModel(): Node3 | null {
    return this.displayObject;
  }

  setBuildConfig(config: BuildRow): void {
    this.bulidConfig = config;
    this._dieIntegral = config.killIntegral;
    this.feelsAs = config.type === EBuild.Tree ? 'tree' : 'house';
    this.initHp(config.hp);
    this._dff = config.dff;
    this._collisionGroup = config.type === EBuild.Plane ? Plane : House;
    if (config.type !== EBuild.Plane) this._canCollideWith = Deer | Ray | Weapon | Car | People;
    this.claimColliders();
    this.isBlock = this.displayObject!.child(NodeName.blockRoads) !== null;
  }

  get isClutter(): boolean {
    return !!this.bulidConfig.destory && this.hpLimit <= MAX_CLUTTER_HEALTH;
  }

  // ---- Blows

  override atted(att: number, pos?: Vector3): number | undefined {
    if (!this.bulidConfig.destory) return undefined;
    this.loadWreck();
    const left = super.atted(att, pos);
    if (left && pos && this.bulidConfig.type === EBuild.House)
      this.looseThings.feel(this.displayObject!, pos, 1 - left / this.hpLimit, () => this.wreck());
    return left;
  }

  private loadWreck(): void {
    const url = this.bulidConfig.breakPrefabName && ResUrl.prefab_url(this.bulidConfig.breakPrefabName);
    if (url) this._loadBreak ??= ZNRes.LoadAsync(url);
  }

  /** A new copy of the wreck's prefab, or null while that loads. */
  private wreck(): Node3 | null {
    const url = ResUrl.prefab_url(this.bulidConfig.breakPrefabName);
    return url && ZNRes.has(url) ? ZNRes.Get(url) : null;
  }

  override stateChange(): void {
    if (this.lifeState === ELifeState.atted && !this.isTween) this.hitAni();
  }

  private hitAni(): void {
    const node = this.displayObject!;
    const { scale } = node;
    const rest = scale.clone();
    this.isTween = true;
    sequence(node)
      .tween(scale, times(rest, 1.05), 80)
      .tween(scale, times(rest, 1), 120, { ease: Ease.elasticOut })
      .call(() => {
        this.isTween = false;
        this.setMotion(ELifeState.idle, true);
      });
  }

  override die(): void {
    const place = this.pos();
    RiskManager.instance.addIntegral(this._dieIntegral);
    if (Math.random() > 0.5) Game3d.instance.randomDropWeapon(place.clone().setY(place.y + DROP_HEIGHT));
    if (this.bulidConfig.type === EBuild.Tree)
      MesManager.instance.event3d(EEventScene.TaskChange, ETaskType.killTenTree);
    this.collapse();
  }

  collapse(): void {
    super.die();
    this.loadWreck();
    void this.break(this.pos());
    this.dispose();
    Game3d.instance.DestoryBuild(this);
  }

  /** Puts the wreck's pieces in the house's place. */
  private async break(place: Vector3): Promise<void> {
    const node = this.displayObject!;
    const isSameLevel = Game3d.instance.rememberLevel();
    const center = node.child(NodeName.center)?.worldPosition ?? place;
    const turn = node.worldQuaternion;
    const isHouse = this.bulidConfig.type === EBuild.House;
    GlobalUnit.s3d.effects.play(isHouse ? EFFECTS.collapse : EFFECTS.landing, { place });
    await this._loadBreak;
    const wreck = this.wreck();
    if (!wreck || !isSameLevel()) return;
    this.looseThings.takeFrom(wreck);
    fallApart(wreck, { position: place, turn }, center);
  }

  override dispose(): void {
    Game3d.instance.RemoveAvoidLP(this);
    super.dispose();
  }

  // ---- The way around it

  /** The ring of way points round it. Few houses are ever asked, so it is read on first use. */
  get Bound(): readonly Vector3[] | null {
    if (!this.bound) this.InitBound();
    return this.bound;
  }

  /** Houses of a row share one ring: it lies beside them. */
  InitBound(): void {
    const node = this.displayObject;
    const way = node?.child(NodeName.buildBound) ?? node?.parent?.child(NodeName.buildBound);
    this.bound = way?.children.map((point) => point.worldPosition) ?? null;
  }

  /** Where somebody at `position` gets onto it. */
  GetNearestWapPointFromBound(position: Vector3, deerPosition: Vector3): WayPoint {
    if (!position || !deerPosition) throw new Error(MISSING_ARGUMENT);
    const way = this.Bound;
    if (!way?.length) return this.straightTo(deerPosition);
    const far = way.map(({ x, z }) => (x - position.x) ** 2 + (z - position.z) ** 2);
    const index = far.indexOf(Math.min(...far));
    return { position: way[index].clone(), index };
  }

  /** One point further, on the shorter way round to the deer. */
  GetNextWayPointFromBound(point: WayPoint, deerPosition: Vector3): WayPoint {
    if (!point || !deerPosition) throw new Error(MISSING_ARGUMENT);
    const way = this.Bound;
    if (!way?.length) return this.straightTo(deerPosition);
    if (!way[point.index])
      throw new Error(
        `: WP的索引越界，是不是找错了建筑？试图在${this.displayObject?.name} bound中寻找索引${point.index}`,
      );
    const end = this.GetNearestWapPointFromBound(deerPosition, deerPosition).index;
    const step = lengthOf(way, point.index, end, 1) <= lengthOf(way, point.index, end, -1) ? 1 : -1;
    const index = around(way, point.index + step);
    return { position: way[index].clone(), index };
  }

  private straightTo(deerPosition: Vector3): WayPoint {
    console.warn('建筑没有设置bound:', this.displayObject?.name);
    return { position: deerPosition.clone(), index: -1 };
  }
}

const times = ({ x, y, z }: Vector3, by: number) => ({ x: x * by, y: y * by, z: z * by });

const around = ({ length }: readonly Vector3[], i: number): number => (i + length) % length;

/** The part of a ring from one of its points to another, forwards or backwards. */
function lengthOf(ring: readonly Vector3[], from: number, to: number, step: 1 | -1): number {
  let long = 0;
  for (let i = from; i !== to; i = around(ring, i + step))
    long += ring[i].distanceTo(ring[around(ring, i + step)]);
  return long;
}
