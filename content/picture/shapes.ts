/** Plain shapes as SVG text. Places are centres; y grows downwards. */

export type Svg = string;

/**
 * A field left out writes no attribute, so SVG's own default holds unless a surrounding group sets
 * it: black fill, no stroke.
 */
export interface Style {
  fill?: string;
  fillOpacity?: number;
  stroke?: string;
  strokeWidth?: number;
  strokeOpacity?: number;
  dash?: string;
  opacity?: number;
  /** From `blur`. */
  filter?: string;
  /** From `inside`. */
  clip?: string;
}

/**
 * Typed by the keys of `Style`, so a new field there doesn't compile until its SVG name is added
 * here.
 */
const ATTRIBUTES: Record<keyof Style, string> = {
  fill: 'fill',
  fillOpacity: 'fill-opacity',
  stroke: 'stroke',
  strokeWidth: 'stroke-width',
  strokeOpacity: 'stroke-opacity',
  dash: 'stroke-dasharray',
  opacity: 'opacity',
  filter: 'filter',
  clip: 'clip-path',
};

/**
 * Only undefined is dropped; an opacity of 0 is still written.
 */
const attributes = (style: Style): string =>
  Object.entries(style)
    .filter(([, value]) => value !== undefined)
    .map(([key, value]) => ` ${ATTRIBUTES[key as keyof Style]}="${value}"`)
    .join('');

/**
 * Two decimals keep the SVG text short: 8.2290 becomes 8.23.
 */
export const round = (value: number): number => Math.round(value * 100) / 100;

/** A box with round corners. */
export const box = (x: number, y: number, width: number, height: number, radius: number, style: Style): Svg =>
  `<rect x="${round(x - width / 2)}" y="${round(y - height / 2)}" width="${round(width)}" height="${round(height)}" ` +
  `rx="${round(Math.max(0, Math.min(radius, width / 2, height / 2)))}"${attributes(style)}/>`;

export const disc = (x: number, y: number, radius: number, style: Style): Svg =>
  `<circle cx="${round(x)}" cy="${round(y)}" r="${round(radius)}"${attributes(style)}/>`;

export const oval = (x: number, y: number, radiusX: number, radiusY: number, style: Style): Svg =>
  `<ellipse cx="${round(x)}" cy="${round(y)}" rx="${round(radiusX)}" ry="${round(radiusY)}"${attributes(style)}/>`;

/** Any outline; its corners and line ends are round. */
export const shape = (path: string, style: Style): Svg =>
  `<path d="${path}" stroke-linejoin="round" stroke-linecap="round"${attributes(style)}/>`;

/**
 * Without `none`, SVG would fill the area between an open curve and its chord. `style` comes last,
 * so it can override the fill and the stroke.
 */
export const line = (path: string, stroke: string, strokeWidth: number, style: Style = {}): Svg =>
  shape(path, { fill: 'none', stroke, strokeWidth, ...style });

/**
 * Opacity and filter act on the group as one picture, so overlapping parts don't show through each
 * other.
 */
export const group = (drawing: Svg, style: Style): Svg => `<g${attributes(style)}>${drawing}</g>`;

/** Puts a drawing somewhere, in another size, turned by degrees. */
export const at = (x: number, y: number, drawing: Svg, scale = 1, turn = 0): Svg =>
  `<g transform="translate(${round(x)} ${round(y)})${turn ? ` rotate(${round(turn)})` : ''}${scale === 1 ? '' : ` scale(${scale})`}">${drawing}</g>`;

/** A pixel picture inside a drawing. */
export const photo = (png: Uint8Array, x: number, y: number, width: number, height: number): Svg =>
  `<image href="data:image/png;base64,${Buffer.from(png).toString('base64')}" x="${x - width / 2}" y="${y - height / 2}" width="${width}" height="${height}"/>`;

/** Outline of a star; `waist` is how deep its corners go in. */
export function starPath(radius: number, waist = 0.56, points = 5): string {
  const corners = Array.from({ length: points * 2 }, (_, i) => {
    // The quarter turn back puts the first corner straight up, since y grows downwards. Five
    // points make ten corners, 36 degrees apart.
    const angle = (i * Math.PI) / points - Math.PI / 2;
    // Even corners are tips, odd ones the waist. With radius 25 and waist 0.56 the reach
    // alternates between 25 and 14, so the path starts at 0 -25 and goes on to 8.23 -11.33.
    const reach = i % 2 ? radius * waist : radius;
    return `${round(Math.cos(angle) * reach)} ${round(Math.sin(angle) * reach)}`;
  });
  return `M${corners.join('L')}Z`;
}
