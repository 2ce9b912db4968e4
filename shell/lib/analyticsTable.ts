import { portal } from '#deployment';
import './portal';

const seconds = (): number => Math.floor(Date.now() / 1000);

let gameStarted = false;

/** The events of the plank game's page, by the names that the game uses. */
export const vu_Sdk = {
  GAME_START: 'game_start',
  LOADING_BEGIN: 'loading_begin',
  LOADING_END: 'loading_end',
  TURN_SCREEN: 'turn_screen',
  HORIZONTAL: 'horizontal',
  GAME_PAGE: 'game_page',
  LEVEL_BEGIN: 'level_start',
  LEVEL_END: 'level_end',
  LEVEL_REWARD: 'level_reward',
  LEVEL_NEXT: 'level_next',
  REWARD_CLICK: 'game_reward',
  PLAY_TIME: 'game_play_time',
  GAME_REWARD_VIEWED: 'game_reward_viewed',
  GAME_REWARD_DISMISSED: 'game_reward_dismissed',
  GAME_INTERSTITIALAD: 'game_interstitialad',

  /** Sends one event. The game's start is sent once. */
  ga(name: string, p1?: unknown, p2?: unknown): void {
    console.log(name, p1, p2);
    if (name === vu_Sdk.GAME_START) {
      if (gameStarted) return;
      gameStarted = true;
    }
    const details: Record<string, unknown> = {
      game_name: document.title,
      dev_name: portal.portalClientName,
    };
    if (name === vu_Sdk.PLAY_TIME) details.play_time = p1;
    if (name === vu_Sdk.LEVEL_BEGIN || name === vu_Sdk.LEVEL_END) details.level_name = p1;
    if (name === vu_Sdk.LEVEL_END) details.success = p2 === 'Pass' ? 1 : 0;
    window.analytics('event', name, details);
  },

  /** Reports the time played so far, every half minute from now on. */
  reportPlayTime(): void {
    const start = seconds();
    setInterval(() => vu_Sdk.ga(vu_Sdk.PLAY_TIME, seconds() - start), 30_000);
  },

  adShow(): void {},
  adHide(): void {},
};
