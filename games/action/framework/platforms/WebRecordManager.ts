import { DefaultRecordManager } from './DefaultRecordManager';
import type { CallBack } from './IPlatform';

/** Plays both outcomes for whoever builds a screen that shares: `supportRecord` chooses. */
export class WebRecordManager extends DefaultRecordManager {
  override ShareVideo(onSuccess: CallBack, _onCancel: CallBack, onFailed: CallBack): void {
    console.log(this.supportRecord ? '强制模拟成功' : '强制模拟失败');
    (this.supportRecord ? onSuccess : onFailed)?.();
  }
}
