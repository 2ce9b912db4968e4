/**
 * What a host needs to know of a game: one record per host on the page global `quvoAd`, put there by the scripts
 * under `sdkConfig/ad/`. Ids are lists of ad units, used in turn.
 */
export interface HostAdConfig {
  /** Rewarded videos, interstitials, banners. */
  awardid?: string[];
  spoid?: string[];
  bid?: string[];
  boxBanner?: string[];
  boxDrawer?: string[];
  boxPort?: string[];
  nativeBannerid?: string[];
  nativeid?: string[];
  template?: string[];
  spsid?: string[];
  nativeall?: string[];
  nativeplay?: string[];
  custom1?: string[];
  custom2?: string[];
  custom3?: string[];
  custom4?: string[];
  /** Registration number and owner, for the footer of the first screen. */
  ISBN?: string;
  ISBN_COM?: string;
  /** Minimum age, as it is to be read. */
  AGE?: string;
  /** Which of the three agreement texts. */
  protocoltype?: string | number;
  /** Code of the age badge, see `settings.ageAppropriate`. */
  ageAppropriate?: number;
  qqShareTitle?: string;
  qqShareImageUrl?: string;
  appId?: string;
  appid?: string;
  umaMiniAppKey?: string;
  geAccessToken?: string;
}

declare global {
  var quvoAd: Record<string, HostAdConfig> | undefined;
}
