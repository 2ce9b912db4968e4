import { Animator, type Node3, timer } from '#engine';
import { ELifeState } from '../../world/data/enums';
import { LayerDefine } from '../../world/data/LayerDefine';
import { LifeAttScript } from '../../world/entity/LifeAttScript';
import { LifeSprite } from '../../world/entity/LifeSprite';
import type { IMonster } from '../../world/entity/roles';
import type { MonsterVo } from '../../world/rules/MonsterVo';
import { Game3d } from '../../world/scene/Game3d';

const { Deer, Ray, Weapon, Car, People } = LayerDefine;
/** How long a blow holds somebody up. */
const STUN_MS = 300;
/** Without a blow for this long the fight is over. */
const CALM_AFTER_MS = 18_000;

/** Everybody who is neither the deer nor a ride: its row tells how strong it is, how fast, and what it fights with. */
export class Monster extends LifeSprite implements IMonster {
  monsterVo!: MonsterVo;
  _attScript: LifeAttScript | null = null;
  /** Plays a clip for each state, by the state's name. */
  ani: Animator | null = null;
  readonly stopsAt: number = 1;
  private _radius = 0;

  override initDisplay(node: Node3): void {
    this._collisionGroup ??= LayerDefine.Monster;
    // Of the people, only followers meet it in turn.
    this._canCollideWith ??= Deer | Ray | Weapon | Car | People;
    super.initDisplay(node);
    this._attScript = node.addScript(LifeAttScript);
    this.ani = this.animator();
    this.ani?.on('end', this.clipEnded, this);
  }

  /** Takes over what its row says, and waits for its weapon. Returns false if it died or was removed meanwhile. */
  async setMonsterVo(vo: MonsterVo): Promise<boolean> {
    this.monsterVo = vo;
    const { monsterConfig: row, weaponConfig } = vo;
    this._dieIntegral = row.killIntegral;
    this._radius = row.radius;
    this._dff = row.dff;
    this.initHp(row.hpLimit);
    if (row.isAtt && weaponConfig) await this.setInitWeapon(weaponConfig);
    if (!this.displayObject || this.isDie()) return false;
    this.setMotion(ELifeState.idle);
    this._attScript?.setData(vo, this, Game3d.instance.deer);
    return true;
  }

  /** It does something that no mover may interrupt. */
  get isBusy(): boolean {
    return false;
  }

  /** How wide it is for others who walk. */
  get radius(): number {
    return this._radius;
  }

  override getModel(): Node3 | null {
    return this.displayObject;
  }

  /** True when a blow began. */
  override startAtt(sound = true): boolean {
    const { deer } = Game3d.instance;
    if (!deer || !this.initWeapon?.att(deer.attedPos(), sound)) return false;
    // Each blow is seen, also those that follow one another.
    if (this.lifeState === ELifeState.att) this.stateChange();
    else this.setMotion(ELifeState.att);
    timer.once(CALM_AFTER_MS, this, this.calmDown);
    return true;
  }

  /** The fight is over. */
  endAtt(): void {
    timer.clear(this, this.calmDown);
  }

  /** Cross-fades to a clip in `time` seconds, at its normal speed. */
  playAni(name: string, time = 0.1): void {
    if (!this.ani) return;
    this.ani.speed = 1;
    this.ani.play(name, { fade: time });
  }

  override stateChange(): void {
    this.playAni(this.lifeState);
    if (this.lifeState === ELifeState.atted) timer.once(STUN_MS, this, this.recover);
  }

  private recover(): void {
    if (this.lifeState === ELifeState.atted) this.setMotion(ELifeState.idle, true);
  }

  override die(): void {
    super.die();
    this.stopFighting();
  }

  override dispose(clearDis = true): void {
    this.stopFighting();
    this.ani?.offAll(this);
    super.dispose(clearDis);
  }

  protected animator(): Animator | null {
    return this.displayObject?.child(0)?.get(Animator) ?? null;
  }

  /** A clip that doesn't repeat has played to its end. */
  protected clipEnded(_name: string): void {}

  private calmDown(): void {
    this.setMotion(ELifeState.idle);
    this.endAtt();
  }

  private stopFighting(): void {
    const script = this._attScript;
    this._attScript = null;
    script?.owner?.removeScript(script);
  }
}
