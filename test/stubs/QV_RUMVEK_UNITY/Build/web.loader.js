/** Stands for the native engine: reports progress, waits to be finished, records messages. */
window.messages = [];
window.createGameInstance = (_canvas, configuration, onProgress) => {
  window.configuration = configuration;
  onProgress(0.5);
  return new Promise((resolve, reject) => {
    window.fail = reject;
    window.finish = () =>
      resolve({
        sendMessage: (...message) => window.messages.push(message),
        setFullscreen: (isOn) => window.messages.push(['full screen', isOn]),
      });
  });
};
