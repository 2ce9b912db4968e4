import {
  blur,
  box,
  button,
  COLORS,
  caption,
  down,
  type IconName,
  note,
  type Picture,
  picture,
  type Svg,
  type Tone,
  type ToneName,
  textWidth,
} from '#content/picture';
import { NIGHT } from './hudParts';

/** Room around a moulded thing for its outline and shadow. */
const ROOM = 28;

/** A wide button with its word, and a sign or a thing before it. */
export const go = (
  width: number,
  height: number,
  tone: ToneName,
  text: string,
  extra: { icon?: IconName; thing?: Svg; size?: number } = {},
): Picture =>
  picture(
    width + ROOM,
    height + ROOM,
    button(width, height, tone, {
      text,
      textSize: extra.size ?? height * 0.44,
      icon: extra.icon,
      thing: extra.thing,
    }),
  );

/** The quiet way out: words on dark glass, but a full target. */
export function link(text: string): Picture {
  const width = Math.max(200, textWidth(text, 31, 'plain') + 64);
  return picture(
    width + 8,
    88,
    box(0, 0, width, 80, 40, {
      fill: NIGHT,
      fillOpacity: 0.55,
      stroke: '#fff',
      strokeOpacity: 0.3,
      strokeWidth: 2.5,
    }) + note(0, 0, 31, text, { fill: '#fff' }),
  );
}

/** A card: moulded like a button, without the heavy outline that grows with the height. */
export const sheet = (width: number, height: number, { ink, lip, top, bottom }: Tone): Svg =>
  box(0, 8, width, height, 40, { fill: COLORS.shadow, opacity: 0.4, filter: blur(9) }) +
  box(0, 0, width, height, 38, { fill: lip, stroke: ink, strokeWidth: 6 }) +
  box(0, -5, width, height - 10, 38, { fill: down(top, bottom) });

export const title = (text: string, size: number, ink: string): Picture =>
  picture(textWidth(text, size) + size * 0.7, size * 1.6, caption(0, 0, size, text, { ink }));

/** A word that hangs on something. */
export const words = (text: string, size: number, fill: string = COLORS.text): Picture =>
  picture(textWidth(text, size) + 8, size * 1.4, caption(0, 0, size, text, { fill }));
