import type { CallBack, IPlatform } from './IPlatform';
import { platformName } from './platformName';

/** Films the play and shares the film. Most hosts can't: they say so, and sharing fails. */
export class DefaultRecordManager {
  supportRecord = false;
  isRecording = false;
  isPausing = false;
  /** There is a film to be shared. */
  isRecordSuccess = false;

  constructor(private readonly adapter: Pick<IPlatform, 'platform'>) {}

  StartRecord(_onStart?: CallBack, _onOverTime?: CallBack): void {
    this.refuse();
  }
  StopRecord(_onStop?: CallBack): void {
    this.refuse();
  }
  Pause(_onPause?: CallBack): void {
    this.refuse();
  }
  Resume(_onResume?: CallBack): void {
    this.refuse();
  }
  RecordClip(_timeRange?: [before: number, after: number]): void {
    this.refuse();
  }
  /** One of the three is called. */
  ShareVideo(_onSuccess: CallBack, _onCancel: CallBack, onFailed: CallBack): void {
    onFailed?.();
  }

  private refuse(): void {
    console.log(`该平台${platformName(this.adapter.platform)}不支持录制视频`);
  }
}
