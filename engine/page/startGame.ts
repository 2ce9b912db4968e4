import { showTrouble } from './page';
import { showStatistics } from './showStatistics';

/** Runs a page's start. What breaks it ends in a message with a way to try again, never in an empty page. */
export async function startGame(start: () => Promise<void>): Promise<void> {
  try {
    await start();
    showStatistics();
  } catch (error) {
    console.error('The game could not start:', error);
    showTrouble();
  }
}
