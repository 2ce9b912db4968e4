import { publishers } from '#deployment';
import type { HostAdConfig } from './HostAdConfig';

/** For the scripts under `sdkConfig/ad/`: puts a host's record where its adapter looks for it. */
export function forHost(host: string, record: HostAdConfig): void {
  globalThis.quvoAd ??= {};
  globalThis.quvoAd[host] = record;
}

/** Who owns the game on a host, by number from 1; their agreements are the ones that players read. */
export function publishedBy(number: 1 | 2 | 3): HostAdConfig {
  const { registration, name } = publishers[number - 1];
  return { ISBN: registration, ISBN_COM: name, protocoltype: String(number) };
}
