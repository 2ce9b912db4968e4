import { invitation, publishers } from '#deployment';
import { forHost } from '#sdk/platform/forHost';

const owner = publishers[2];

forHost('oppo', {
  awardid: [],
  bid: [],
  boxBanner: [],
  boxDrawer: [],
  boxPort: [],
  template: [],
  ISBN: owner.registration,
  ISBN_COM: owner.name,
  AGE: '8',
  protocoltype: '3',
  ageAppropriate: 1,
  qqShareTitle: invitation.title,
  qqShareImageUrl: invitation.picture,
});
