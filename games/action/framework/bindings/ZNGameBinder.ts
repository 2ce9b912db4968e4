import { bindViews } from './bindViews';
import * as views from './commonViews';

export const ZNGameBinder = {
  bindAll: (): void => bindViews(views),
};
