/** Turns what happens around the page into messages to the game. */
import '../lib/nativeEngine';

const tell = (method: string, value: unknown): void =>
  window.gameInstance?.sendMessage('H5Manager', method, value);

Object.assign(window, {
  /** The phone reports on a rewarded video. 2300 only says that it took the video over. */
  cpp_Calljs(type: unknown, flag: unknown): void {
    if (Number(type) === 2300) return;
    tell(flag === 1 ? 'RewardOutcomeSuccess' : 'RewardOutcomeFail', flag);
  },

  /** Called by the game itself. */
  _InitializeVisibilityHandler(): void {
    document.addEventListener('visibilitychange', () =>
      tell('OnVisibilityChange', document.visibilityState === 'visible' ? 1 : 0),
    );
    window.addEventListener('focus', () => tell('OnFocusChange', 1));
    window.addEventListener('blur', () => tell('OnFocusChange', 0));
  },
});
