import { layerVersion } from '../layer';
import { showFirst } from './showFirst';

void showFirst(layerVersion);
