import type { Answers } from '../../host/answers';
import type { Soak } from '../figures';
import { SalonPhone } from '../manicure/SalonPhone';

const VIDEOS: Answers['video'][] = ['watched', 'watched', 'refused', 'none', 'silent'];
/** What a player may tap on each screen; play comes first, or we would never see a nail. */
const BUTTONS: Record<string, string[]> = {
  GameStartView: ['btnPlayer', 'btnPlayer', 'btnPlayer', 'btnShop', 'btnSign', 'btnSetting'],
  TryUseDialog: ['passBtn', 'passBtn', 'videoBtn'],
  ShopDialog: [
    'tabBtn1',
    'tabBtn2',
    'tabBtn3',
    'list/1',
    'list/4',
    'selectBtn',
    'videoBtn',
    'closeBtn',
    'closeBtn',
  ],
  UISign: ['getBtn', 'getMoreBtn', 'closeBtn', 'closeBtn'],
  SettingView: ['sound', 'music', 'shake', 'closeBtn', 'closeBtn'],
  UnlockNewDialog: ['closeBtn'],
  ShowOffView: ['getBtn', 'adGetBtn'],
};
/** A phone that keeps silent blocks touches for eight seconds. */
const PATIENCE_MS = 90_000;

const pick = <T>(list: readonly T[]): T => list[Math.floor(Math.random() * list.length)];

/** Plays level after level with a moody phone, strays into every screen and fumbles in between. */
const soak: Soak = async (lab, minutes) => {
  const game = await SalonPhone.open(lab);
  game.phone.on('dialog', (dialog) => dialog.dismiss());
  await game.phone.view.evaluate('quvoSdk.h5back = () => {}'); // it would end here
  const visits: Record<string, number> = {};
  const end = Date.now() + minutes * 60_000;
  let [last, since] = ['', Date.now()];
  while (Date.now() < end) {
    await game.phone.answer({ video: pick(VIDEOS), videoSeconds: 0.05 });
    const top = (await game.ask(({ screens }) => screens.at(-1))) ?? '';
    if (top !== last) {
      visits[top] = (visits[top] ?? 0) + 1;
      since = Date.now();
    }
    last = top;
    if (Date.now() - since > PATIENCE_MS) throw new Error(`Nobody gets out of ${top}`);
    if (game.phone.troubles.length) throw new Error(game.phone.troubles.join('\n'));
    if ((await game.gold()) < 0) throw new Error('More gold was spent than there was');
    if (top === 'MainLayer') {
      await game.touch(Math.random() * 720, 200 + Math.random() * 900);
      await game.playLevel(80);
    } else if (BUTTONS[top]) {
      const place = await game.ask((one, name) => one.middleOf(name), pick(BUTTONS[top]));
      if (place) await game.touch(place.x, place.y);
    }
    await game.run(20);
  }
  console.log(`  screens: ${JSON.stringify(visits)}, at level ${await game.stored('ShowScene')}`);
  await game.phone.close();
};
export default soak;
