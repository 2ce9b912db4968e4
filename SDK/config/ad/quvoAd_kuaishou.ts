import { publishers } from '#deployment';
import { forHost } from '#sdk/platform/forHost';

const owner = publishers[0];

forHost('kuaishou', {
  awardid: [],
  spoid: [],
  bid: [],
  ISBN: owner.registration,
  ISBN_COM: owner.name,
  AGE: '8',
  protocoltype: '1',
  ageAppropriate: 1,
  appid: '',
});
