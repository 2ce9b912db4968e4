import { onlineData } from './online';

const REPORTED = { code: 200, msg: 'success' };

/** Replies of the maker's back end, recorded once; reports of every kind are simply taken. */
const REPLIES: Record<string, unknown> = {
  '/mini/login/login': { sp: 300, data: onlineData('plain', false) },
  '/app/antiAddiction/authenticationQuery': { code: 200, data: { authenticationStatus: 1 } },
  '/app/antiAddiction/authenticationCheck': { code: 200, data: { authenticationStatus: 0 } },
};

/** The reply to a request, as JSON text; null for an address that the back end doesn't have. */
export function backEndReply(path: string): string | null {
  const reply = REPLIES[path] ?? (/^(\/mini|\/app)?\/events\/\w+$/.test(path) ? REPORTED : null);
  return reply && JSON.stringify(reply);
}
