import { type Camera, Image, loader, type Point, timer, type Vector3 } from '#engine';
import { facade } from '../facade';
import type { AudioInfo } from '../members/hall';

export type { AudioInfo };

const HAND = 'res/atlas/sdkRes/sdk/hand.atlas';
const HAND_FRAMES = 4;
const HAND_FRAME_MS = 200;

/** How games share the hall's music, sound and vibration switches, and a helper for hosts with sub-packages. */
export class PlatformT {
  /** The hall has answered; from then on games keep their own switches and only write them. */
  static loaded = false;
  /** For developers: answers "all off" without asking. */
  static isGetDataTest = false;
  static audioInfo: AudioInfo | undefined;

  /** Calls back with the hall's switches, or with nothing. May never call back: don't let a screen wait for it. */
  static async geth5Data(onComplete?: (info?: AudioInfo) => void): Promise<void> {
    if (PlatformT.isGetDataTest) {
      console.log('h5-获取大厅信息测试');
      return onComplete?.({ music: false, sound: false, vibrate: false });
    }
    if (PlatformT.loaded) return onComplete?.();
    const info = await facade.getStatusInfo();
    if (info) {
      PlatformT.loaded = true;
      // What the player has switched here meanwhile stands.
      PlatformT.audioInfo ??= info;
    }
    onComplete?.(PlatformT.audioInfo);
  }

  static updateH5Data(music: boolean, sound: boolean, vibrate: boolean): void {
    PlatformT.audioInfo = { music, sound, vibrate };
    facade.updateStatusInfo(JSON.stringify(PlatformT.audioInfo));
  }

  /** A finger that taps for ever, to be put where the player should tap. */
  static async handAni(): Promise<Image> {
    await loader.load(HAND);
    const hand = new Image();
    let frame = 0;
    const next = (): void => {
      frame = (frame % HAND_FRAMES) + 1;
      hand.skin = `sdkRes/sdk/hand/img_hand_${frame}.png`;
    };
    next();
    timer.loop(HAND_FRAME_MS, hand, next);
    return hand;
  }

  /** Where a place of a 3D world appears on the stage; one behind the camera comes out mirrored at the corner. */
  static WorldPosToScreen(camera: Camera, position: Vector3): Point {
    const { x, y, behind } = camera.toStage(position);
    return behind ? { x: -x, y: -y } : { x, y };
  }

  /** Mini-game hosts load parts of a game on demand; in the app everything is there. */
  static LoadSubPKG(name: string, progress?: (fraction: number) => void): Promise<void> {
    const { ks, qg, wx, hbs } = globalThis as unknown as Record<string, SubPackageHost | undefined>;
    const host = ks ?? qg ?? wx;
    if (!host) return Promise.resolve();
    return new Promise((resolve, reject) => {
      const task = host.loadSubpackage({
        [hbs ? 'subpackage' : 'name']: name,
        success: (answer: unknown) => {
          console.log('分包', name, '加载成功', answer);
          resolve();
        },
        fail: (error: unknown) => {
          console.log('分包', name, '加载失败', JSON.stringify(error));
          reject(error);
        },
      });
      if (progress)
        task.onProgressUpdate((state) => progress(state.totalBytesWritten / state.totalBytesExpectedToWrite));
    });
  }
}

interface SubPackageHost {
  loadSubpackage(options: object): {
    onProgressUpdate(
      call: (state: { totalBytesWritten: number; totalBytesExpectedToWrite: number }) => void,
    ): void;
  };
}
