import { icon } from './icons';
import { down } from './paint';
import { at, box, disc, type Svg } from './shapes';
import { slab } from './slab';
import { COLORS, TONES, type ToneName } from './tones';

/** The groove of a progress bar: dark glass over the game, pale on panels. */
export const barTrack = (width: number, height: number, onPanel = false): Svg =>
  onPanel
    ? box(0, 0, width, height, height / 2, { fill: down('#c4bcdc', '#d9d3ea') })
    : box(0, 0, width, height, height / 2, {
        fill: COLORS.glass,
        fillOpacity: 0.55,
        stroke: '#fff',
        strokeOpacity: 0.4,
        strokeWidth: 2.5,
      });

export const barFill = (width: number, height: number, tone: ToneName): Svg =>
  box(0, 0, width, height, height / 2, { fill: down(TONES[tone].top, TONES[tone].bottom) }) +
  box(0, -height * 0.27, width - height * 0.7, height * 0.2, height, { fill: '#fff', opacity: 0.5 });

/** A switch's groove when it is on, and when it is off. */
export const switchTrack = (width: number, height: number, on: boolean): Svg =>
  box(0, 0, width, height, height / 2, {
    fill: on ? down(TONES.leaf.lip, TONES.leaf.bottom) : down('#a9afc6', '#c6cbdd'),
  }) +
  box(0, 0, width - 4, height - 4, height / 2, {
    fill: 'none',
    stroke: COLORS.shadow,
    strokeOpacity: 0.16,
    strokeWidth: 4,
  });

export const knob = (size: number): Svg =>
  disc(0, 2.5, size / 2 - 3, { fill: COLORS.shadow, opacity: 0.28 }) +
  disc(0, -1, size / 2 - 3, { fill: down('#ffffff', '#e4e8f5') }) +
  disc(0, -1, size / 2 - 9, { fill: down('#e9ecf7', '#ffffff') });

/** An empty check box; the tick is a picture of its own that is laid over it. */
export const checkBox = (size: number): Svg =>
  box(0, 0, size, size, size * 0.3, { fill: '#fff', stroke: '#bdb4d6', strokeWidth: size * 0.085 });

export const checkTick = (size: number): Svg =>
  slab(size, size, TONES.leaf, { radius: size * 0.3, lip: size * 0.06, shadow: false }) +
  at(0, -size * 0.03, icon('check', '#fff'), size * 0.0115);

/** The round tick on the corner of whatever is chosen or done. */
export const doneTick = (size: number): Svg =>
  slab(size, size, TONES.leaf, { radius: size / 2, lip: size * 0.075 }) +
  at(0, -size * 0.035, icon('check', '#fff'), size * 0.014);
