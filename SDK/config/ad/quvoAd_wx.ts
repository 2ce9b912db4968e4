/*
 * Registers empty ad id lists and an empty appid for `wx`.
 */
import { forHost } from '#sdk/platform/forHost';

forHost('wx', {
  awardid: [],
  spoid: [],
  bid: [],
  template: [],
  appid: '',
});
