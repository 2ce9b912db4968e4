import type { Answers } from './answers';
import { callPage } from './webView';

const screen = document.querySelector<HTMLElement>('#screen')!;
const wait = (seconds: number): Promise<void> => new Promise((done) => setTimeout(done, seconds * 1000));

/** What pages are told of a rewarded video. */
const VIDEO_BEGINS = 2300;
const VIDEO_IS_OVER = 2200;

/** Ends the ad that is on, if any. */
let endAd: (() => void) | undefined;
let videoPlays = false;
/** Settles when the last ad is gone, and the page has been told. */
let last: Promise<void> = Promise.resolve();

/** One is on, or its page has still to hear how it ended. */
export const isAdOn = (): boolean => videoPlays || endAd !== undefined;

/** Ads stop the game while they are on. One after the other, or the end of the first would start it under the second. */
function inTurn(ad: () => Promise<void>): Promise<void> {
  last = last.then(async () => {
    callPage('vorlek_cpp_Calljs_setMusic', false);
    await ad();
    callPage('vorlek_cpp_Calljs_setMusic', true);
  });
  return last;
}

/** Shows a rewarded video as `answers` says and tells the page how it went. One at a time. */
export async function showVideo(answers: Answers): Promise<void> {
  if (videoPlays || answers.video === 'silent') return;
  if (answers.video === 'none') {
    void tell('暂时没有视频，稍后再来');
    callPage('cpp_Calljs', VIDEO_IS_OVER, 0);
    return;
  }
  videoPlays = true;
  callPage('cpp_Calljs', VIDEO_BEGINS, 1);
  let watched = false;
  endAd?.();
  await inTurn(async () => {
    watched = await playVideo(answers.videoSeconds, answers.video === 'refused');
  });
  videoPlays = false;
  callPage('cpp_Calljs', VIDEO_IS_OVER, watched ? 1 : 0);
}

async function playVideo(seconds: number, leavesEarly: boolean): Promise<boolean> {
  const ad = add(`
    <div class="ad video" style="--length: ${seconds}s">
      <div class="ad-bar"><span class="ad-mark">广告</span><b></b><button class="close" aria-label="关闭">✕</button></div>
      <div class="trailer"><i></i><i></i><i></i><p>玩具盒</p><small>打开盒子，好玩的都在里面</small></div>
      <div class="ad-progress"><i></i></div>
    </div>`);
  const closed = untilClosed(ad);
  const label = ad.querySelector('b')!;
  const end = performance.now() + seconds * 1000;
  const countDown = () => {
    label.textContent = `${Math.max(1, Math.ceil((end - performance.now()) / 1000))} 秒后可领取奖励`;
  };
  countDown();
  const clock = setInterval(countDown, 250);
  const watched = await Promise.race([
    closed.then(() => false),
    wait(leavesEarly ? seconds / 2 : seconds).then(() => !leavesEarly),
  ]);
  clearInterval(clock);
  if (watched) {
    label.textContent = '奖励已到手';
    ad.classList.add('done');
    await Promise.race([closed, wait(Math.min(1.2, seconds / 4))]);
  }
  remove(ad);
  return watched;
}

/** Shows an interstitial until it is closed or its time is up. */
export async function showSpot(seconds: number): Promise<void> {
  if (endAd || !seconds) return;
  await inTurn(async () => {
    const ad = add(`
      <div class="ad spot">
        <div class="card">
          <button class="close" aria-label="关闭">✕</button>
          <div class="trailer"><i></i><i></i><i></i><p>新玩具到</p><small><span class="ad-mark">广告</span> 快去大厅看看</small></div>
        </div>
      </div>`);
    await Promise.race([wait(seconds), untilClosed(ad)]);
    remove(ad);
  });
}

function untilClosed(ad: HTMLElement): Promise<void> {
  return new Promise((done) => {
    endAd = done;
    ad.querySelector('button')!.onclick = () => done();
  });
}

function remove(ad: HTMLElement): void {
  ad.remove();
  endAd = undefined;
}

/** The game is left: its ads go with it. */
export function endAds(): void {
  endAd?.();
  hideBanner();
}

let banner: HTMLElement | undefined;
let bannerEnd: ReturnType<typeof setTimeout> | undefined;

/** A strip along the lower edge. It leaves by itself, so that it doesn't cover the game for good. */
export function showBanner(): void {
  banner ??= add(
    '<div class="banner"><span class="ad-mark">广告</span>玩具盒：每天都有新玩具<button class="close" aria-label="关闭">✕</button></div>',
  );
  banner.querySelector('button')!.onclick = hideBanner;
  clearTimeout(bannerEnd);
  bannerEnd = setTimeout(hideBanner, 10_000);
}

export function hideBanner(): void {
  banner?.remove();
  banner = undefined;
}

/** A short message over the screen. */
export async function tell(text: string): Promise<void> {
  const toast = add('<div class="toast"></div>');
  toast.textContent = text;
  await wait(1.8);
  toast.remove();
}

function add(markup: string): HTMLElement {
  screen.insertAdjacentHTML('beforeend', markup);
  return screen.lastElementChild as HTMLElement;
}
