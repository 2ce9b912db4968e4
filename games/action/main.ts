import { registerSdk } from '#sdk';
import './cast';
import { ZNMain } from './framework/start/ZNMain';
import { MainStart } from './start/MainStart';

registerSdk('action');
new ZNMain(MainStart);
