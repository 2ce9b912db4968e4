import { showTrouble } from './page';
import { showStatistics } from './showStatistics';

/**
 * Runs a page's start. What breaks it ends in a message with a way to try again, never in an empty page. `debug` shows what
 * a frame costs, as `?debug=true` in the address does.
 */
export async function startGame(start: () => Promise<void>, debug = false): Promise<void> {
  try {
    await start();
    if (debug || new URLSearchParams(location.search).get('debug') === 'true') showStatistics();
  } catch (error) {
    console.error('The game could not start:', error);
    showTrouble();
  }
}
