import { gamesIn } from '../../tools/games';
import type { DeviceLab, PhonePage } from '../DeviceLab';

const MEGABYTE = 1_000_000;

/** From an empty phone into a game as it ships: what is loaded, and how long it takes, up to its first 3D picture. */
export async function weighStart(
  lab: DeviceLab,
  source: string,
): Promise<{ megabytes: number; seconds: number }> {
  const [{ folder, title }] = gamesIn([source]);
  const phone = await lab.phone(null);
  const files: Promise<{ begun: number; size: number }>[] = [];
  phone.on('requestfinished', (request) => {
    if (!request.url().includes(`/${folder}/`)) return;
    const begun = request.timing().startTime;
    // What ends after the page has been closed isn't needed any more.
    files.push(
      request.sizes().then(
        ({ responseBodySize: size }) => ({ begun, size }),
        () => ({ begun, size: 0 }),
      ),
    );
  });
  const begun = Date.now();
  await phone.getByText(title).tap();
  let shown = await firstPicture(phone);
  while (!shown) {
    await phone.waitForTimeout(20);
    shown = await firstPicture(phone);
  }
  // Music and the next screens set out in the same moment.
  const needed = (await Promise.all(files)).filter((file) => file.begun < shown);
  const bytes = needed.reduce((sum, { size }) => sum + size, 0);
  await phone.close();
  return { megabytes: bytes / MEGABYTE, seconds: (shown - begun) / 1000 };
}

/** When it was, on the clock of the day; 0 = not yet. The view changes its page meanwhile; then there is none to ask. */
function firstPicture({ view }: PhonePage): Promise<number> {
  return view
    .evaluate(() => {
      const [mark] = performance.getEntriesByName('first picture of a world');
      return mark ? performance.timeOrigin + mark.startTime : 0;
    })
    .catch(() => 0);
}
