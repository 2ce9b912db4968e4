import sharp from 'sharp';
import { afterAll, beforeAll, expect, it } from 'vitest';
import { DeviceLab } from '../DeviceLab';
import { PetPhone } from './PetPhone';

let lab: DeviceLab;
beforeAll(async () => {
  lab = await DeviceLab.open(process.env.WEB_ROOT);
});
afterAll(() => lab?.close());

/** Red, green and blue where the ruler stands in these pictures, 0 to 1. */
async function colorOf(game: PetPhone): Promise<number[]> {
  await game.run(2);
  await game.ask((one) => one.drawFrame());
  const picture = await game.phone.screenshot({ clip: { x: 240, y: 300, width: 1, height: 1 } });
  return [...(await sharp(picture).removeAlpha().raw().toBuffer())].map((part) => part / 255);
}

it('lays an unlit colour over the world in each of its ways', async () => {
  const game = await PetPhone.open(lab);
  await game.run(60);
  const ground = await colorOf(game);
  const seen = [];
  for (const mode of [0, 1, 2, 3]) {
    await game.ask((one, blend) => {
      const { rulerPrefab } = one.scene;
      const material = one.unlitMaterial();
      material.Color = [0.2, 0.6, 0.4, 0.5];
      material.SetBlendMode(blend);
      rulerPrefab.child('Mesh')!.material = material;
      rulerPrefab.active = true;
      rulerPrefab.position.set(1.5, 0.6, -1.2);
      rulerPrefab.euler.y = 45;
      rulerPrefab.scale.setScalar(2);
    }, mode);
    seen.push(await colorOf(game));
  }
  const color = [0.2, 0.6, 0.4];
  const expected = [
    color,
    color.map((part, i) => (part + ground[i]) / 2),
    color.map((part, i) => Math.min(1, part / 2 + ground[i])),
    color.map((part, i) => part * ground[i]),
  ];
  const off = seen.map((one, i) => Math.max(...one.map((part, j) => Math.abs(part - expected[i][j]))));
  expect(Math.max(...off), `${JSON.stringify({ ground, seen, expected })}`).toBeLessThan(0.03);
});
