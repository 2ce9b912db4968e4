/** What the pet framework knows of its surroundings. Inside the phone's app it all keeps its first values. */
export const SystemInfo = {
  cloudId: '',
  gameId: '',
  clientId: '',
  intClientId: '',
  appId: '',
  wxAppId: '',
  version: '',
  biLogServer: '',
  errorLogServer: '',
};

export const UserInfo = {
  userId: '',
  model: '',
  /** City, found out by a mini-game host. */
  area: '',
};

export const StateInfo = {
  networkConnected: true,
  networkType: 'none',
};
