import type { HostAdConfig } from './HostAdConfig';

/** For the scripts under `sdkConfig/ad/`: puts a host's record where its adapter looks for it. */
export function forHost(host: string, record: HostAdConfig): void {
  globalThis.quvoAd ??= {};
  globalThis.quvoAd[host] = record;
}
