/*
 * Registers empty ad id lists, publisher, age settings and the share invitation for this host.
 */
import { invitation } from '#deployment';
import { forHost, publishedBy } from '#sdk/platform/forHost';

forHost('tt', {
  awardid: [],
  spoid: [],
  bid: [],
  template: [],
  ...publishedBy(1),
  AGE: '8',
  ageAppropriate: 1,
  qqShareTitle: invitation.title,
  qqShareImageUrl: invitation.picture,
  umaMiniAppKey: '',
});
