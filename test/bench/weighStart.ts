import type { PhonePage, PhoneShop } from '../phone';

const MEGABYTE = 1_000_000;

/** From an empty phone into a game as it ships: what is loaded, and how long it takes, until it is ready. */
export async function weighStart(
  shop: PhoneShop,
  { folder, title }: { folder: string; title: string },
  isReady: (phone: PhonePage) => boolean | Promise<boolean>,
): Promise<{ megabytes: number; seconds: number }> {
  const phone = await shop.phone(null);
  const sizes: Promise<number>[] = [];
  phone.on('requestfinished', (request) => {
    if (!request.url().includes(`/${folder}/`)) return;
    sizes.push(request.sizes().then(({ responseBodySize }) => responseBodySize));
  });
  const begun = Date.now();
  await phone.getByText(title).tap();
  while (!(await isReady(phone))) await phone.waitForTimeout(20);
  const seconds = (Date.now() - begun) / 1000;
  const bytes = (await Promise.all(sizes)).reduce((sum, size) => sum + size, 0);
  await phone.close();
  return { megabytes: bytes / MEGABYTE, seconds };
}
