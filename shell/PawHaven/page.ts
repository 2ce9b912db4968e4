/** Reports the plank game's loading, and offers its page functions. */
import type { vu_Sdk as Analytics } from '../lib/analyticsTable';
import { loadLib } from '../lib/loadLib';

const page = window as unknown as {
  vu_Sdk?: typeof Analytics;
  RAVO_loading_over(): void;
};

let load_over = 0;

Object.assign(window, {
  start_game: 0,
  HideLoading: true,

  RAVO_setLoadingProgress(per: unknown): void {
    // `'100'` counts as well as 100. The flag is set before the timer starts, so a repeated 100
    // can't report a second start.
    if (Number(per) !== 100 || load_over) return;
    load_over = 1;
    setTimeout(() => {
      page.vu_Sdk?.ga(page.vu_Sdk.LOADING_END);
      page.vu_Sdk?.reportPlayTime();
      page.vu_Sdk?.ga(page.vu_Sdk.GAME_PAGE);
      // Called without a guard, unlike the events around it: ravo.ts must have put it on `window`
      // by now.
      page.RAVO_loading_over();
      page.vu_Sdk?.ga(page.vu_Sdk.GAME_START);
    }, 1000);
  },

  loadLib,
});

// Needs ravo.ts to have run first; without `vu_Sdk` on `window` this event is silently dropped.
page.vu_Sdk?.ga(page.vu_Sdk.LOADING_BEGIN);
