/** The outside client that tells advertisers what became of the players they have brought. */
export interface AttributionClient {
  reportActive(record: object): void;
  reportAd(record: object): void;
  reportAdInterstitial(record: object): void;
  reportAdBanner(record: object): void;
}
declare global {
  var AttributionSdk: (new (options: { appKey: string; debug: boolean }) => AttributionClient) | undefined;
  var ATTRIBUTION_APP_KEY: string | undefined;
  var ATTRIBUTION_DEBUG: boolean | undefined;
}

/** Nothing where the page has no such client, or the game no key. */
export function createAttributionClient(): AttributionClient | undefined {
  const {
    AttributionSdk: Client,
    ATTRIBUTION_APP_KEY: appKey,
    ATTRIBUTION_DEBUG: debug = false,
  } = globalThis;
  if (!Client) return undefined;
  if (appKey) return new Client({ appKey, debug });
  console.log('ad attribution: there is no app key');
  return undefined;
}
