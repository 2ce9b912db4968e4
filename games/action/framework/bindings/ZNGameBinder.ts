/*
 * Registers overlays and common views together; on a shared name the common view wins.
 */
import { bindViews } from './bindViews';
import * as views from './commonViews';
import * as overlays from './overlayViews';

export const ZNGameBinder = {
  bindAll: (): void => bindViews({ ...overlays, ...views }),
};
