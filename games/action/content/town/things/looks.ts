import type { Material } from '#content/model';

/** Landmarks take half of the haze, so that they show the way from anywhere. */
export const FAR: Material = { name: 'far', fog: 0.5 };

/** What has no collider to keep the camera out dissolves between the camera and the deer: awnings, crowns, parasols, wreckage. */
export const FADING: Material = { name: 'fading', fadesNear: true };
/** The same for what turns on a landmark. */
export const FAR_FADING: Material = { ...FAR, ...FADING };
