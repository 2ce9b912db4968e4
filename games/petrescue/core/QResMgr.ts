import { FOR_SURE, loader } from '#engine';
import { QSceneMgr } from '../scenery/QSceneMgr';
import { layoutFile } from './QBaseUI';
import { QEventMgr } from './QEventMgr';
import { QEventType } from './QEventType';

/** What the loading screen itself needs. */
const FIRST = ['res/atlas/loading.atlas', 'res/texture/loading_bg.png', layoutFile('LoadingViewUI')];

const BATCH = [
  'res/atlas/ui.atlas',
  'res/atlas/uiTwo.atlas',
  'res/atlas/icon.atlas',
  'res/atlas/cloud.atlas',
  'res/font/font_num_5.fnt',
  'res/font/font_num_4.fnt',
  'res/texture/bg.png',
  ...[
    'BgViewUI',
    'MainViewUI',
    'GameViewUI',
    'dialDialogUI',
    'GetPetTipsViewUI',
    'GongXiDialogUI',
    'UnlockPropViewUI',
    'UsePropDialogUI',
    'UnlockRoleDialogUI',
    'RemindTipsUI',
    'PetViewUI',
    'RoleViewUI',
    'ResultHighViewUI',
    'RankViewUI',
  ].map(layoutFile),
];

/** The 3D scene's share of the loading bar. */
const SCENE_SHARE = 0.3;

/** Fetches everything in three stages, and says when each is done. */
export class QResMgr {
  private static own: QResMgr | null = null;
  static get instance(): QResMgr {
    QResMgr.own ??= new QResMgr();
    return QResMgr.own;
  }

  /** Stages that are done. */
  loadingCount = 0;
  isLoadError = false;

  /** Nothing can be shown without these, so there is no giving up. */
  async loadLoadingRes(): Promise<void> {
    loader.setAtlases((await loader.load('fileconfig.json', FOR_SURE))!);
    await loader.load(FIRST, FOR_SURE);
    this.finishStage();
  }

  /** Also the retry: what has arrived before is not fetched again. */
  async loadRes(): Promise<void> {
    const progress = { scene: 0, batch: 0 };
    const follow = (part: keyof typeof progress) => (fraction: number) => {
      progress[part] = fraction;
      this.tellProgress(progress.scene * SCENE_SHARE + progress.batch * (1 - SCENE_SHARE));
    };
    this.isLoadError = false;
    const [scene, batch] = await Promise.all([
      loader.load(QSceneMgr.instance.scenePath, { onProgress: follow('scene') }),
      loader.load(BATCH, { onProgress: follow('batch') }),
    ]);
    if (!scene || batch.includes(null)) {
      this.isLoadError = true;
      QEventMgr.instance.sendEvent(QEventType.LOAD_RES_ERROR);
      return;
    }
    this.finishStage();
    await QSceneMgr.instance.loadScene();
    this.finishStage();
  }

  private tellProgress(fraction: number): void {
    if (!this.isLoadError) QEventMgr.instance.sendEvent(QEventType.UPDATE_RES_LOADING_PROGRESS, fraction);
  }

  private finishStage(): void {
    this.loadingCount++;
    QEventMgr.instance.sendEvent(QEventType.RES_LOAD_FINISHED, this.loadingCount);
  }
}
