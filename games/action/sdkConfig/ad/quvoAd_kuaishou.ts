import { forHost, publishedBy } from '#sdk/platform/forHost';

forHost('kuaishou', {
  awardid: [],
  spoid: [],
  bid: [],
  ...publishedBy(2),
  AGE: '8',
  ageAppropriate: 1,
  appid: '',
});
