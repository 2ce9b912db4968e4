import type { Picture } from '#content/picture';
import { common } from './common';
import { light } from './light';
import { loading } from './loading';
import { movies } from './movies';
import { boxes, fail, getCoin, levels, setting, shop, sign, tryOn } from './popups';
import { run } from './run';
import { skinPictures } from './skins';
import { wheel } from './wheel';

/** The game's pictures by atlas. What shows together lies together. */
export const atlases: Record<string, Record<string, Picture>> = {
  run: { ...common, ...run, ...skinPictures },
  choices: { ...setting, ...levels, ...shop, ...tryOn },
  rewards: { ...sign, ...fail, ...boxes, ...getCoin },
  win: { ...wheel, ...movies },
  loading,
  light,
};

export const pictures: Record<string, Picture> = Object.assign({}, ...Object.values(atlases));
