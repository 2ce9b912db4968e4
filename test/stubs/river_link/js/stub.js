/** Stands for the river game and its engine. */
window.rewards = 0;
window.playerEngine = {
  start(options) {
    window.started = options;
  },
};
