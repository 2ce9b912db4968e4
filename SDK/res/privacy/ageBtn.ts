import { Script } from '#engine';
import { ageOf } from './ages';
import { openAgeNotice } from './vorlek_AgeAppropriate';

/** The badge that tells how old a player must be. Not in the web view. */
export class ageBtn extends Script {
  override onAwake(): void {
    const { owner } = this;
    const sdk = globalThis.quvoSdk;
    const isHere = sdk && !sdk.isPure && !sdk.isWebsub;
    if (isHere && !sdk.ageAppropriate) sdk.logInfo('服务器关闭适龄显示');
    const age = isHere ? ageOf(sdk.ageAppropriate) : 0;
    owner.visible = age > 0;
    if (!age) return;
    Object.assign(owner, { skin: `sdkRes/privacy/ageAppropriate/age${age}.png` });
    owner.on('click', openAgeNotice);
  }
}
