/*
 * Hands the Huawei host empty ad id lists, its publisher, age settings and the share invitation.
 */
import { invitation } from '#deployment';
import { forHost, publishedBy } from '#sdk/platform/forHost';

forHost('huawei', {
  awardid: [],
  spoid: [],
  bid: [],
  nativeid: [],
  ...publishedBy(1),
  AGE: '7+',
  ageAppropriate: 5,
  qqShareTitle: invitation.title,
  qqShareImageUrl: invitation.picture,
  appId: '',
});
