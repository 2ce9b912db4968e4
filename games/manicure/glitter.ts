/** Flakes in the varnish, by colour: the precious ones glitter, each in its way. */
export const GLITTER = [0, 0, 0, 0, 0, 0, 0.6, 0.4, 0.5, 1, 0.5, 0.7, 0.6] as const;
