import type { PlatformName } from '../constants';
import type { HostAdConfig } from '../platform/HostAdConfig';

/** What the script `sdkConfig/SdkAdConfigData` leaves on the page: `wxqGameId`, `wxGameVersion` and so on. */
declare global {
  var oppoGetOnlineDataId: string | undefined;
  var geAccessToken: string | undefined;
  var vorlek_qqShareTitle: string | undefined;
  var vorlek_qqShareImageUrl: string | undefined;
}

const page = globalThis as unknown as Record<string, unknown>;
const WITHOUT_ID: PlatformName[] = ['ios', 'web'];

export const pageConfig = {
  /** The game's id at the back end on this host. */
  gameId(host: PlatformName): string | undefined {
    return WITHOUT_ID.includes(host) ? '' : (page[`${host}qGameId`] as string | undefined);
  },

  gameVersion(host: PlatformName): number | undefined {
    return page[`${host}GameVersion`] as number | undefined;
  },

  share(record: HostAdConfig): void {
    globalThis.vorlek_qqShareTitle = record.qqShareTitle;
    globalThis.vorlek_qqShareImageUrl = record.qqShareImageUrl;
  },
};
