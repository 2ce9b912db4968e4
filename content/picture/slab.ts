import { blur, down, inside } from './paint';
import { box, disc, line, type Svg, shape } from './shapes';
import { COLORS, type Tone } from './tones';

export interface SlabOptions {
  radius?: number;
  /** Thickness that shows below the face. */
  lip?: number;
  shadow?: boolean;
}

/** The default share of a slab's height that is its lip. */
export const lipOf = (height: number): number => Math.round(height * 0.095);

export const softShadow = (
  width: number,
  height: number,
  radius: number,
  drop: number,
  size: number,
  opacity = 0.3,
): Svg => box(0, drop, width, height, radius, { fill: COLORS.shadow, opacity, filter: blur(size) });

/**
 * The moulded body of every button, badge and tick. All numbers are shares of its height, so that big and small
 * ones look related. `height` includes the lip; captions sit in the middle of the face, half a lip above y 0.
 */
export function slab(width: number, height: number, tone: Tone, options: SlabOptions = {}): Svg {
  const { radius = height * 0.36, lip = lipOf(height), shadow = true } = options;
  const edge = Math.max(2.5, height * 0.03);
  const face = height - lip;
  const y = -lip / 2;
  const left = -width / 2;
  const top = -height / 2;
  const glossEnd = top + face * 0.42;
  return (
    (shadow ? softShadow(width - 8, height, radius, height * 0.08, height * 0.07) : '') +
    box(0, 0, width, height, radius, { fill: tone.lip, stroke: tone.ink, strokeWidth: edge * 2 }) +
    box(0, y, width, face, radius, { fill: down(tone.top, tone.bottom) }) +
    shape(`M${left} ${top}H${-left}V${glossEnd}H${left}Z`, {
      fill: '#fff',
      opacity: 0.17,
      clip: inside(box(0, y, width, face, radius, {})),
    }) +
    box(0, y, width - 2 * edge, face - 2 * edge, radius - edge, {
      fill: 'none',
      stroke: down([tone.shine, 1, 0], [tone.shine, 0.55, 0.3], [tone.shine, 0, 0.75]),
      strokeWidth: edge * 1.5,
    }) +
    (width > height * 1.4 ? highlight(left, top, radius, height) : '')
  );
}

/** A short white curve and a dot, on the upper left shoulder only. */
function highlight(left: number, top: number, radius: number, height: number): Svg {
  const x = (share: number) => left + radius * share;
  const y = (share: number) => top + radius * share;
  return (
    line(`M${x(0.42)} ${y(0.7)}Q${x(0.52)} ${y(0.4)} ${x(0.95)} ${y(0.34)}`, '#fff', height * 0.055, {
      opacity: 0.95,
    }) + disc(x(0.95) + height * 0.13, y(0.33), height * 0.028, { fill: '#fff', opacity: 0.95 })
  );
}
