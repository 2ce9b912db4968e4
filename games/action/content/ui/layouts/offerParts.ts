import { button, embed, group, image, label, middle, timeline, track } from '#content/layout';
import type { LayoutNode, LayoutProps } from '#engine/layout/schema';
import { COMMON } from '../../../framework/bindings/commonItems';
import { WIDE } from '../places';
import { box, entrance } from './parts';

export const item = (name: keyof typeof COMMON.items, props: LayoutProps): LayoutNode =>
  embed(`${COMMON.path}/${name}`, props);

export const WHOLE = { width: WIDE, height: 750 };
export const INK = '#43366f';
export const CAPTION: LayoutProps = {
  fontSize: 38,
  bold: true,
  color: '#ffffff',
  stroke: 6,
  strokeColor: '#4a2a7a',
};

/** Text around a place, as wide as it may get. */
export const say = (name: string, text: string, x: number, y: number, props: LayoutProps = {}): LayoutNode =>
  label(text, {
    ...middle(x, y),
    name,
    width: 560,
    height: 60,
    align: 'center',
    valign: 'middle',
    bold: true,
    color: INK,
    fontSize: 32,
    ...props,
  });

export const press = (
  name: string,
  look: 'sun' | 'video' | 'quiet',
  text: string,
  x: number,
  y: number,
  fontSize = 38,
): LayoutNode =>
  button(`offer/${look}.png`, {
    ...middle(x, y),
    name,
    text,
    ...CAPTION,
    fontSize,
    ...(look === 'quiet' && { fontSize: 30, stroke: 0 }),
  });

export const heading = (text: string, y: number): LayoutNode[] => [
  image('offer/ribbon.png', middle(0, y)),
  say('', text, 0, y - 6, { color: '#ffffff', fontSize: 44, stroke: 7, strokeColor: '#841543' }),
];

export const large = (width: number, title: string, ...children: LayoutNode[]): LayoutNode =>
  box(width, 670, image('menu/panel.png', { width }), ...heading(title, -270), ...children);
export const small = (width: number, title: string, ...children: LayoutNode[]): LayoutNode =>
  box(width, 590, image('menu/smallPanel.png', { width }), ...heading(title, -230), ...children);

export const icon = (name: string, x: number, y: number, size = 130): LayoutNode =>
  image('offer/coin.png', { ...middle(x, y), name, width: size, height: size });
/** A part of the layout that code never touches. */
export const room = (...names: string[]): LayoutNode[] => names.map((name) => group({ name }));

/** A screen's `anim_enter`: the whole view fades in. */
export const fadeIn = timeline('wait', track('', 'alpha', { 0: 0, 8: 1 }));

export const opening = { timelines: { arrive: entrance() } };
