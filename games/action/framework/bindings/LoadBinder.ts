/*
 * Registers the start page's view classes under their addresses.
 */
import { bindViews } from './bindViews';
import * as views from './loadViews';

export const LoadBinder = {
  bindAll: (): void => bindViews(views),
};
