/**
 * Text becomes outlines here, so a picture needs no font when it is drawn, every machine draws the same, and a
 * character that a font lacks stops the build instead of turning into a box.
 */
import { createRequire } from 'node:module';
import * as fontkit from 'fontkit';
import { round } from './shapes';

/** Round letters for buttons and titles; sturdy ones for sentences; `digits` serves all numbers and Latin letters. */
export type FontName = 'round' | 'plain' | 'heavy' | 'digits';

const FILES: Record<FontName, string> = {
  round: 'zcool-kuaile/400Regular/ZCOOLKuaiLe_400Regular.ttf',
  plain: 'noto-sans-sc/700Bold/NotoSansSC_700Bold.ttf',
  heavy: 'noto-sans-sc/900Black/NotoSansSC_900Black.ttf',
  digits: 'lilita-one/400Regular/LilitaOne_400Regular.ttf',
};

/** From a line's optical middle down to its baseline, as a share of the size. */
const BASELINE: Record<FontName, number> = { round: 0.355, plain: 0.36, heavy: 0.36, digits: 0.345 };

const opened = new Map<FontName, fontkit.Font>();

function fontOf(name: FontName): fontkit.Font {
  let font = opened.get(name);
  if (!font) {
    const file = createRequire(import.meta.url).resolve(`@expo-google-fonts/${FILES[name]}`);
    font = fontkit.openSync(file) as fontkit.Font;
    opened.set(name, font);
  }
  return font;
}

interface TextOutline {
  /** Outline of all letters, starting at x 0, its optical middle at y 0. */
  path: string;
  width: number;
}

/** The outline of one line of text. Digits and Latin letters come from their own font whatever `name` says. */
export function outline(text: string, size: number, name: FontName, spacing = 0): TextOutline {
  let x = 0;
  let path = '';
  // "×" is drawn as the letter x, which the digit font makes as heavy as its numbers.
  for (const run of text.replaceAll('×', 'x').match(/[\x21-\x7e]+|[^\x21-\x7e]+/g) ?? []) {
    const runName = /[\x21-\x7e]/.test(run) ? 'digits' : name;
    const font = fontOf(runName);
    const scale = size / font.unitsPerEm;
    for (const letter of run) {
      const code = letter.codePointAt(0) as number;
      if (!font.hasGlyphForCodePoint(code))
        throw new Error(`"${text}": font "${runName}" has no "${letter}"`);
      const glyph = font.glyphForCodePoint(code);
      path += glyph.path.transform(scale, 0, 0, -scale, round(x), size * BASELINE[runName]).toSVG();
      x += glyph.advanceWidth * scale + spacing;
    }
  }
  return { path, width: x - spacing };
}
