import type * as Deployment from '../../deployment';
import { digestOf } from './digestOf';

type Settings = Pick<typeof Deployment, 'scriptHost' | 'publishers' | 'platformHost'>;

/** Domains that are reserved for examples and never belong to anybody. */
const isMadeUp = (address: string): boolean => /\.(example|invalid)$/.test(address);

/** Returns the names of the settings that an app must change, and that still hold the stand-in phone's values. */
export function standInSettings({ scriptHost, publishers, platformHost }: Settings): string[] {
  const standIn = {
    'scriptHost.address': scriptHost.address === '',
    'scriptHost.digests': scriptHost.digests['/commJs/hybrid.js'] === digestOf('host/commJs/hybrid.js'),
    publishers: publishers.some(({ email }) => isMadeUp(email)),
    platformHost: isMadeUp(platformHost),
  };
  return Object.entries(standIn).flatMap(([name, isStandIn]) => (isStandIn ? [name] : []));
}
