import type { Needs } from '#content/model/needs';
import { DEER_NEEDS } from './deer/needs';

const needs: Needs = { ...DEER_NEEDS };
export default needs;
