import { itemsOf, type UIPackage } from './Items';

/** The package that is there before all others: the start page. */
export const LOAD = {
  name: 'Load',
  id: 'ld01load',
  path: 'fgui_load/Load',
  items: itemsOf({
    splash: { id: 'splash', children: { bg: 'node', progress: 'progress_load' } },
    progress_load: { id: 'progress', base: 'bar', children: { protxt: 'text' } },
  }),
} satisfies UIPackage;
