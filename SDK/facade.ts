import type { Facade } from './SdkManager';
import { settings } from './settings';

/**
 * The façade as code inside the SDK sees it. `SdkManager.ts` hangs the members on the settings record; this file only
 * names the type, so that the members themselves can call the façade without an import circle.
 * Always call through it: a host adapter may replace members (`isShenhe`, `initOnlineData`) at run time.
 */
export const facade = settings as Facade;
