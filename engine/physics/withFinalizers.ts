import { finalizers } from './withoutFinalizers';

Object.assign(globalThis, { FinalizationRegistry: finalizers });
