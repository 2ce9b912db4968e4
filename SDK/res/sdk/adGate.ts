import { SdkUser } from '../../ads/SdkUser';
import { facade } from '../../facade';

/** May a reward widget offer its video form to this player at all? The widget's own switch comes on top. */
export function canOfferVideo(): boolean {
  if (!SdkUser.isPromoteUser() && !facade.adControlsShow) {
    facade.logInfo('非广告用户, adControlsShow: ', facade.adControlsShow);
    return false;
  }
  return !facade.isShenhe() && facade.isStrengthen();
}

/** The check boxes' switch: a record without it leaves them open. */
export const canOfferCheckBox = (): boolean =>
  canOfferVideo() && (facade.adReceiveCheckBox.showBox === undefined || !!facade.adReceiveCheckBox.showBox);
