import type { Node, Node3, Script } from '#engine';
import type { EFaction, EMonsterType, EWeaponType } from '../data/enums';
import type { WeaponRow } from '../data/tables';
import type {
  IBuild,
  IBullet,
  ICameraManager,
  ICar,
  IDeer,
  IDropItemScreen,
  IGameScreen,
  IGuide,
  ILoadScreen,
  IMarker,
  IMonster,
  IPoliceBorn,
  IWeapon,
} from './roles';

type Made<T> = new () => T;

interface Cast {
  Deer?: Made<IDeer>;
  Build?: Made<IBuild>;
  Car?: Made<ICar>;
  Horse?: Made<ICar>;
  FlyCattle?: Made<ICar>;
  Mecha?: Made<ICar>;
  PoliceBorn?: Made<IPoliceBorn>;
  MechaTriggerDeer?: Made<IMarker>;
  MechaTriggerCattle?: Made<IMarker>;
  MechaBorn?: { Check(): void };
  CameraManager?: Made<Script<Node3> & ICameraManager>;
  CarManager?: { readonly instance: { reset(): void } };
  OimoManager?: { readonly instance: { clearRig(): void } };
  Bullet?: new (weaponConfig: WeaponRow, faction: EFaction) => IBullet;
  dropItemManager?: Made<Script<Node3>>;
  /** By kind. */
  weapons: { [type in EWeaponType]?: Made<IWeapon> };
  monsters: { [type in EMonsterType]?: Made<IMonster> };

  /** Classes of items of the screens' package, by the item's name. */
  views: Record<string, new () => Node>;
  UI_MainMediator?: { readonly instance: { Show(): void } };
  UI_LoadMediator?: { readonly instance: ILoadScreen };
  UI_GameUIMediator?: { readonly instance: IGameScreen };
  UI_DropItemMediator?: { readonly instance: IDropItemScreen };
  GuideManager?: { readonly instance: IGuide };
}

/**
 * Who plays in this world. Deer, police, weapons and screens stand in rooms above the world's; `games/action/cast.ts`
 * signs them in, and the world makes them from here.
 */
export const cast: Cast = { weapons: {}, monsters: {}, views: {} };

export function makeWeapon(type: EWeaponType): IWeapon | null {
  const Weapon = cast.weapons[type];
  if (!Weapon) console.error(`There is no weapon of kind ${type}`);
  return Weapon ? new Weapon() : null;
}
