import { storage, timer } from '#engine';
import { EPlatformType, type IPlatform } from './IPlatform';

const LOGIN_MS = 500;

/** A plain web page, as the app's web view is: nobody logs in. */
export class DefaultPlatform implements IPlatform {
  readonly platform = EPlatformType.Web;
  readonly safeArea = null;
  readonly loginState = { isLogin: false, code: null };
  onLoginEnd: (() => void) | null = null;

  Init(): void {
    timer.once(LOGIN_MS, this, this._FakeLoginEnd);
  }

  GetFromAppId(): string | null {
    return null;
  }

  RecordEvent(eventId: string, param: object | null = null): void {
    console.log('记录事件', eventId, param);
  }

  GetStorage(key: string): string | null {
    return storage.get(key);
  }

  SetStorage(key: string, data: string): void {
    storage.set(key, data);
  }

  private _FakeLoginEnd(): void {
    this.onLoginEnd?.();
  }
}
