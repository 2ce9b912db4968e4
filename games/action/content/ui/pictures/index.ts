import type { Picture } from '#content/picture';
import { ends, lights } from './ends';
import { hud, shades } from './hud';
import { icons } from './icons';
import { choices, lobby, menus } from './menus';
import { backdrop, splash, start } from './start';

export interface Sheet {
  pictures: Record<string, Picture>;
  /** Soft gradients that are shown much larger than drawn. */
  allColors?: boolean;
  /** Pixels for each design unit. */
  scale?: number;
}

/** The game's pictures by sheet. What shows together lies together; the start page needs only the first two. */
export const sheets: Record<string, Sheet> = {
  load: { pictures: splash },
  street: { pictures: backdrop, scale: 1 },
  hud: { pictures: hud },
  soft: { pictures: { ...shades, ...lights }, allColors: true },
  menus: { pictures: menus },
  lobby: { pictures: lobby },
  choices: { pictures: choices },
  start: { pictures: start },
  ends: { pictures: ends },
  icons: { pictures: icons },
};

export const pictures: Record<string, Picture> = Object.assign(
  {},
  ...Object.values(sheets).map((sheet) => sheet.pictures),
);
