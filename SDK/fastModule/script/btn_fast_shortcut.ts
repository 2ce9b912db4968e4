import { Script } from '#engine';
import { PlatformFlags } from '../../constants';

const { tt, oppo, vivo, huawei, kuaishou } = PlatformFlags;

/** Put on a layout, it becomes the offer of a desktop icon; where there is nothing to offer it hides. */
export class btn_fast_shortcut extends Script {
  override async onAwake(): Promise<void> {
    const { owner } = this;
    const sdk = globalThis.quvoSdk;
    if (!sdk?.isPlatform(tt | oppo | vivo | huawei | kuaishou)) {
      owner.visible = false;
      return;
    }
    await sdk.addInstallShortcut({ node: owner });
    if (!owner.destroyed && !owner.numChildren) owner.visible = false;
  }
}
