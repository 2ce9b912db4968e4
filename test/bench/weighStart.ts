import type { PhonePage, PhoneShop } from '../phone';

const MEGABYTE = 1_000_000;

/** From an empty phone into a game as it ships: what is loaded, and how long it takes, up to its first 3D picture. */
export async function weighStart(
  shop: PhoneShop,
  { folder, title }: { folder: string; title: string },
): Promise<{ megabytes: number; seconds: number }> {
  const phone = await shop.phone(null);
  const sizes: Promise<number>[] = [];
  phone.on('requestfinished', (request) => {
    if (!request.url().includes(`/${folder}/`)) return;
    // What ends after the page has been closed isn't needed any more.
    sizes.push(
      request.sizes().then(
        ({ responseBodySize }) => responseBodySize,
        () => 0,
      ),
    );
  });
  const begun = Date.now();
  await phone.getByText(title).tap();
  while (!(await showsWorld(phone))) await phone.waitForTimeout(20);
  const seconds = (Date.now() - begun) / 1000;
  const bytes = (await Promise.all(sizes)).reduce((sum, size) => sum + size, 0);
  await phone.close();
  return { megabytes: bytes / MEGABYTE, seconds };
}

/** The view changes its page meanwhile; then there is none to ask. */
async function showsWorld({ view }: PhonePage): Promise<boolean> {
  const marks = await view
    .evaluate(() => performance.getEntriesByName('first picture of a world').length)
    .catch(() => 0);
  return marks > 0;
}
