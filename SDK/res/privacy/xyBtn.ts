import { Script } from '#engine';

/** A settings screen's button to one of the agreements. Not in the web view: the phone's hall has its own. */
export class xyBtn extends Script {
  /** 0 privacy policy, 1 user agreement. */
  type = 1;

  override onAwake(): void {
    const { owner } = this;
    const sdk = globalThis.quvoSdk;
    if (!sdk || sdk.isPure || sdk.isWebsub || !sdk.protocol_display) {
      Object.assign(owner, { visible: false, scaleX: 0, scaleY: 0 });
      return;
    }
    const name = this.type === 1 ? 'yhxy' : 'ysxy';
    Object.assign(owner, { name: `${name}Btn`, skin: `sdkRes/privacy/xy/${name}.png` });
    owner.on('click', () => sdk.AddPricyView(this.type));
  }
}
