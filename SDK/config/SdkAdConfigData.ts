/**
 * The game's ids and versions at the back end, per host, and its keys for outside services. Empty = not in use there.
 * Inside the app nothing of it is read.
 */
Object.assign(globalThis, {
  wxqGameId: '',
  oppoqGameId: '',
  vivoqGameId: '',
  qqqGameId: '',
  ttqGameId: '',
  huaweiqGameId: '',
  kuaishouqGameId: '',

  wxGameVersion: 1,
  oppoGameVersion: 1,
  vivoGameVersion: 1,
  qqGameVersion: 1,
  ttGameVersion: 1,
  huaweiGameVersion: 1,
  kuaishouGameVersion: 1,

  /** Outside game analytics. */
  geAccessToken: '',
  /** Outside ad attribution. */
  ATTRIBUTION_APP_KEY: '',
  ATTRIBUTION_DEBUG: false,
});

export {};
