/** The launcher: opens games that stand in folders beside the web root. */
import { launcherGames } from '#deployment';

function loadGame(url: string): void {
  location.href = url;
}
Object.assign(window, { loadGame });

const rows = document.querySelectorAll('.row');
launcherGames.forEach((name, index) => {
  const button = document.createElement('button');
  button.textContent = name;
  button.onclick = () => loadGame(`./../${name}/play.html`);
  rows[Math.floor(index / 3)].append(button);
});
