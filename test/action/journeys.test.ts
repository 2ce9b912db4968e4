import { afterAll, beforeAll, it } from 'vitest';
import { PhoneShop } from '../phone';
import { wins } from './wins';

let shop: PhoneShop;
beforeAll(async () => {
  shop = await PhoneShop.open();
});
afterAll(() => shop.close());

it('level 8: through the town, and up the castle by the neck', () =>
  wins(shop, 8, async ({ player, world }) => {
    const basket = world.scene!.prefabs.task![0]!.worldPosition;
    await player.go(basket, 18);
    await player.climb(basket.clone().setY(basket.y + 2));
    await player.go(basket, 0.5, 600);
  }));
