/*
 * Runs the atlas and font writers with an output that keeps files in memory, then parses the JSON
 * they wrote and checks frames, offsets and advances. Both tests make their own output, so neither
 * sees the other's files.
 */
import { expect, test } from 'vitest';
import type { AtlasFile, FontFile } from '#engine/load/schema';
import { writeAtlas } from './atlas';
import { writeFont } from './bitmapFont';
import { picture } from './picture';
import { box } from './shapes';

/** Makes files in memory. */
function memory() {
  const files: Record<string, string | Uint8Array> = {};
  const write = async (path: string, content: string | Uint8Array): Promise<void> => {
    files[path] = content;
  };
  return { files, write };
}

test('an atlas cuts off empty edges and remembers where they were', async () => {
  const out = memory();
  await writeAtlas(
    out,
    'res/atlas/ui',
    {
      'a/small.png': picture(40, 20, box(-10, 0, 10, 10, 0, { fill: '#f00' })),
      'b/frame.png': picture(40, 20, box(0, 0, 10, 10, 0, { fill: '#00f' }), [5, 6, 5, 6]),
    },
    { scale: 2 },
  );
  const { image, scale, pictures } = JSON.parse(out.files['res/atlas/ui.atlas'] as string) as AtlasFile;
  expect({ image, scale }).toEqual({ image: 'ui.png', scale: 2 });
  // 10 units at x 5, y 5, and one empty pixel around them.
  expect(pictures['a/small.png']).toMatchObject({ full: [80, 40], offset: [9, 9] });
  // The box is 10 * 2 = 20 pixels wide, plus one empty pixel on both sides. The first two numbers
  // are dropped because they only say where the packer put it.
  expect(pictures['a/small.png'].frame.slice(2)).toEqual([22, 22]);
  // Borders switch trimming off, so the frame stays the whole picture: 40 * 2 by 20 * 2.
  expect(pictures['b/frame.png'].frame.slice(2)).toEqual([80, 40]);
  expect(pictures['b/frame.png'].borders).toEqual([5, 6, 5, 6]);
});

test('the digits of a font are equally wide, its signs are not', async () => {
  const out = memory();
  await writeFont(out, 'Font/score', { size: 40, ink: '#123', characters: '0123456789+:' });
  const { glyphs } = JSON.parse(out.files['Font/score.fnt'] as string) as FontFile;
  expect(new Set([...'0123456789'].map((digit) => glyphs[digit].advance)).size).toBe(1);
  expect(glyphs[':'].advance).toBeLessThan(glyphs['1'].advance);
});
