/** For hosts whose vibration isn't ours. */
export class DefaultDevice {
  Vibrate(isLong: boolean): void {
    console.log('调用震动', isLong);
  }
}
