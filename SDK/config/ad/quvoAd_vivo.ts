import { forHost, publishedBy } from '#sdk/platform/forHost';

forHost('vivo', {
  awardid: [],
  spoid: [],
  bid: [],
  boxBanner: [],
  boxPort: [],
  template: [],
  ...publishedBy(1),
  AGE: '8',
  protocoltype: 1, // a number, on this host alone
  ageAppropriate: 1,
});
