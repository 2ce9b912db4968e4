/** How the plates of the mecha's place give way: metres, ms. */
export const SINKS = { by: 0.7, time: 1000 };
