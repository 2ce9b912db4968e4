import { invitation, publishers } from '#deployment';
import { forHost } from '#sdk/platform/forHost';

const owner = publishers[0];

forHost('huawei', {
  awardid: [],
  spoid: [],
  bid: [],
  nativeid: [],
  ISBN: owner.registration,
  ISBN_COM: owner.name,
  AGE: '7+',
  protocoltype: '1',
  ageAppropriate: 5,
  qqShareTitle: invitation.title,
  qqShareImageUrl: invitation.picture,
  appId: '',
});
