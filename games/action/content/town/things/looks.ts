import type { Material } from '#content/model';

/** Landmarks take half of the haze, so that they show the way from anywhere. */
export const FAR: Material = { name: 'far', fog: 0.5 };
