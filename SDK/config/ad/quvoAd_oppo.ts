/*
 * Registers the OPPO host's empty ad and box id lists, its publisher, age settings and share
 * invitation.
 */
import { invitation } from '#deployment';
import { forHost, publishedBy } from '#sdk/platform/forHost';

forHost('oppo', {
  awardid: [],
  bid: [],
  boxBanner: [],
  boxDrawer: [],
  boxPort: [],
  template: [],
  ...publishedBy(3),
  AGE: '8',
  ageAppropriate: 1,
  qqShareTitle: invitation.title,
  qqShareImageUrl: invitation.picture,
});
