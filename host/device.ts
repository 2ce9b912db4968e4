import { hideBanner, showBanner, showSpot, showVideo } from './ads';
import type { Answers } from './answers';
import { loginData } from './online';
import { readSwitches, switchesText } from './switches';

/** What the device needs of the phone around it. */
interface Body {
  answers: Answers;
  /** The game that was chosen in the hall; asked for once per start. */
  tellGame(): string | null;
  goBack(): void;
  openAddress(address: string): void;
  turn(landscape: boolean): void;
  vibrate(milliseconds: number): void;
}

type Answer = (...args: unknown[]) => unknown;

/** These are answered while the call runs: pages read the answer at once. */
const AT_ONCE = new Set(['getValue2', 'getHeader', 'getLoginData', 'getStatusInfo']);

const HEADER = {
  umid: 'toybox',
  device: 'stand-in',
  uuid: '00000000-0000-4000-8000-000000000001',
  platform: 4,
};

/** Answers that pages still wait for. */
let owed = 0;
export const owesAnswers = (): boolean => owed > 0;

/** The phone's plug-in `Device`: one answer per action that pages may send. */
export function createDevice(body: Body) {
  const { answers } = body;
  const spot = () => void showSpot(answers.spotSeconds);
  const actions: Record<string, Answer> = {
    getWebUrl: () => {
      const bundle = body.tellGame();
      if (!bundle) throw new Error('no game was chosen');
      return { bundle, url: '' };
    },
    showSpot: spot,
    showPauseSpot: spot,
    showResultSpot: spot,
    showH5spot: spot,
    showBanner,
    hideBanner,
    showReward: () => void showVideo(answers),
    getValue2: (key) =>
      ({ isAudit: answers.review, isOpenVideo: answers.video !== 'none' })[String(key)] ? '1' : '0',
    getHeader: () => JSON.stringify(HEADER),
    getLoginData: () => loginData(answers),
    getStatusInfo: switchesText,
    updateStatusInfo: (text) => readSwitches(String(text)),
    loadH5Url: (url) => body.openAddress(String(url)),
    loadLocationAdr: (location) => body.openAddress(String(location)),
    goBack: () => body.goBack(),
    vibrate: (milliseconds) => body.vibrate(Number(milliseconds)),
    setOrientation: (flag) => body.turn(Boolean(flag)),
    getDeviceInfo: () => `stand-in phone, ${navigator.userAgent}`,
  };

  return (
    action: string,
    args: unknown[],
    success: (value: unknown) => void,
    error: (reason: string) => void,
  ): void => {
    const answer = () => {
      try {
        if (!Object.hasOwn(actions, action)) throw new Error(`unknown action ${action}`);
        success(actions[action](...args) ?? 'OK');
      } catch (reason) {
        error((reason as Error).message);
      }
    };
    if (AT_ONCE.has(action)) answer();
    else {
      owed++;
      setTimeout(() => {
        answer();
        owed--;
      });
    }
  };
}
