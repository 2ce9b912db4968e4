import { invitation, publishers } from '#deployment';
import { forHost } from '#sdk/platform/forHost';

const owner = publishers[0];

forHost('tt', {
  awardid: [],
  spoid: [],
  bid: [],
  template: [],
  ISBN: owner.registration,
  ISBN_COM: owner.name,
  AGE: '8',
  protocoltype: '1',
  ageAppropriate: 1,
  qqShareTitle: invitation.title,
  qqShareImageUrl: invitation.picture,
  umaMiniAppKey: '',
});
