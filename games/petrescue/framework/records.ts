import { miniGame } from '#deployment';

/** Addresses and ids of the services behind a mini-game host. */
export const SystemInfo = { ...miniGame, webSocketUrl: '' };

/** Who plays, as the host tells. Inside the phone's app it all keeps its first values. */
export const UserInfo = {
  userId: '',
  userName: '',
  userPic: '',
  authorCode: '',
  wxgame_session_key: '',
  scene_id: 0,
  scene_param: '',
  invite_id: 0 as number | string,
  /** 1 an iPhone, 2 a tall one, 3 another phone, 4 a large iPhone. */
  systemType: 0,
  wechatType: '',
  model: '',
  system: '',
  sdkVersion: '',
  /** City. */
  userArea: '',
};

export const StateInfo = {
  isOnForeground: true,
  networkConnected: true,
  networkType: 'none',
};

/** How the game was opened last. */
export const LastShow: { showScene: number; showQuery: Record<string, string> } = {
  showScene: 0,
  showQuery: {},
};
