/*
 * Registers every class that `mainViews` exports under its address.
 */
import { bindViews } from './bindViews';
import * as views from './mainViews';

export const MainBinder = {
  bindAll: (): void => bindViews(views),
};
