import { BitmapFont, Cache, Rectangle, Texture } from 'pixi.js';
import { addFileKind } from './kinds';
import { loadSheet } from './pictures';
import type { FontFile } from './schema';

/** "res/font/font01.fnt" is the font "font01". */
const nameOf = (path: string): string => path.replace(/^.*\//, '').replace(/\.\w+$/, '');

addFileKind<BitmapFont>('font', ['fnt'], {
  async open(response, path) {
    const file = (await response.json()) as FontFile;
    const source = await loadSheet(path, file.image, file.scale);
    const chars = Object.entries(file.glyphs).map(([char, { frame, offset, advance }]) => {
      const [x, y, width, height] = frame.map((n) => n / file.scale) as typeof frame;
      const glyph = { x, y, width, height, xOffset: offset[0], yOffset: offset[1], xAdvance: advance };
      return [char, { id: char.codePointAt(0) ?? 0, page: 0, kerning: {}, letter: char, ...glyph }] as const;
    });
    const name = nameOf(path);
    const font = new BitmapFont(
      {
        data: {
          chars: Object.fromEntries(chars),
          pages: [{ id: 0, file: file.image }],
          fontFamily: name,
          fontSize: file.size,
          lineHeight: file.lineHeight,
          baseLineOffset: 0,
        },
        textures: [new Texture({ source, frame: new Rectangle(0, 0, source.width, source.height) })],
      },
      path,
    );
    Cache.set(`${name}-bitmap`, font); // where pixi looks for fonts
    return font;
  },
  free(font) {
    Cache.remove(`${font.fontFamily}-bitmap`);
    font.destroy();
  },
});

/** A typeface for labels, known by its file's name. */
addFileKind<FontFace>('typeface', ['ttf', 'otf', 'woff', 'woff2'], {
  async open(response, path) {
    const face = await new FontFace(nameOf(path), await response.arrayBuffer()).load();
    document.fonts.add(face);
    return face;
  },
  free: (face) => void document.fonts.delete(face),
});
