import type { SaveData } from '../../world/data/SaveData';
import type { SkinRow } from '../../world/data/tables';

type Fields<Of, Type> = { [Key in keyof Of]: Of[Key] extends Type ? Key : never }[keyof Of];

export interface Slot {
  part: Fields<SkinRow, string>;
  buff: Fields<SkinRow, number>;
  /** What the part adds to, and that it is worn. */
  adds: Fields<SaveData, number>;
  worn: Fields<SaveData, boolean>;
  /** Pictures of the slot's name and of its gain, and the gain in words. */
  name: string;
  icon: string;
  words: string;
}

/** The six parts of a suit, in the order of the screen and of the model's nodes. */
export const SLOTS: readonly Slot[] = [
  {
    part: 'antler',
    buff: 'anterBuff',
    adds: 'skinWeaponBuff',
    worn: 'isAntlerEnable',
    name: 'lu_01',
    icon: '3',
    words: '武器攻击力提升',
  },
  {
    part: 'collar',
    buff: 'collarBuff',
    adds: 'skinHPBuff',
    worn: 'iscollarEnable',
    name: 'lu_02',
    icon: '1',
    words: '生命值提升',
  },
  {
    part: 'clothes',
    buff: 'clothesBuff',
    adds: 'skinHPBuff',
    worn: 'isclothesEnable',
    name: 'lu_03',
    icon: '1',
    words: '生命值提升',
  },
  {
    part: 'legs',
    buff: 'legsBuff',
    adds: 'skinSpeedBuff',
    worn: 'islegsEnable',
    name: 'lu_04',
    icon: '5',
    words: '速度提升',
  },
  {
    part: 'feet',
    buff: 'feetBuff',
    adds: 'skinNormalAttBuff',
    worn: 'isfeetEnable',
    name: 'lu_05',
    icon: '2',
    words: '普通攻击提升',
  },
  {
    part: 'tail',
    buff: 'tailBuff',
    adds: 'skinSpeedBuff',
    worn: 'istailEnable',
    name: 'lu_06',
    icon: '5',
    words: '速度提升',
  },
];
