import type { LayoutProps } from '#engine/layout/schema';

/** The phone's width in design units; its height follows its shape, from 630 (21:9) to 1101 (4:3). */
export const WIDE = 1468;
/** Round corners and the notch: nothing to touch or read lies further out. */
export const SAFE = 64;

type Place = { left: number } | { right: number };
type Height = { top: number } | { bottom: number };

/** A picture whose middle keeps its distances to two edges of the screen; it grows and turns around that middle. */
export function spot(place: Place & Height, width: number, height = width): LayoutProps {
  const from = (side: 'left' | 'right' | 'top' | 'bottom', half: number): LayoutProps =>
    side in place ? { [side]: (place as Record<string, number>)[side] - half } : {};
  return {
    width,
    height,
    anchorX: 0.5,
    anchorY: 0.5,
    ...from('left', width / 2),
    ...from('right', width / 2),
    ...from('top', height / 2),
    ...from('bottom', height / 2),
  };
}

/** Middle of the largest button of the right thumb; the others lie on circles around it. */
const THUMB = { right: SAFE + 92, bottom: 128 };

/** `turn` in degrees: 0 is right, 90 up. */
export function aroundThumb(turn: number, far: number): { right: number; bottom: number } {
  const angle = (turn * Math.PI) / 180;
  return {
    right: Math.round(THUMB.right - Math.cos(angle) * far),
    bottom: Math.round(THUMB.bottom + Math.sin(angle) * far),
  };
}
export const thumb = THUMB;
