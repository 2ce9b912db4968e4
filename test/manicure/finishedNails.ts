import { loadTexture, type Node3, PaintTexture, pixelsOf } from '#engine';
import { ManicureSession as S } from '../../games/manicure/ManicureSession';
import { NAIL_BOX, SIZE } from '../../games/manicure/painters/layOver';
import { ManicureScene } from '../../games/manicure/scene/ManicureScene';

const read = async (path: string): Promise<Uint8Array> => pixelsOf((await loadTexture(path))!);
const readAll = (name: string, count: number): Promise<Uint8Array[]> =>
  Promise.all(Array.from({ length: count }, (_, i) => read(`res/image/${name}_${i + 1}.png`)));

/** Among the pixels of a nail where a texture has this alpha, the share at which the nail shows the colours of another. */
function share(shown: Uint8Array, where: Uint8Array, alpha: number, colors: Uint8Array): number {
  let [same, all] = [0, 0];
  for (let y = NAIL_BOX.top; y < NAIL_BOX.bottom; y += 2)
    for (let x = NAIL_BOX.left + 2; x < NAIL_BOX.right - 2; x += 2) {
      const at = (x + SIZE * y) * 4;
      if (where[at + 3] !== alpha) continue;
      all++;
      if ([0, 1, 2].every((k) => shown[at + k] === colors[at + k]) && shown[at + 3] === 255) same++;
    }
  return same / all;
}

/**
 * What the five nails show, from the thumb on, found by comparing their pixels with the game's files: "polish 12",
 * "polish 1, pattern 3", "polish 7, stencil 2", "polish 6, ornament 1". A design counts only when all of it is there.
 */
export async function finishedNails(): Promise<string[]> {
  const { machine, salon } = ManicureScene.instance;
  const [polishes, patterns, masks] = await Promise.all([
    readAll('NailColour', 13),
    readAll('NailPicture', 11),
    readAll('NailSticker', 10),
  ]);
  const print = S._curData!.targetPng ? await read(S._curData!.targetPng) : null;
  const ornaments = salon.gameNode.find('zhuangshiAll')?.children.map(({ name }) => name) ?? [];
  return [1, 2, 3, 4, 5].map((finger) => {
    const map = machine.curNailAll!.at(`Nail${finger}`).sharedMaterial!.map!;
    const shown = map instanceof PaintTexture ? map.pixels : pixelsOf(map);
    const pattern = patterns.findIndex((one) => share(shown, one, 255, one) > 0.99);
    const stencil = masks.findIndex((mask) => print && share(shown, mask, 255, print) > 0.99);
    const design = patterns[pattern] ?? masks[stencil];
    // Beside a design, its edge covers some of the polish.
    const polish = polishes.findIndex((one) =>
      design ? share(shown, design, 0, one) > 0.4 : share(shown, one, 255, one) === 1,
    );
    const worn: Node3 | null | undefined = salon.gameNode.find(`Point${finger}`)?.child(0);
    const ornament = worn ? ornaments.indexOf(worn.name) : -1;
    return Object.entries({ polish, pattern, stencil, ornament })
      .flatMap(([kind, index]) => (index < 0 ? [] : `${kind} ${index + 1}`))
      .join(', ');
  });
}
