import type { Picture } from '#content/picture';
import { street } from '../drawing/street';
import { ends, lights } from './ends';
import { hud, shades } from './hud';
import { icons } from './icons';
import { choices, lobby, menus } from './menus';
import { offers } from './offers';
import { splash, start } from './start';

interface Sheet {
  pictures: Record<string, Picture>;
  /** Soft gradients that are shown much larger than drawn. */
  allColors?: boolean;
}

/** The game's pictures by sheet. What shows together lies together; the start page needs only the first. */
export const sheets: Record<string, Sheet> = {
  load: { pictures: splash },
  hud: { pictures: hud },
  soft: { pictures: { ...shades, ...lights }, allColors: true },
  menus: { pictures: menus },
  lobby: { pictures: lobby },
  choices: { pictures: choices },
  start: { pictures: start },
  ends: { pictures: ends },
  icons: { pictures: icons },
  offers: { pictures: offers },
};

/** All that layouts may show; the street is a file of its own. */
export const pictures: Record<string, Picture> = Object.assign(
  { 'load/street.webp': street },
  ...Object.values(sheets).map((sheet) => sheet.pictures),
);
