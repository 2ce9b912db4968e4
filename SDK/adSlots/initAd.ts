import type { HostAd } from '../platform/miniGames/hostCalls';

const OPERATIONS = [
  'load',
  'show',
  'hide',
  'destroy',
  'onLoad',
  'onError',
  'onHide',
  'onClose',
  'offLoad',
  'offError',
  'offHide',
  'offClose',
  'setParam',
];

/** Hosts leave out what an ad can't do; here it can then be asked for all the same. */
export function initAd<T extends HostAd | null | undefined>(ad: T): T {
  if (ad) for (const name of OPERATIONS) (ad as HostAd)[name] ??= () => {};
  return ad;
}
