/**
 * The page's side of the phone. The bridge script of the script host puts these functions on the page while the SDK
 * starts; before that, or when it can't be loaded, any of them may be missing.
 */
interface Bridge {
  getValue2?: (key: string) => string;
  getHeader?: () => string | Promise<string>;
  /** Calls back before the answer settles. */
  getLoginData?: (callback: (text: string) => void) => unknown;
  showPauseSpot?: () => void;
  showResultSpot?: () => void;
  showBanner?: () => void;
  hideBanner?: () => void;
  showReward?: () => void;
  vibrate?: (milliseconds: number) => void;
  h5back?: () => void;
  getStatusInfo?: (callback: (text: string) => void) => void;
  updateStatusInfo?: (text: string) => void;
  /** Call-backs that the phone calls; the SDK installs them. */
  cpp_Calljs?: (type: number | string, flag?: unknown) => void;
  vorlek_cpp_Calljs_setMusic?: (play: unknown) => void;
  /** The hybrid platform's library. */
  hybrid?: {
    exec(
      success: (value: unknown) => void,
      error: (reason: unknown) => void,
      service: string,
      action: string,
      args: unknown[],
    ): void;
  };
}

/** Read and written as the page's globals, because the phone and the bridge script do so too. */
export const bridge = globalThis as unknown as Bridge;

/** Sends an action to the phone, past the bridge script, and logs what it says. */
export function sendToPhone(
  action: string,
  args: unknown[],
  log: { success: (value: unknown) => void; error: (reason: unknown) => void },
): void {
  bridge.hybrid?.exec(log.success, log.error, 'Device', action, args);
}

type PageFunction = Exclude<keyof Bridge, 'hybrid' | 'getHeader' | 'getLoginData'>;

/** Calls a function of the bridge script if it is there. While the phone can't be reached it throws: one log line. */
export function callBridge<K extends PageFunction>(
  name: K,
  ...args: Parameters<NonNullable<Bridge[K]>>
): ReturnType<NonNullable<Bridge[K]>> | undefined {
  try {
    return (bridge[name] as ((...args: unknown[]) => never) | undefined)?.(...args);
  } catch (error) {
    console.error(`sdk: the phone can't be reached for "${name}":`, error);
    return undefined;
  }
}
