/*
 * Sorts the picture tables into atlases, whose keys become the sheet names in pictures.make.ts,
 * and also merges them into one flat table.
 */
import type { Picture } from '#content/picture';
import { loading } from '../../loading/pictures';
import { portraits } from '../../people/portraits';
import { common } from './common';
import { end } from './end';
import { home } from './home';
import { light } from './light';
import { offer, settings } from './menus';
import { notices } from './notices';
import { play } from './play';
import { shop } from './shop';
import { sign } from './sign';

/** The game's pictures by atlas. What shows together lies together. */
export const atlases: Record<string, Record<string, Picture>> = {
  home: { ...common, ...home },
  light,
  play,
  ...portraits,
  end,
  menus: { ...settings, ...offer },
  notices,
  shop,
  sign,
};

/**
 * The loading pictures are only here, in no atlas. If a path occurs twice, the later table wins.
 */
export const pictures: Record<string, Picture> = Object.assign({}, loading, ...Object.values(atlases));
