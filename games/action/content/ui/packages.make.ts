import { packageWriter } from '#content/layout';
import type { Make } from '#content/make';
import { COMMON } from '../../framework/bindings/commonItems';
import { LOAD } from '../../framework/bindings/loadItems';
import { MAIN } from '../../framework/bindings/mainItems';
import { layoutsOf } from './design';
import { fontPath, fonts } from './fonts';
import { ends, found } from './layouts/ends';
import { hud } from './layouts/hud';
import { menus } from './layouts/menus';
import { offers } from './layouts/offers';
import { overlays } from './layouts/overlays';
import { prizes } from './layouts/prizes';
import { load, start } from './layouts/start';
import { pictures } from './pictures';

const write = packageWriter({ pictures, fonts: Object.keys(fonts) });
const fontFiles = (names: string[]): string[] => names.map((name) => `${fontPath(name)}.fnt`);

const common = { ...overlays, ...offers, ...prizes };
/** Items that no screen shows. Their classes can be created all the same. */
const undrawn = {
  main: ['shou_huadong', 'jinbao', 'mask', 'TestRT', 'Test', 'tishiView'],
  common: Object.keys(COMMON.items).filter((name) => !(name in common)),
};

/** All screens of the game: the start page's package, the one with everything else, and the framework's ready-made offers. */
const make: Make = async (out) => {
  await write(out, LOAD.path, layoutsOf(LOAD, load), fontFiles(['loading']));
  await write(
    out,
    MAIN.path,
    layoutsOf(MAIN, { ...start, ...hud, ...menus, ...ends, ...found }, undrawn.main),
    fontFiles(Object.keys(fonts)),
  );
  await write(out, COMMON.path, layoutsOf(COMMON, common, undrawn.common), []);
};
export default make;
