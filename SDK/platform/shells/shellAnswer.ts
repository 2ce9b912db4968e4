import { VideoAdState } from '../../constants';
import { SdkNativeUtils } from '../../core/SdkNativeUtils';
import { facade } from '../../facade';

/** A native shell's word on a video goes to whoever waits for it, once. `paid` is what a payment is told. */
export function passOn(isEarned: boolean, paid: number): void {
  const { androidPayCallBack: pay, androidPlayVDCallBack: video } = SdkNativeUtils;
  SdkNativeUtils.androidPayCallBack = null;
  SdkNativeUtils.androidPlayVDCallBack = null;
  if (isEarned) pay?.(paid);
  const state = isEarned ? VideoAdState.complete : VideoAdState.uncomplete;
  if (video) video(state);
  else facade.sdk?.videoResolver(state); // it may be owed
}
