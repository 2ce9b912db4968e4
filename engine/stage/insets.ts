/** Distances from the four edges of something. */
export interface Edges {
  left: number;
  right: number;
  top: number;
  bottom: number;
}

let probe: HTMLElement | undefined;

/** How far rounded corners, camera holes and the phone's own bars reach into the page, in its points. */
export function pageInsets(): Edges {
  if (!probe) {
    probe = document.createElement('div');
    const sides = ['top', 'right', 'bottom', 'left'].map((side) => `env(safe-area-inset-${side}, 0px)`);
    probe.style.cssText = `position:fixed;visibility:hidden;padding:${sides.join(' ')}`;
    document.body.append(probe);
  }
  const style = getComputedStyle(probe);
  const side = (length: string): number => Number.parseFloat(length) || 0;
  return {
    left: side(style.paddingLeft),
    right: side(style.paddingRight),
    top: side(style.paddingTop),
    bottom: side(style.paddingBottom),
  };
}
