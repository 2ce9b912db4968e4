/** What stands where: each game's source folder and its folder in the web root. */
export interface GameFolder {
  /** Folder under `games/`. */
  source: string;
  /** Folder under `www/`; the phone's hall knows the game by it. */
  folder: string;
  title: string;
  /** The mini-game SDK's own widgets and pictures are copied into the folder. */
  sdk: boolean;
}

export const GAMES: GameFolder[] = [
  { source: 'ball', folder: 'QV_TOLPA_LAYA', title: '滚球大冒险', sdk: true },
  { source: 'petrescue', folder: 'PawHaven', title: '萌宠木板桥', sdk: false },
];

export const WEB_ROOT = 'www';
