const page = globalThis as { FinalizationRegistry?: FinalizationRegistryConstructor };

/** For `withFinalizers` to put back. */
export const finalizers = page.FinalizationRegistry;

/**
 * Rapier's glue has the garbage collector watch every vector it hands out, though it frees them by itself. That takes
 * more time than all its physics: so while it is set up, there is no such thing.
 */
page.FinalizationRegistry = undefined;
