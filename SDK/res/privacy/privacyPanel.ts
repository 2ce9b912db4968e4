import { Script, storage } from '#engine';
import { PlatformFlags } from '../../constants';
import { SdkNativeUtils } from '../../core/SdkNativeUtils';
import { fillParent, shield } from '../../core/shield';
import { facade } from '../../facade';
import { openAgreement } from './xieyiView';

/** 1 while consent is still to be asked, 0 once it was given. */
export const CONSENT_KEY = 'vorlek_needShowOk';
const COUNTDOWN_SECONDS = 5;

/** Asks the player to agree to the privacy policy and the user agreement. */
export class privacyPanel extends Script {
  /** Goes on with the start-up once the player has agreed. */
  okCallBack?: () => void;
  private isEnd = false;

  override onAwake(): void {
    const { owner } = this;
    fillParent(owner);
    shield(owner);
    owner.find('privacy')?.on('click', () => this.read(0));
    owner.find('user')?.on('click', () => this.read(1));
    owner.find('ok')?.on('click', this.agree, this);
    owner.find('ret')?.on('click', this.refuse, this);
  }

  private read(type: number): void {
    // Inside the panel, so that it lies above it and closes with it.
    if (!SdkNativeUtils.isNative) openAgreement(type, this.owner);
  }

  private agree(): void {
    storage.set(CONSENT_KEY, '0');
    this.okCallBack?.();
    this.owner.destroy();
  }

  private refuse(): void {
    if (facade.isProtocol !== 0) this.agree();
    else if (facade.isPlatform(PlatformFlags.qq)) facade.quitGame();
    else if (!this.isEnd) {
      this.isEnd = true;
      this.count(COUNTDOWN_SECONDS);
    }
  }

  /** On the page's own clock: the phone may have paused the game's. */
  private count(seconds: number): void {
    if (!this.owner) return;
    Object.assign(this.owner.find('time') ?? {}, { text: `（${seconds}）` });
    if (seconds === 0) facade.quitGame();
    else setTimeout(() => this.count(seconds - 1), 1000);
  }
}
