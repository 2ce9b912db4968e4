import { md5 } from '@noble/hashes/legacy.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import { SystemInfo } from './records';

type Parameters = Record<string, string | number>;

/** Proves to the share service that a request is the game's own. `act` and `sign` take no part. */
export function getConfigSignStr(params: Parameters): string {
  const pairs = Object.keys(params)
    .sort()
    .filter((name) => name !== 'act' && name !== 'sign')
    .map((name) => `${name}=${params[name]}`);
  const text = SystemInfo.signPrefix + pairs.join('') + SystemInfo.signSuffix;
  return bytesToHex(md5(utf8ToBytes(text)));
}

/** A request of the share service, with its parameters in their order. */
export function signedAddress(params: Parameters): string {
  const query = Object.entries({ ...params, sign: getConfigSignStr(params) }).map(
    ([name, value]) => `${name}=${encodeURIComponent(value)}`,
  );
  return `${SystemInfo.shareManagerUrl}?${query.join('&')}`;
}

export const gameMark = (): string => `${SystemInfo.cloudId}-${SystemInfo.gameId}`;
