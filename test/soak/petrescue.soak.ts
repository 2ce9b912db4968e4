import type { Soak } from '../figures';
import { type Aim, PetPhone } from '../petrescue/PetPhone';

const AIMS: Aim[] = ['perfect', 'perfect', 'perfect', 'good', 'good', 'fair', 'edge', 'short', 'long'];
/** What a player may tap, the topmost first. Videos are asked for as often as offers are closed. */
const BUTTONS = ['btnOk', 'btnShare', 'btnVideo', 'btnUseProp', 'btnInvite', 'btnClose', 'btnUnlock'];

const STUCK_MS = 90_000;

const anyOf = <T>(list: readonly T[]): T => list[Math.floor(Math.random() * list.length)];

/** Plays run after run with a moody phone: nothing may break or get stuck, and nothing may pile up. */
const soak: Soak = async (lab, minutes) => {
  const game = await PetPhone.open(lab, { saved: { sceneRecoveryData: '18,0,4,0,-1,0,50,0,3,3,3' } });
  const end = Date.now() + minutes * 60_000;
  let steps = 0;
  let last = Date.now();
  while (Date.now() < end) {
    await game.phone.answer({ video: anyOf(['watched', 'watched', 'refused', 'none', 'silent']) });
    const shown = await game.ask(
      (one, names) => names.filter((name) => one.node(name)),
      ['btnStartGame', ...BUTTONS],
    );
    const playing = await game.ask((one) => one.play.curState === one.GameState.ready);
    if (shown.includes('btnStartGame') && shown.length === 1) await game.start();
    else if (shown.length > 0) {
      const button = anyOf(shown.filter((name) => name !== 'btnStartGame'));
      // The phone's answer may have closed it meanwhile; `tap` would wait for it.
      const place = await game.ask((one, name) => one.middleOf(name), button);
      if (place) await game.touch(place.x, place.y);
      await game.run(10);
    } else if (playing) {
      await game.lay(anyOf(AIMS));
      steps++;
      last = Date.now();
    } else await game.run(30);
    if (Date.now() - last > STUCK_MS) throw new Error(`stuck after ${steps} steps: ${shown}`);
    if (game.phone.troubles.length) throw new Error(game.phone.troubles.join('\n'));
  }
  const platforms = await game.ask(
    ({ scene }) => scene.sceneNode.children.filter(({ name }) => name === 'Platform').length,
  );
  if (platforms > 5) throw new Error(`${platforms} platforms after ${steps} steps`);
  console.log(`${steps} planks laid`);
};
export default soak;
