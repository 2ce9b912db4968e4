/**
 * The plank game's ads. Every request goes two ways at once: to the phone, and to the web portal that the game was made
 * for. Whichever answers first pays the reward, and pays it once.
 */
import { portal as portalSettings } from '#deployment';
import { vu_Sdk } from '../lib/analyticsTable';
import type { hostedBridge } from '../lib/bridge';
import { connectPortal } from '../lib/portal';

type Callback = () => void;

interface Glue {
  /** Pays the last rewarded request that brought a call-back. */
  RAVO_success: Callback | null;
  /** Told when the phone's video was not watched to its end. */
  RAVO_failure: Callback | null;
  RAVO_preload: Callback | null;
}

const page = window as unknown as Glue & typeof hostedBridge;
const seconds = (): number => Math.floor(Date.now() / 1000);

/** Seconds between two interstitials of the portal. */
const interval = 30;
let ravo_s = seconds();
let kaip_num = 0;

const portal = connectPortal(portalSettings.portalClientName);
const pause = (): void => console.log('The ad starts playing, and the game should pause.');

const once = (work: unknown): Callback => {
  let done = false;
  return () => {
    if (done || typeof work !== 'function') return;
    done = true;
    work();
  };
};

/** `failure`: the page itself has no ad now; the phone may still show its own. `refused`: that one won't pay either. */
function RAVO_showRewardedVideoAd(success?: Callback, failure?: Callback, refused?: Callback): void {
  page.showReward();
  console.log('RAVO_showRewardedVideoAd:');
  const pay = once(success);
  const fail = once(failure);
  if (typeof success === 'function') {
    page.RAVO_success = pay;
    page.RAVO_failure = refused ?? null;
  }
  if (!portal.isReady()) {
    fail();
    return;
  }
  portal.showRewarded({
    before: pause,
    dismissed() {
      fail();
      vu_Sdk.ga(vu_Sdk.GAME_REWARD_DISMISSED);
    },
    viewed() {
      pay();
      vu_Sdk.ga(vu_Sdk.GAME_REWARD_VIEWED);
    },
    error(reason) {
      console.log(reason);
      fail();
    },
  });
}

function RAVO_showInterstitialAd(preload?: Callback, success?: Callback, failure?: Callback): void {
  page.showSpot();
  console.log('RAVO_showInterstitialAd:');
  const now = seconds();
  console.log(`interval time = ${now - ravo_s}`);
  if (now - ravo_s < interval) return;
  ravo_s = now;
  console.log('------------ad1----------------');
  if (!portal.isReady()) {
    failure?.();
    return;
  }
  vu_Sdk.ga(vu_Sdk.GAME_INTERSTITIALAD);
  portal.showInterstitial({
    before: preload,
    after: success,
    error(reason) {
      console.log(reason);
      failure?.();
    },
  });
}

/** The portal's interstitial at the start of the page; it gets four chances to be ready. */
function RAVO_showLoadAd(success?: Callback): void {
  console.log('RAVO_showLoadAd:');
  kaip_num++;
  if (portal.isReady())
    portal.showInterstitial({ before: pause, after: success, error: (reason) => console.log(reason) });
  else if (kaip_num < 4) setTimeout(() => RAVO_showLoadAd(success), 1500);
}

/**
 * The phone reports on a rewarded video. 2300 only says that it took the video over. After a refusal a reward may still
 * come: some phones turn a second request down while the first one's video is on its way.
 */
function cpp_Calljs(type: unknown, flag: unknown): void {
  if (Number(type) === 2300) return;
  const { RAVO_success: pay, RAVO_failure: refused } = page;
  page.RAVO_failure = null;
  if (Number(flag) !== 1) {
    refused?.();
    return;
  }
  page.RAVO_success = null;
  console.log(`RAVO_showRewardedVideoAd:${typeof pay}`);
  pay?.();
}

Object.assign(window, {
  RAVO_success: null,
  RAVO_failure: null,
  RAVO_preload: null,
  RAVO_showRewardedVideoAd,
  RAVO_showInterstitialAd,
  RAVO_showLoadAd,
  RAVO_loading_over: () => console.log('RAVO_loading_over'),
  cpp_Calljs,
  vu_Sdk,
});
RAVO_showLoadAd();
