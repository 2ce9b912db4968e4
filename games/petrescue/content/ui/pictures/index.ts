import type { Picture } from '#content/picture';
import { faces } from './faces';
import { home, title } from './home';
import { endings, loading, offers, ranking } from './offers';
import { repairs } from './repairs';
import { run } from './run';
import { backdrops, clouds, friends } from './sky';
import { wheel } from './wheel';

const drawn = { ...run, ...home, ...offers, ...repairs, ...endings, ...ranking, ...wheel };
const below = (folder: string): Record<string, Picture> =>
  Object.fromEntries(Object.entries(drawn).filter(([path]) => path.startsWith(folder)));

/** The game's pictures by atlas, which is their folder, too. */
export const atlases: Record<string, Record<string, Picture>> = {
  loading: { ...loading, 'loading/logo.png': title, 'loading/friends.png': friends },
  ui: below('ui/'),
  uiTwo: below('uiTwo/'),
  icon: faces,
  cloud: clouds,
};

export const pictures: Record<string, Picture> = Object.assign({}, backdrops, ...Object.values(atlases));
