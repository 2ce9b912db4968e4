import type { Answer, HostFunctions } from '#sdk';
import { DefaultRecordManager } from '../framework/platforms/DefaultRecordManager';
import { type CallBack, EPlatformType } from '../framework/platforms/IPlatform';
import { PackConst } from '../world/data/tables';

/** Seconds; then the app stops by itself. */
const LONGEST = 300;

/** Films the play. The app tells what really happens; only that counts. */
export class TTRecordManager extends DefaultRecordManager {
  override supportRecord = true;
  /** Where the last film lies. */
  videoSavePath = '';
  private readonly recorder: HostFunctions;
  private onStart: CallBack = null;
  private onOverTime: CallBack = null;
  private onStop: CallBack = null;
  private onPause: CallBack = null;
  private onResume: CallBack = null;

  constructor(private readonly host: HostFunctions) {
    super({ platform: EPlatformType.TT });
    this.recorder = host.getGameRecorderManager();
    this.recorder.onStart(() => {
      this.isRecording = true;
      this.isRecordSuccess = false;
      this.onStart?.();
    });
    this.recorder.onStop(({ videoPath }: Answer) => {
      this.videoSavePath = videoPath;
      this.isRecording = false;
      this.isPausing = false;
      this.isRecordSuccess = true;
      (this.onStop ?? this.onOverTime)?.();
    });
    this.recorder.onError((error: Answer) => {
      console.error('录制发生错误', error);
      this.isRecording = false;
      this.isPausing = false;
      this.isRecordSuccess = false;
    });
    this.recorder.onPause(() => {
      this.isPausing = true;
      this.onPause?.();
    });
    this.recorder.onResume(() => {
      this.isPausing = false;
      this.onResume?.();
    });
  }

  override StartRecord(onStart: CallBack = null, onOverTime: CallBack = null): void {
    this.onStart = onStart;
    this.onOverTime = onOverTime;
    this.onStop = null;
    this.recorder.start({ duration: LONGEST });
  }

  override StopRecord(onStop: CallBack = null): void {
    this.onStop = onStop;
    this.recorder.stop();
  }

  override Pause(onPause: CallBack = null): void {
    if (!this.isRecording) console.error('当前未开始录制,无法暂停录制');
    else if (this.isPausing) console.log('当前录制状态已暂停');
    else {
      this.onPause = onPause;
      this.recorder.pause();
    }
  }

  override Resume(onResume: CallBack = null): void {
    if (!this.isRecording) console.error('当前未开始录制,无法恢复录制');
    else if (!this.isPausing) console.log('当前录制状态正在进行中');
    else {
      this.onResume = onResume;
      this.recorder.resume();
    }
  }

  override RecordClip(timeRange?: [before: number, after: number]): void {
    if (!this.isRecording) console.error('当前未开始录制,无法记录精彩时刻');
    else if (this.isPausing) console.log('当前录制状态已暂停,无法记录精彩时刻');
    else this.recorder.recordClip(timeRange ? { timeRange } : {});
  }

  override ShareVideo(onSuccess: CallBack, onCancel: CallBack, onFailed: CallBack): void {
    if (!this.isRecordSuccess) {
      console.log('无视频可以分享');
      onFailed?.();
      return;
    }
    const { share_id: templateId, topics: videoTopics } = PackConst.data as Record<string, unknown>;
    this.host.shareAppMessage({
      channel: 'video',
      title: '',
      desc: '',
      imageUrl: '',
      query: '',
      templateId,
      extra: { videoPath: this.videoSavePath, videoTopics },
      success: () => onSuccess?.(),
      fail: () => onCancel?.(),
    });
  }
}
