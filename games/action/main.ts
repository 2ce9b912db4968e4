import { registerSdk } from '#sdk';
import './cast';
import { ZNMain } from './framework/start/ZNMain';
import { MainStart } from './start/MainStart';
import { Const } from './world/data/Const';

registerSdk('action');
new ZNMain(MainStart, Const.enableStat);
