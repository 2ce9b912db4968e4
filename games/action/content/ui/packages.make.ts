import { packageWriter } from '#content/layout';
import type { Make } from '#content/make';
import { LOAD } from '../../framework/bindings/loadItems';
import { MAIN } from '../../framework/bindings/mainItems';
import { layoutsOf } from './design';
import { fontPath, fonts } from './fonts';
import { ends, found } from './layouts/ends';
import { hud } from './layouts/hud';
import { menus } from './layouts/menus';
import { load, start } from './layouts/start';
import { pictures } from './pictures';

const write = packageWriter({ pictures, fonts: Object.keys(fonts) });
const fontFiles = (names: string[]): string[] => names.map((name) => `${fontPath(name)}.fnt`);

/** All screens of the game: the start page's package, and the one with everything else. */
const make: Make = async (out) => {
  await write(out, LOAD.path, layoutsOf(LOAD, load), fontFiles(['loading']));
  await write(
    out,
    MAIN.path,
    layoutsOf(MAIN, { ...start, ...hud, ...menus, ...ends, ...found }),
    fontFiles(Object.keys(fonts)),
  );
};
export default make;
