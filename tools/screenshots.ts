import { mkdir } from 'node:fs/promises';
import sharp from 'sharp';
import { ActionPhone, learned } from '../test/action/ActionPhone';
import { BallPhone, signedToday } from '../test/ball/BallPhone';
import { lines } from '../test/ball/lines';
import { DeviceLab } from '../test/DeviceLab';
import { SalonPhone } from '../test/manicure/SalonPhone';
import { PetPhone } from '../test/petrescue/PetPhone';
import { buildSite } from './build/site';
import { WEB_ROOT } from './games';

/** Plays a little of each game and saves the README's screenshots: `npm run screenshots`. */
const FOLDER = 'docs/screenshots';
const UPRIGHT = { width: 360, height: 720 };
const ON_ITS_SIDE = { width: 844, height: 390 };

const scenes = {
  async ball(lab: DeviceLab) {
    const game = await BallPhone.open(lab, { GuanQia: 2, ...signedToday }, UPRIGHT);
    await game.start();
    await game.ask(({ play }, line) => play(line, 330), lines[1]);
    return game;
  },

  async plank(lab: DeviceLab) {
    const game = await PetPhone.open(lab, UPRIGHT);
    await game.start();
    for (let step = 0; step < 3; step++) await game.cross('perfect');
    await game.lay('perfect');
    await game.run(45);
    return game;
  },

  async salon(lab: DeviceLab) {
    const game = await SalonPhone.open(lab, { CurScene: '20' }, UPRIGHT);
    await game.home();
    await game.tap('btnPlayer');
    await game.screen('MainLayer');
    await game.playLevel();
    await game.run(120);
    return game;
  },

  async action(lab: DeviceLab) {
    const game = await ActionPhone.open(lab, learned, ON_ITS_SIDE);
    await game.until(({ screens }) => screens.includes('Main'));
    await game.ask(({ play }) => play(1));
    await game.run(240);
    return game;
  },
};

if (!(await buildSite({ root: WEB_ROOT }))) process.exit(1);
await mkdir(FOLDER, { recursive: true });
const lab = await DeviceLab.open();
try {
  for (const [name, play] of Object.entries(scenes)) {
    const { phone } = await play(lab);
    await phone.addStyleTag({ content: '.banner { display: none !important }' });
    await phone.view.evaluate('game.drawFrame()');
    await sharp(await phone.screenshot())
      .webp({ quality: 82 })
      .toFile(`${FOLDER}/${name}.webp`);
    await phone.close();
    console.log(`${FOLDER}/${name}.webp`);
  }
} finally {
  await lab.close();
}
process.exit(0);
