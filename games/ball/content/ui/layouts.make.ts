import { layoutWriter } from '#content/layout';
import type { Make } from '#content/make';
import { sdkPictures } from '#sdk/content/pictures';
import { fonts } from './fonts';
import { box } from './layouts/Box';
import { fail } from './layouts/Fail';
import { frist } from './layouts/Frist';
import { gameRun } from './layouts/GameRun';
import { getCoin } from './layouts/GetCoin';
import { level } from './layouts/Level';
import { resultMovie, sparkleMovie } from './layouts/movies';
import { push } from './layouts/Push';
import { setting } from './layouts/Setting';
import { shop } from './layouts/Shop';
import { sign } from './layouts/Sign';
import { gameTip, propTip } from './layouts/tips';
import { endWheel, win } from './layouts/Win';
import { pictures } from './pictures';

const write = layoutWriter({ pictures: { ...sdkPictures, ...pictures }, fonts: Object.keys(fonts) });

const LAYOUTS = {
  'UIPanel/Frist': frist,
  'UIPanel/GameRun': gameRun,
  'UIPanel/Box': box,
  'UIPanel/Fail': fail,
  'UIPanel/Win': win,
  'UIPanel/Shop': shop,
  'UIPanel/Sign': sign,
  'UIPanel/Setting': setting,
  'UIPanel/Level': level,
  'UIPanel/GetCoin': getCoin,
  'UIPanel/Push': push,
  'prefab/endWheel': endWheel,
  'prefab/GameTip': gameTip,
  'prefab/PropTip': propTip,
};

/** All screens, widgets and little films of the game. */
const make: Make = async (out) => {
  for (const [path, layout] of Object.entries(LAYOUTS)) await write(out, path, layout);
  await write(out, 'res/longgu/win_fail', resultMovie, 'sk');
  await write(out, 'res/longgu/tuisong', sparkleMovie, 'sk');
};
export default make;
