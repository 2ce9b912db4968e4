import { GAMES } from '../tools/games';
import { endAds, isAdOn, tell } from './ads';
import { type Answers, loadAnswers } from './answers';
import { createDevice, owesAnswers } from './device';
import { buildHall } from './hall';
import { type Action, buildPanel } from './panel';
import { switches } from './switches';
import { leavePage, reloadPage, showPage } from './webView';

/** What the top page offers to the pages in its frame, and to tests. */
interface Phone {
  /** Everything that pages asked, in order. */
  actions: Action[];
  answers: Answers;
  /** It owes a page an answer, or shows an ad: whoever plays waits. */
  readonly isBusy: boolean;
  receive(
    action: string,
    args: unknown[],
    success: (value: unknown) => void,
    error: (reason: string) => void,
  ): void;
}

const element = (id: string): HTMLElement => document.getElementById(id)!;
const answers = loadAnswers((option) => {
  console.error(`The phone has no option ${option}: see host/README.md`);
  void tell(`没有这个选项：${option}`);
});
const actions: Action[] = [];
/** The game that the start page has still to be told. */
let chosen: string | null = null;

/** Every game starts the way it does in the app: the start page asks which one, and goes there. */
function openGame(folder: string): void {
  chosen = folder;
  const game = GAMES.find((one) => one.folder === folder);
  // As a player would, who sees it lying on its side.
  turn(game?.orientation === 'landscape');
  // Games with the SDK have their own way back.
  document.body.classList.toggle('leads-back', game?.sdk === true);
  history.replaceState(null, '', `/?open=${encodeURIComponent(folder)}`);
  showPage('/index.html');
}

/** Tells the start page its game. If it asks again, the player went back to it with the browser's button. */
function tellGame(): string | null {
  const game = chosen;
  chosen = null;
  if (!game && document.body.classList.contains('in-game')) goBack();
  return game;
}

function goBack(): void {
  chosen = null;
  history.replaceState(null, '', '/');
  endAds();
  turn(false);
  leavePage();
}

function turn(landscape = !document.body.classList.contains('landscape')): void {
  document.body.classList.toggle('landscape', landscape);
}

function vibrate(milliseconds: number): void {
  if (!switches.vibrate || !(milliseconds > 0)) return;
  navigator.vibrate?.(milliseconds);
  element('phone').animate(
    { transform: ['none', 'translate(3px, 1px)', 'translate(-3px, -1px)', 'none'] },
    { duration: 50, iterations: Math.max(2, Math.min(20, milliseconds / 25)) },
  );
}

const device = createDevice({
  answers,
  tellGame,
  goBack,
  openAddress: showPage,
  turn,
  vibrate,
});

buildHall(element('hall'), openGame);
element('home').onclick = goBack;
const note = buildPanel(element('panel'), answers, {
  'Turn the phone': () => turn(),
  'Load the page again': reloadPage,
  'Back to the hall': goBack,
});

const phone: Phone = {
  actions,
  answers,
  get isBusy() {
    return owesAnswers() || isAdOn();
  },
  receive(action, args, success, error) {
    // Copies: what a page has made would keep the whole page alive.
    const asked = { action, args: JSON.parse(JSON.stringify(args)) as unknown[] };
    actions.push(asked);
    note(asked);
    device(action, args, success, error);
  },
};
Object.assign(window, { phone });

const wanted = new URLSearchParams(location.search).get('open');
if (wanted) openGame(wanted);
