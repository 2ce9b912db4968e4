/** What the hybrid platform's page script offers. */
interface Hybrid {
  id: string;
  version: string;
  exec(
    success: (value: unknown) => void,
    error: (reason: unknown) => void,
    service: string,
    action: string,
    args: unknown[],
  ): void;
}

declare global {
  interface Window {
    hybrid: Hybrid;
    /** The page's own, for the phone's reports on rewarded videos. */
    cpp_Calljs?(type: unknown, flag: unknown): void;
  }
}

export const logSuccess = (value: unknown): void => console.log(`Success: ${value}`);
export const logError = (error: unknown): void => console.log(`Error: ${error}`);

/** Their answers hold the device id and the login data, which stay out of the log. */
const SECRET = ['getHeader', 'getLoginData'];

/** Sends a request to the phone. Without a phone this throws, and the caller's work ends there. */
export function send(action: string, args: unknown[] = [], success = logSuccess, error = logError): void {
  window.hybrid.exec(success, error, 'Device', action, args);
}

/** Sends a request and gives back its answer, if the phone answers while the call runs; else the empty text. */
export function ask(action: string, args: unknown[] = []): string {
  let answer = '';
  send(action, args, (value) => {
    logSuccess(SECRET.includes(action) ? '(hidden)' : value);
    answer = value as string;
  });
  return answer;
}
