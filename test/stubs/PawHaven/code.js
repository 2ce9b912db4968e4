/** Stands for the plank game: one button that asks for a rewarded video. */
window.rewards = 0;
document.body.insertAdjacentHTML('beforeend', '<button id="video">video</button>');
document.querySelector('#video').onclick = () =>
  RAVO_showRewardedVideoAd(
    () => window.rewards++,
    () => {},
  );
