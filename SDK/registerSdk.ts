import { registerClass, type Script } from '#engine';
import { fast_videoAd_icon } from './fastModule/script/fast_videoAd_icon';
import { FastCheckBox } from './fastModule/script/fastCheckBox';
import { FastWebSubReturnBtn } from './fastModule/script/fastWebSubReturnBtn';
import { ageBtn } from './res/privacy/ageBtn';
import { fastISBN } from './res/privacy/fastISBN';
import { privacyPanel } from './res/privacy/privacyPanel';
import { vorlek_AgeAppropriate } from './res/privacy/vorlek_AgeAppropriate';
import { xieyiView } from './res/privacy/xieyiView';
import { xyBtn } from './res/privacy/xyBtn';
import { AdReceiveCheckBox } from './res/sdk/AdReceiveCheckBox';
import { endRectangles } from './res/sdk/endRectangles';
import { endWheel } from './res/sdk/endWheel';
import { SdkDebug } from './res/sdk/SdkDebug';
import { SdkDebugDev } from './res/sdk/SdkDebugDev';
import { chooseVariant, type SdkGame } from './variant';

/** The keys by which prefabs and games' layouts ask for the SDK's scripts; each is also the file's path. */
const scripts: Record<string, new () => Script> = {
  'SDK/fastModule/script/fastCheckBox': FastCheckBox,
  'SDK/fastModule/script/fastWebSubReturnBtn': FastWebSubReturnBtn,
  'SDK/res/privacy/ageBtn': ageBtn,
  'SDK/res/privacy/fastISBN': fastISBN,
  'SDK/res/privacy/privacyPanel': privacyPanel,
  'SDK/res/privacy/vorlek_AgeAppropriate': vorlek_AgeAppropriate,
  'SDK/res/privacy/xieyiView': xieyiView,
  'SDK/res/privacy/xyBtn': xyBtn,
  'SDK/res/sdk/AdReceiveCheckBox': AdReceiveCheckBox,
  'SDK/res/sdk/SdkDebug': SdkDebug,
  'SDK/res/sdk/SdkDebugDev': SdkDebugDev,
  'SDK/res/sdk/endRectangles': endRectangles,
  'SDK/res/sdk/endWheel': endWheel,
};

/** Tells the engine of the SDK's scripts, and the SDK in which game it is. Call it before `init`. */
export function registerSdk(game: SdkGame): void {
  chooseVariant(game);
  for (const [key, script] of Object.entries(scripts)) registerClass(key, script);
  // Elsewhere the key stays unknown.
  if (game === 'ball' || game === 'action')
    registerClass('SDK/fastModule/script/fast_videoAd_icon', fast_videoAd_icon);
}
