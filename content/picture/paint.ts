/**
 * Gradients, blurs and cut-outs. Each is written down once under an id made from its own text, and handed out as
 * "url(#id)", so parts can ask for them anywhere; `document` later adds those that a drawing really uses.
 */
import { createHash } from 'node:crypto';
import type { Svg } from './shapes';

/** A colour, or a colour with its opacity and its place from 0 to 1. */
export type Stop = string | [color: string, opacity: number, place?: number];

const definitions = new Map<string, Svg>();

function define(make: (id: string) => Svg): string {
  const id = `d${createHash('sha1').update(make('')).digest('hex').slice(0, 10)}`;
  definitions.set(id, make(id));
  return `url(#${id})`;
}

const stops = (list: Stop[]): Svg =>
  list
    .map((stop, i) => {
      const [color, opacity = 1, place = i / (list.length - 1)] = typeof stop === 'string' ? [stop] : stop;
      return `<stop offset="${place}" stop-color="${color}" stop-opacity="${opacity}"/>`;
    })
    .join('');

/** From top to bottom of whatever it paints. */
export const down = (...list: Stop[]): string =>
  define((id) => `<linearGradient id="${id}" x1="0" y1="0" x2="0" y2="1">${stops(list)}</linearGradient>`);

/** From left to right. */
export const across = (...list: Stop[]): string =>
  define((id) => `<linearGradient id="${id}">${stops(list)}</linearGradient>`);

/** From the middle outwards. */
export const outwards = (...list: Stop[]): string =>
  define((id) => `<radialGradient id="${id}">${stops(list)}</radialGradient>`);

/** The region is wide, because the standard one cuts the blur of flat shapes. */
export const blur = (size: number): string =>
  define(
    (id) =>
      `<filter id="${id}" x="-50%" y="-100%" width="200%" height="300%"><feGaussianBlur stdDeviation="${size}"/></filter>`,
  );

export const inside = (shape: Svg): string => define((id) => `<clipPath id="${id}">${shape}</clipPath>`);

/** A whole SVG document whose drawing has its origin in the middle. */
export function document(width: number, height: number, drawing: Svg): Svg {
  const used = new Map<string, Svg>();
  const collect = (text: Svg): void => {
    for (const [, id] of text.matchAll(/url\(#(\w+)\)/g)) {
      const definition = definitions.get(id);
      if (!definition || used.has(id)) continue;
      used.set(id, definition);
      collect(definition);
    }
  };
  collect(drawing);
  return (
    `<svg xmlns="http://www.w3.org/2000/svg" xmlns:xlink="http://www.w3.org/1999/xlink" width="${width}" height="${height}" ` +
    `viewBox="${-width / 2} ${-height / 2} ${width} ${height}"><defs>${[...used.values()].join('')}</defs>${drawing}</svg>`
  );
}
