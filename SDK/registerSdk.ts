import { registerClass, type Script } from '#engine';
import { btn_fast_shortcut } from './fastModule/script/btn_fast_shortcut';
import { btn_fast_sliderBar } from './fastModule/script/btn_fast_sliderBar';
import { fast_videoAd_icon } from './fastModule/script/fast_videoAd_icon';
import { FastCheckBox } from './fastModule/script/fastCheckBox';
import { FastWebSubReturnBtn } from './fastModule/script/fastWebSubReturnBtn';
import { NativeSpot } from './res/native/NativeSpot';
import { ageBtn } from './res/privacy/ageBtn';
import { fastISBN } from './res/privacy/fastISBN';
import { privacyPanel } from './res/privacy/privacyPanel';
import { Verified } from './res/privacy/verified';
import { vorlek_AgeAppropriate } from './res/privacy/vorlek_AgeAppropriate';
import { xieyiView } from './res/privacy/xieyiView';
import { xyBtn } from './res/privacy/xyBtn';
import { AdReceiveCheckBox } from './res/sdk/AdReceiveCheckBox';
import { AdGridChest } from './res/sdk/adGridChest/AdGridChest';
import { endRectangles } from './res/sdk/endRectangles';
import { endWheel } from './res/sdk/endWheel';
import { LuPingBtn } from './res/sdk/LuPingBtn';
import { SdkDebug } from './res/sdk/SdkDebug';
import { SdkDebugDev } from './res/sdk/SdkDebugDev';
import { Shortcut } from './res/sdk/Shortcut';
import { SliderBar } from './res/sdk/sliderBar/SliderBar';
import { SliderBarBtn } from './res/sdk/sliderBar/SliderBarBtn';
import { chooseVariant, type SdkGame } from './variant';

/** The keys by which prefabs and games' layouts ask for the SDK's scripts; each is also the file's path. */
const scripts: Record<string, new () => Script> = {
  'SDK/fastModule/script/btn_fast_shortcut': btn_fast_shortcut,
  'SDK/fastModule/script/btn_fast_sliderBar': btn_fast_sliderBar,
  'SDK/fastModule/script/fastCheckBox': FastCheckBox,
  'SDK/fastModule/script/fastWebSubReturnBtn': FastWebSubReturnBtn,
  'SDK/res/native/NativeSpot': NativeSpot,
  'SDK/res/privacy/ageBtn': ageBtn,
  'SDK/res/privacy/fastISBN': fastISBN,
  'SDK/res/privacy/privacyPanel': privacyPanel,
  'SDK/res/privacy/verified': Verified,
  'SDK/res/privacy/vorlek_AgeAppropriate': vorlek_AgeAppropriate,
  'SDK/res/privacy/xieyiView': xieyiView,
  'SDK/res/privacy/xyBtn': xyBtn,
  'SDK/res/sdk/AdReceiveCheckBox': AdReceiveCheckBox,
  'SDK/res/sdk/LuPingBtn': LuPingBtn,
  'SDK/res/sdk/SdkDebug': SdkDebug,
  'SDK/res/sdk/SdkDebugDev': SdkDebugDev,
  'SDK/res/sdk/Shortcut': Shortcut,
  'SDK/res/sdk/adGridChest/AdGridChest': AdGridChest,
  'SDK/res/sdk/endRectangles': endRectangles,
  'SDK/res/sdk/endWheel': endWheel,
  'SDK/res/sdk/sliderBar/SliderBar': SliderBar,
  'SDK/res/sdk/sliderBar/SliderBarBtn': SliderBarBtn,
};

/** Tells the engine of the SDK's scripts, and the SDK in which game it is. Call it before `init`. */
export function registerSdk(game: SdkGame): void {
  chooseVariant(game);
  for (const [key, script] of Object.entries(scripts)) registerClass(key, script);
  // Only the ball game's run screen has such a mark; elsewhere the key stays unknown.
  if (game === 'ball') registerClass('SDK/fastModule/script/fast_videoAd_icon', fast_videoAd_icon);
}
