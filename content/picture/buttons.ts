import { type IconName, icon } from './icons';
import { down } from './paint';
import { at, disc, type Svg } from './shapes';
import { lipOf, type SlabOptions, slab } from './slab';
import { type CaptionOptions, caption, textWidth } from './text';
import { TONES, type ToneName } from './tones';

/** How captions look on a tone. */
const captionOn = (tone: ToneName): CaptionOptions =>
  tone === 'milk' ? { fill: TONES.milk.ink } : { ink: TONES[tone].ink };

/** A sign with a little thickness below, as it stands on buttons. */
const sign = (name: IconName, tone: ToneName, scale: number): Svg =>
  tone === 'milk'
    ? at(0, 0, icon(name, TONES.milk.ink), scale)
    : at(0, 3.5 * scale, icon(name, TONES[tone].ink, TONES[tone].ink), scale) +
      at(0, 0, icon(name, '#fff', TONES[tone].bottom), scale);

interface ButtonOptions extends SlabOptions {
  text?: string;
  textSize?: number;
  /** A sign before the text … */
  icon?: IconName;
  /** … or a thing, 60 wide. */
  thing?: Svg;
}

/** A text button around 0, 0. Leave out the text for a frame that live text is put on. */
export function button(width: number, height: number, tone: ToneName, options: ButtonOptions = {}): Svg {
  const middle = -(options.lip ?? lipOf(height)) / 2;
  return slab(width, height, TONES[tone], options) + at(0, middle, label(height, tone, options));
}

function label(
  height: number,
  tone: ToneName,
  { text, textSize = height * 0.46, icon, thing }: ButtonOptions,
): Svg {
  const width = text ? textWidth(text, textSize) : 0;
  const words = (x: number) => (text ? caption(x, 0, textSize, text, captionOn(tone)) : '');
  if (!icon && !thing) return words(0);
  const scale = height * 0.0088;
  const signWidth = 60 * scale;
  const gap = text ? textSize * 0.3 : 0;
  const left = -(width + gap + signWidth) / 2;
  return (
    at(left + signWidth / 2, 0, thing ? at(0, 0, thing, scale) : sign(icon as IconName, tone, scale)) +
    words(left + signWidth + gap + width / 2)
  );
}

/** A button with nothing but a sign: round for ways in and out, less round for features. */
export function iconButton(size: number, tone: ToneName, name: IconName, options: SlabOptions = {}): Svg {
  const lip = options.lip ?? Math.round(size * 0.085);
  return (
    slab(size, size, TONES[tone], { radius: size / 2, ...options, lip }) +
    at(0, -lip / 2, sign(name, tone, size * 0.0112))
  );
}

/** The red dot that says "something new here". */
export const badge = (text = '', radius = text ? 24 : 16): Svg =>
  disc(0, 2, radius + 3, { fill: '#8c1420', opacity: 0.45 }) +
  disc(0, 0, radius, { fill: down('#ff7466', '#ee2f3b'), stroke: '#fff', strokeWidth: radius * 0.2 }) +
  (text ? caption(0, 0, radius * 1.25, text) : '');
