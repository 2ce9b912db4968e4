import { sound } from '#engine';
import { AdSceneKind } from '../../platform/kinds';
import { AudioVibrateManager } from '../../sound/AudioVibrateManager';

type AdPlaces = Record<'ads1' | 'ads2' | 'ads3' | 'ads4' | 'ads5', number>;

/** The result screen's way to its reward. There is no advertisement behind it: who asks is served at once. */
export class VideoHelper {
  private static own: VideoHelper | null = null;
  static get Ins(): VideoHelper {
    VideoHelper.own ??= new VideoHelper();
    return VideoHelper.own;
  }

  /** The music stays off afterwards. */
  playVideo(_tip: string, onDone: () => void): void {
    const { muteEffects } = sound;
    sound.muteEffects = true;
    AudioVibrateManager.inst.stopMusic();
    sound.muteEffects = muteEffects;
    onDone();
  }

  /** For hosts with advertisements of their own; the app has none. */
  playVideoEx(): void {}
  showCustomAd(): void {}
  hideCustomAd(): void {}

  /** Places of a screen's own advertisements; -1 = none. */
  getCustomAdPosIndex(kind: AdSceneKind): AdPlaces {
    const none: AdPlaces = { ads1: -1, ads2: -1, ads3: -1, ads4: -1, ads5: -1 };
    const places: Partial<Record<AdSceneKind, Partial<AdPlaces>>> = {
      [AdSceneKind.SCENE_START]: { ads5: 4 },
      [AdSceneKind.SCENE_CRAZYTAP]: { ads1: 5 },
      [AdSceneKind.SCENE_RESULT]: { ads1: 7 },
      [AdSceneKind.SCENE_FULLSCREEN]: { ads1: 6 },
    };
    return { ...none, ...places[kind] };
  }
}
