import type { Needs } from '#content/model/needs';
import { DEER_NEEDS } from './deer/needs';
import { WORLD_NEEDS } from './worldNeeds';

const needs: Needs = { ...DEER_NEEDS, ...WORLD_NEEDS };
export default needs;
