import { UsageError } from './arguments';

/** What stands where: each game's source folder and its folder in the web root. */
export interface GameFolder {
  /** Folder under `games/`. */
  source: string;
  /** Folder under `www/`; the phone's hall knows the game by it. */
  folder: string;
  title: string;
  /** The game's script, relative to its folder; its page names it. */
  script: string;
  /** The mini-game SDK's page, configuration scripts, widgets and pictures are copied into the folder. */
  sdk: boolean;
  orientation: 'portrait' | 'landscape';
  /** Background of the SDK's page, until the game's own first picture covers it. */
  color?: string;
  /** File of the physics library that the page fetches ahead; empty for games without physics. */
  physics?: string;
}

const sdkGame = {
  script: 'js/bundle.js',
  sdk: true,
  orientation: 'portrait',
  color: '#86b9ff',
  physics: 'js/rapier_wasm3d_bg.wasm',
} as const;

export const GAMES: GameFolder[] = [
  { ...sdkGame, source: 'ball', folder: 'QV_TOLPA_LAYA', title: '滚球大冒险' },
  {
    source: 'petrescue',
    folder: 'PawHaven',
    title: '萌宠木板桥',
    script: 'code.js',
    sdk: false,
    orientation: 'portrait',
  },
  {
    ...sdkGame,
    source: 'manicure',
    folder: 'QV_SEVRO_LAYA',
    title: '美甲小屋',
    color: '#cfa4f0',
    physics: '',
  },
  {
    ...sdkGame,
    source: 'action',
    folder: 'QV_KAMB_LAYA',
    title: '小鹿闹翻天',
    orientation: 'landscape',
  },
];

/** The games in these source folders; none = all. */
export function gamesIn(folders: readonly string[] = []): GameFolder[] {
  const all = GAMES.map(({ source }) => source);
  const unknown = folders.filter((name) => !all.includes(name));
  if (unknown.length)
    throw new UsageError(`No such game: ${unknown.join(', ')}. There are: ${all.join(', ')}`);
  return GAMES.filter(({ source }) => !folders.length || folders.includes(source));
}

export const WEB_ROOT = 'www';
