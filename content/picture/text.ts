import { type FontName, outline } from './fonts';
import { blur, down } from './paint';
import { at, group, type Svg, shape } from './shapes';
import { COLORS, TONES, type Tone } from './tones';

export type Align = 'left' | 'middle' | 'right';

const START: Record<Align, number> = { left: 0, middle: -0.5, right: -1 };

export interface CaptionOptions {
  /** Colour of the outline. Absent: none. */
  ink?: string;
  fill?: string;
  align?: Align;
  font?: FontName;
  spacing?: number;
  /** Width of the outline as a share of the size. */
  edge?: number;
}

/** Toy-like letters with a dark edge that is thicker below. */
export function caption(x: number, y: number, size: number, text: string, options: CaptionOptions = {}): Svg {
  const { ink, fill = '#fff', align = 'middle', font = 'round', spacing = 0, edge = 0.15 } = options;
  const { path, width } = outline(text, size, font, spacing);
  const strokeWidth = size * (edge + 0.01);
  const edges = ink
    ? at(0, size * 0.07, shape(path, { fill: ink, stroke: ink, strokeWidth })) +
      shape(path, { fill: ink, stroke: ink, strokeWidth })
    : '';
  // A hair of stroke strengthens the letters; more would close the dense ones.
  return at(
    x + width * START[align],
    y,
    edges + shape(path, { fill, stroke: fill, strokeWidth: size * 0.01 }),
  );
}

/** Plain text for light surfaces. */
export const note = (
  x: number,
  y: number,
  size: number,
  text: string,
  { fill = COLORS.text as string, align = 'middle' as Align, font = 'plain' as FontName } = {},
): Svg => {
  const { path, width } = outline(text, size, font);
  return at(x + width * START[align], y, shape(path, { fill }));
};

export const textWidth = (text: string, size: number, font: FontName = 'round'): number =>
  outline(text, size, font).width;

/** A title whose letters dance on an arc, with a white rim around the dark edge. */
export function logo(x: number, y: number, size: number, text: string, tone: Tone = TONES.sun): Svg {
  const letters = [...text];
  const layer = (drop: number, color: string, edge: number): Svg =>
    letters
      .map((letter, i) => {
        const fromMiddle = i - (letters.length - 1) / 2;
        const { path, width } = outline(letter, size, 'round');
        const drawn = at(
          -width / 2,
          0,
          shape(path, { fill: color, stroke: color, strokeWidth: size * edge }),
        );
        return at(
          fromMiddle * size * 0.98,
          drop + fromMiddle ** 2 * size * 0.035 + (i % 2 ? size * 0.03 : 0),
          drawn,
          1,
          fromMiddle * 4,
        );
      })
      .join('');
  return at(
    x,
    y,
    group(layer(size * 0.14, COLORS.shadow, 0.28), { opacity: 0.35, filter: blur(8) }) +
      layer(size * 0.07, tone.lip, 0.28) +
      layer(0, '#fff', 0.28) +
      layer(size * 0.045, tone.ink, 0.155) +
      layer(0, tone.ink, 0.155) +
      layer(0, down(tone.shine, [tone.top, 1, 0.45], tone.bottom), 0.03),
  );
}
