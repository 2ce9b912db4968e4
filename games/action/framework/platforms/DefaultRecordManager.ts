import type { CallBack } from './IPlatform';

const refuse = (): void => console.log('该平台不支持录制视频');

/** Films the play and shares the film. Most hosts can't: they say so, and sharing fails. */
export class DefaultRecordManager {
  supportRecord = false;
  isRecording = false;
  isPausing = false;
  /** There is a film to be shared. */
  isRecordSuccess = false;

  StartRecord(_onStart?: CallBack, _onOverTime?: CallBack): void {
    refuse();
  }
  StopRecord(_onStop?: CallBack): void {
    refuse();
  }
  Pause(_onPause?: CallBack): void {
    refuse();
  }
  Resume(_onResume?: CallBack): void {
    refuse();
  }
  RecordClip(_timeRange?: [before: number, after: number]): void {
    refuse();
  }
  /** One of the three is called. */
  ShareVideo(_onSuccess: CallBack, _onCancel: CallBack, onFailed: CallBack): void {
    onFailed?.();
  }
}
