import { button, FULL, group, image, middle, point, scale, timeline, track } from '#content/layout';
import type { LayoutAnimation, LayoutNode, LayoutProps } from '#engine/layout/schema';
import { SAFE, spot } from '../places';

/** Darkens what lies behind a pop-up, and keeps touches from it. */
export const dim = (name = 'mengban'): LayoutNode =>
  image('menu/dim.png', { ...FULL, name, blocksTouch: true });

/** A pop-up grows from nearly its size and comes into sight. */
export const entrance = (target = 'box'): LayoutAnimation =>
  timeline('once', scale(target, { 0: [0.8, 'backOut'], 6: 1 }), track(target, 'alpha', { 0: 0, 3: 1 }));

/** The one main button of a page asks for attention after a moment of rest. */
export const beckon = (target: string): LayoutAnimation =>
  timeline('loop', scale(target, { 0: 1, 26: [1, 'sineInOut'], 32: [1.04, 'sineInOut'], 38: 1 }));

/** Light behind what one has won, slowly turning. */
export const turningLight = (x: number, y: number, size: number): LayoutNode =>
  image('light/rays.png', { ...middle(x, y), name: 'light', width: size, height: size });
export const turning = (): LayoutAnimation =>
  timeline('loop', track('light', 'rotation', { 0: 0, 720: 360 }));

export const closeButton = (x: number, y: number, props: LayoutProps = {}): LayoutNode =>
  button('menu/close.png', { ...middle(x, y), name: 'closeBtn', round: true, ...props });

/** In the upper left corner. */
export const backButton = (name: string): LayoutNode =>
  button('menu/back.png', { ...spot({ left: SAFE + 44, top: 62 }, 116), name, round: true });

/** A picture around a place in its parent's own units. */
export const pictureAt = (skin: string, x: number, y: number, props: LayoutProps = {}): LayoutNode =>
  image(skin, { ...point(x, y), ...props });

/** Everything of a pop-up, in the middle of the screen. */
export const box = (width: number, height: number, ...children: LayoutNode[]): LayoutNode =>
  group({ ...middle(0, 0), name: 'box', width, height }, ...children);
