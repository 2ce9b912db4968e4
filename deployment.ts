/**
 * What differs from one deployment to the next. An empty address means: there is none, ask nobody.
 * Digests are written as in `integrity` attributes; a script without a digest is not run.
 */
export const deployment = {
  /** Host that serves `/commJs/bridge.js` and `/commJs/hybrid.js`; empty = the page's own. */
  bridgeScriptHost: '',
  /** These are the digests of the stand-in phone's scripts (`host/commJs/`). */
  bridgeScriptDigests: {
    '/commJs/bridge.js': 'sha384-gtoHE0CYEErjuQk20tBALJUh17NXhYN/TaL590bbxGX2RhXDAjcInu2LlaQxCFF6',
    '/commJs/hybrid.js': 'sha384-OKt7sG7zGBPm97Oq3LGAJh6MWRZBi7CDN2yJ+HT6GIEK7pD2oCoSpyDmzlCP9FOa',
  } as Record<string, string>,

  /** The maker's back end. */
  apiHost: '',
  logHost: '',
  nativeApiHost: '',
  appEventsHost: '',
  imageHost: '',

  /** Outside source that the start page's content policy allows besides its own. */
  platformHost: 'https://hybrid.invalid',

  /** Web portal, analytics and page beacon of the hosted games. */
  portalClientName: 'toybox',
  analyticsTag: '',
  analyticsTagDigest: '',
  analyticsPropertyId: '',
  beacon: '',
  beaconDigest: '',
  beaconToken: '',
};
