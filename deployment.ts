/**
 * Settings that differ between deployments; `docs/shipping.md` tells which ones an app must change. An empty address means
 * that nothing is sent there. Digests are written as in `integrity` attributes; a script without a digest is not run.
 *
 * Each group is a separate constant, so that a page's bundle contains only the groups that it imports.
 */

export const scriptHost = {
  /**
   * Origin that serves `/commJs/bridge.js` and `/commJs/hybrid.js`. An app must set it: empty means the page's own origin,
   * where only the stand-in phone has them. That host must send `Access-Control-Allow-Origin` with both.
   */
  address: '',
  /** These are the digests of the stand-in phone's scripts (`host/commJs/`). `npm run digest FILE` prints yours. */
  digests: {
    '/commJs/bridge.js': 'sha384-nn598rbTSgi72kCLC/bO48dGAS9J9a/vu4YdwjFJ6CSmrL5cB1lq+fhpx1NJ10CB',
    '/commJs/hybrid.js': 'sha384-OKt7sG7zGBPm97Oq3LGAJh6MWRZBi7CDN2yJ+HT6GIEK7pD2oCoSpyDmzlCP9FOa',
  } as Record<string, string>,
};

/** The maker's back end. */
export const backEnd = {
  apiHost: '',
  logHost: '',
  nativeApiHost: '',
  appEventsHost: '',
};

/** Serves the button images of native ads, when the online parameters ask for remote ones. */
export const adPictureHost = '';

/**
 * Who publishes the games. The online parameters choose whose agreement and privacy policy a player reads.
 * `registration` is the game's copyright registration, shown under first screens outside the app.
 */
export const publishers = [
  {
    name: '玩具盒网络科技有限公司',
    address: '海棠市晴川区纸鸢路18号玩具盒大厦6层',
    email: 'privacy@toybox.example',
    updated: '2026年6月1日',
    effective: '2026年6月15日',
    registration: '2026SR0000001',
  },
  {
    name: '木马时光互动娱乐有限公司',
    address: '海棠市晴川区风车街7号',
    email: 'service@muma.example',
    updated: '2026年6月1日',
    effective: '2026年6月15日',
    registration: '2026SR0000002',
  },
  {
    name: '小彩球软件有限公司',
    address: '海棠市临湖区弹珠巷3号2层',
    email: 'kefu@xiaocaiqiu.example',
    updated: '2026年6月1日',
    effective: '2026年6月15日',
    registration: '2026SR0000003',
  },
];

/** What a player sends to friends from a mini-game app: the text, and the URL of an image of 300 × 240. */
export const invitation = {
  title: '一起来玩吧！\n看看你能闯过几关？\n点一下就能开始。',
  picture: '',
};

/** One outside origin that the content security policies of the start page and of our four games allow. */
export const platformHost: string = 'https://hybrid.invalid';

/** Web portal, analytics and page beacon of the hosted games. Their scripts aren't ours. */
export const portal = {
  portalScript: '',
  portalClientName: 'toybox',
  analyticsTag: '',
  analyticsTagDigest: '',
  analyticsPropertyId: '',
  beacon: '',
  beaconDigest: '',
  beaconToken: '',
};

/**
 * Follows from the settings above: a portal's scripts load others from any host. Without a portal the plank game's page runs
 * none from outside.
 */
export const portalScripts = portal.portalScript || portal.analyticsTag || portal.beacon ? 'https:' : '';

/**
 * The plank game's services on the WeChat mini-game host; the app uses none of them. `signPrefix` and `signSuffix` are the
 * secrets that sign requests to the share service; leave them empty, because the scripts ship readable.
 */
export const miniGame = {
  loginUrl: '',
  areaUrl: '',
  locationUrl: '',
  shareManagerUrl: '',
  biLogServer: '',
  errorLogServer: '',
  appId: '',
  wxAppId: '',
  clientId: '',
  intClientId: '',
  cloudId: '',
  gameId: '',
  version: '',
  hall_version: '',
  /** Halls of this version place their orders the older way. */
  olderHallVersion: '',
  signPrefix: '',
  signSuffix: '',
  bannerAdUnitId: '',
};

/**
 * What mini-game hosts know the action game's framework by. Inside the phone's app only the first two are read.
 * `resourceHost` is the host name of a server that holds the game's files, where the mini-game host's package doesn't.
 */
export const actionGame = {
  identifyId: 'deer',
  webAppId: '',
  /**
   * Set it if a native shell's package has the music as ".wav" and the sounds as "res/audio/ogg/*.ogg". The build makes
   * only ".mp3" files, which play there too.
   */
  hasNativeSounds: false,
  tt: { resourceHost: '', ids: { appId: '', bannerId: '', rewardVideoId: '', interstitialId: '' } },
  wx: { resourceHost: '', ids: { appId: '', bannerId: '', rewardVideoId: '', interstitialId: '' } },
  oppo: {
    resourceHost: '',
    ids: {
      appId: '',
      appKey: '',
      bannerId: '',
      rewardVideoId: '',
      nativeBannerIds: [] as string[],
      nativeIconIds: [] as string[],
      nativeinpageIds: [] as string[],
    },
  },
};

/** The action game's ad units that only QQ has. */
export const actionGameOnQQ = { appBoxId: '', blockAdId: '' };

/** The launcher page's buttons: games in folders beside the web root. */
export const launcherGames = [
  'bubble',
  'chess',
  'cooking',
  'fishing',
  'garden',
  'jigsaw',
  'kart',
  'maze',
  'memory',
  'penguin',
  'tower',
];

/** The outside page in the frame of the interstitial test page. */
export const outsidePage = 'https://example.com/';
