/*
 * Registers empty ad id lists, publisher and age settings for Kuaishou.
 */
import { forHost, publishedBy } from '#sdk/platform/forHost';

forHost('kuaishou', {
  awardid: [],
  spoid: [],
  bid: [],
  ...publishedBy(1),
  AGE: '8',
  ageAppropriate: 1,
  appid: '',
});
