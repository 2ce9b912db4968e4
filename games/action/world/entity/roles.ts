import type { Node, Node3, Vector3 } from '#engine';
import type { EDeerForm, EFaction, EGuideType } from '../data/enums';
import type { BuildRow, CarRow, DeerRow, WeaponRow } from '../data/tables';
import type { MonsterVo } from '../rules/MonsterVo';
import type { Collision } from './Collision';
import type { LifeSprite } from './LifeSprite';

/** Interfaces of the entities whose classes are in higher layers (`player/`, `enemies/`, `screens/`), which `world/` can't import. */

export interface IWeapon extends Collision {
  readonly weaponType: number;
  readonly weaponConfig: WeaponRow;
  /** With a place to lie at, or on a node of its owner. Without a node it loads its own. */
  initWeapon(config: WeaponRow, node: Node3 | null, faction: EFaction, dropPos?: Vector3): Promise<void>;
  /** True when a blow begins, false while the last one isn't over. */
  att(pos?: Vector3 | null, sound?: boolean): boolean | undefined;
  stopAtt(): void;
  wear(lifeSprite: LifeSprite, wearNode: Node3): void;
  takeOff(): void;
  view(shown: boolean): void;
  muzzlePos(): Vector3 | null;
  /** Only what is carried in the hand. */
  catch?(hand: Node3): void;
  putDowned?(): void;
}

/** On its way from a gun without a holder of its own. */
export interface IBullet {
  /** With `random` it strays a little. */
  startAtt(initPos: Vector3, dire: Vector3, random?: boolean, size?: number): Promise<void>;
}

/** What the deer can take into its hands. */
export type Holdable = LifeSprite | IWeapon;

export interface IDeer extends LifeSprite {
  readonly deerConfig: DeerRow;
  readonly deerForm: EDeerForm;
  /** In or on anything. */
  readonly isDriving: boolean;
  /** Flung, and lying about until the player gets it up. */
  readonly openBuwawa: boolean;
  /** The clip it plays. */
  readonly aniName: string;
  /** What it wears, in the order it came. */
  weaponArrs: IWeapon[];
  /** Attackers aim at it, the camera follows it. */
  readonly attedPosSp: Node3;
  /** It wears the second one of a kind: that kind hits harder. */
  readonly isHandGunUp: boolean;
  readonly isAKUp: boolean;
  readonly isMachineUp: boolean;
  readonly isRifleUp: boolean;
  readonly isLaserGunUp: boolean;
  readonly isCasesUp: boolean;
  readonly isSwordUp: boolean;
  mountAtted(att: number, pos?: Vector3): number | undefined;
  wearWeapon(weapon: IWeapon, parent?: Node3): void;
  /** Drops what it took last. */
  disNewWeapon(): IWeapon | undefined;
  recoverHp(): void;
  rest(): void;
  dance(): void;
}

export interface ICar extends LifeSprite {
  carConfig: CarRow;
  /** How strongly police keep away from it. */
  __avoid?: number;
  setCarConfig(row: CarRow): void;
  /** Its points lie below the node; none = it stays where it is. */
  setRoute?(road: Node3 | null): void;
}

/** A point of a street or of the way around a house; -1 = the deer itself. */
export interface WayPoint {
  readonly position: Vector3;
  readonly index: number;
}

export interface IBuild extends LifeSprite {
  /** Police walk around it. */
  readonly isBlock: boolean;
  __avoid?: number;
  /** A lamp, a bench, a bush: too slight to stop a car. */
  readonly isClutter: boolean;
  setBuildConfig(row: BuildRow): void;
  /** Falls to pieces, without counting for anything. */
  collapse(): void;
  /** Where somebody gets onto the way around it. */
  GetNearestWapPointFromBound(position: Vector3, deerPosition: Vector3): WayPoint;
  /** One point further on it, towards the deer. */
  GetNextWayPointFromBound(point: WayPoint, deerPosition: Vector3): WayPoint;
}

export interface IMonster extends LifeSprite {
  /** How wide it is for others. */
  readonly radius: number;
  /** How near it comes to the deer that it chases (metres). */
  readonly stopsAt: number;
  readonly monsterVo: MonsterVo;
  setMonsterVo(vo: MonsterVo): Promise<boolean>;
  /** Only of those that fly. */
  setFlyRoute?(road: Node3 | null): void;
}

export interface IPeople extends IMonster {
  /** Won over: it follows the deer. */
  readonly isDeer: boolean;
  /** Has nothing better to do than to stroll. */
  canRandomMove(): boolean;
  /** Joins the deer, or leaves it. */
  deerSunReversal(): void;
  sayHello(): void;
  dance(): void;
}

export interface IPoliceBorn {
  initDisplay(node: Node3): void;
  producePolice(): Promise<void>;
  /** Ends its scene, if one is being played. */
  stopAni(): void;
}

/** Something that begins and ends with a level. */
export interface IMarker {
  initDisplay(node: Node3): void;
  dispose(): void;
}

/** The stick under the left thumb: x to the right, z down the screen; all zero = let go. */
export interface IRocker {
  readonly dire: Vector3;
  /** Back to the middle, until the thumb on it moves again. */
  rest(): void;
}

export interface ICameraManager {
  /** Follows a node; drags on the touch area turn it. */
  cAnchorFollow(anchor: Node3, target: Node3, touchView: Node, offset: Readonly<Vector3>): void;
  /** Turns to this heading (degrees) by itself. */
  lookAlong(heading: number): void;
  /** Turns a little towards a point; called every tick, it brings the crosshair onto it. */
  turnTo(point: Vector3): void;
  /** Looks along this heading from further back, for a picture of the deer and what it rides. */
  portray(heading: number): void;
  deerView(): void;
  changeView(): void;
}

export interface ILoadScreen {
  Show(): void;
  /** 0..100. */
  setPlan(plan: number): void;
}

export interface IGameScreen {
  /** The player has earned another try. */
  deerRevive(): void;
  readonly isShow: boolean;
  readonly ui: { readonly m_touchView: Node; readonly m_jump: Node };
  Show(): void;
  /** The mark in the middle of the screen. */
  crossUi(): Node;
  crossUi1(): Node;
}

export interface IDropItemScreen {
  Show(data: { type: number; item: Node3 }): void;
}

/** The tutorial. */
export interface IGuide {
  readonly nowGuideId: EGuideType;
  /** Points at a button, if that step is due. */
  triggerGuide(guideType: EGuideType, button: Node): void;
  finishGuide(guideType: EGuideType): void;
}
