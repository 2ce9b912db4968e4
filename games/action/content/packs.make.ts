import type { Make } from '#content/make';

/**
 * The list of sub-packages that the splash screen reads, and the entry script that a mini-game host runs when it has loaded
 * the folder "res/" as one. The app has all files at hand, so the list is empty; without it every start would log a missing file.
 */
const make: Make = async (out) => {
  await out.write('game.json', JSON.stringify({ subpackages: [] }));
  await out.write('res/game.js', 'console.log("subResLoad");\n');
};
export default make;
