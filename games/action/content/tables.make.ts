import type { Make } from '#content/make';
import BuildConfig from './tables/BuildConfig.json';
import CarConfig from './tables/CarConfig.json';
import DeerConfig from './tables/DeerConfig.json';
import EffectConfig from './tables/EffectConfig.json';
import EggConfig from './tables/EggConfig.json';
import GameConst from './tables/GameConst.json';
import GuideConfig from './tables/GuideConfig.json';
import LevelConfig from './tables/LevelConfig.json';
import MonsterConfig from './tables/MonsterConfig.json';
import PackConst from './tables/PackConst.json';
import RiskConfig from './tables/RiskConfig.json';
import SignConfig from './tables/SignConfig.json';
import SkinConfig from './tables/SkinConfig.json';
import TaskConfig from './tables/TaskConfig.json';
import WeaponConfig from './tables/WeaponConfig.json';

const tables = {
  BuildConfig,
  CarConfig,
  DeerConfig,
  EffectConfig,
  EggConfig,
  GameConst,
  GuideConfig,
  LevelConfig,
  MonsterConfig,
  PackConst,
  RiskConfig,
  SignConfig,
  SkinConfig,
  TaskConfig,
  WeaponConfig,
};

const make: Make = async (out) => {
  for (const [name, table] of Object.entries(tables))
    await out.write(`res/config/${name}.json`, JSON.stringify(table));
};
export default make;
