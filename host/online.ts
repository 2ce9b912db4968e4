import type { Answers } from './answers';

/** Online parameters as the back end once sent them for a fresh player: no reward widgets, no late marks. */
const plain = {
  serverVersion: 1,
  strengthenMode: 0,
  isprotocol: 1,
  AgeAppropriate: 1,
  opSpotNew: { spotDelay: 30, bannerDelay: 10, delTime: 0 },
};

/** The same for a player who gets every widget: check boxes, late video marks, the video gate. */
const strengthened = {
  ...plain,
  strengthenMode: 1,
  videoMark_delay_rate: 100,
  videoMark_delay_time: 1500,
  videoMark_alpha: 150,
  Push_delay_display: 1500,
  adControls: {
    show: true,
    adReceiveCheckBox: { showBox: true, checkCount: 1, changeBtnCount: 0, adMarkType: 1 },
    adProbabilisticBtn: { probability: 1, count: 5, time: '0,23' },
  },
};

/** Opens the testers' menu to every player, and that menu pays rewards without a video. Only for this stand-in. */
const forTesters = { isLog: 1 };

/** The record of online parameters, as the phone and the back end hand it out. */
export function onlineData(kind: 'plain' | 'strengthened', consent: boolean) {
  const config = kind === 'plain' ? plain : strengthened;
  const gameConfig = { ...config, ...forTesters, isprotocol: consent ? 0 : 1 };
  return { gameDataVersion: 1, gameConfig };
}

/** The login data text that a page gets; empty when the phone has none. */
export function loginData({ online, consent }: Answers): string {
  return online === 'missing' ? '' : JSON.stringify({ data: onlineData(online, consent) });
}
