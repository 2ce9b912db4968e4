/** The script host's bridge script: page functions for the phone's actions, for pages that load it at run time. */
(() => {
  const exec = (success, action, args) =>
    window.hybrid.exec(success, (error) => console.log(`Error: ${error}`), 'Device', action, args);

  /** Their answers hold the device id and the login data, which stay out of the log. */
  const SECRET = ['getHeader', 'getLoginData'];

  /** Sends the action and gives back the answer if it came while the call ran, else the empty text. */
  const ask = (action, args) => {
    let answer = '';
    exec(
      (value) => {
        console.log(`Success: ${SECRET.includes(action) ? '(hidden)' : value}`);
        answer = value;
      },
      action,
      args,
    );
    return answer;
  };
  const sender =
    (action) =>
    (...args) =>
      exec((value) => console.log(`Success: ${value}`), action, args);
  const plain = (action) => () => sender(action)();

  Object.assign(window, {
    showSpot: plain('showSpot'),
    showPauseSpot: plain('showPauseSpot'),
    showResultSpot: plain('showResultSpot'),
    showBanner: plain('showBanner'),
    hideBanner: plain('hideBanner'),
    showReward: plain('showReward'),
    showH5spot: plain('showH5spot'),
    h5back: plain('goBack'),
    loadH5Url: (url) => sender('loadH5Url')(url),
    loadLocationAdr: (location) => sender('loadLocationAdr')(location),
    vibrate: (milliseconds) => sender('vibrate')(milliseconds),
    setOrientation: (flag) => sender('setOrientation')(flag),

    getValue2: (key) => ask('getValue2', [key]),
    getHeader: () => ask('getHeader', []),
    /** The call-back has run before the answer settles; callers rely on that order. */
    async getLoginData(callback) {
      const text = ask('getLoginData', []);
      callback(text);
      return text;
    },
    getStatusInfo: (callback) => callback(ask('getStatusInfo', [])),
    updateStatusInfo: (text) => sender('updateStatusInfo')(text),
  });
})();
