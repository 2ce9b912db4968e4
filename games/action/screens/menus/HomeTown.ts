import { MathUtils, type Node3, stage, tween } from '#engine';
import type { UI_Main } from '../../framework/bindings/mainViews';
import { ResUrl } from '../../framework/ui/ResUrl';
import { ZNRes } from '../../framework/ui/ZNRes';
import { EPrefabName } from '../../world/data/enums';
import { GameData } from '../../world/data/GameData';
import { SkinProxy } from '../../world/rules/SkinProxy';
import { showParts } from '../../world/scene/deerSkin';
import { GlobalUnit } from '../../world/scene/GlobalUnit';
import type { Scene } from '../../world/scene/Scene';
import { SceneManager } from '../../world/scene/SceneManager';

const TOWN = 'town';
const EYE = { x: 1.2, y: 0.15, z: -50 };
/** Degrees upwards: the road below, the clock above. */
const PITCH = 8;
/** How far to both sides one sees, for each metre ahead. */
const WIDTH = 0.95;
/** What stands nearer would hide the street. */
const NEAREST = 4;
const DISTANCE = 130;
/** Before the camera, and as far to the left as the screen's shape allows: no button lies there. */
const DEER = { y: -0.82, ahead: 2.6, left: 0.56, turn: 196 };
/** Prefabs that belong to levels, and not to the street behind the menu. */
const LEFT_OUT =
  /^(wayPoint|task|police|mecha|Building_5|all|monster|deer$|Fly|Whale|Elephant|cattle|Mecha|dogBoss|Panda)/;
const FADE_MS = 500;

/** The real town behind the home screen, with the deer as it is dressed. Until it is there, a painted street is. */
export class HomeTown {
  private readonly scene: Scene;
  private open = true;
  private deer: Node3 | null = null;

  constructor(private readonly ui: UI_Main) {
    this.scene = SceneManager.instance.getPartOfScene(TOWN, (prefab, x, z) => {
      if (LEFT_OUT.test(prefab)) return false;
      const ahead = z - EYE.z;
      return prefab === EPrefabName.plane || prefab === EPrefabName.yuncai
        ? true
        : ahead > NEAREST && ahead < DISTANCE && Math.abs(x - EYE.x) < 8 + ahead * WIDTH;
    });
    void this.build();
  }

  close(): void {
    this.open = false;
    this.scene.clearScene();
    SceneManager.instance.initCamera(GlobalUnit.camera.node);
  }

  /** The painted deer and the real one. */
  showDeer(on: boolean): void {
    this.ui.m_hero.visible = on;
    if (this.deer) this.deer.active = on;
  }

  private async build(): Promise<void> {
    const row = SkinProxy.instance.byIdGetSkinData(GameData.instance.currentSkinId);
    const url = row && ResUrl.prefab_url(row.skinName);
    if (url) await ZNRes.LoadAsync(url);
    if (!this.open) return;
    const root = await this.scene.buildScene();
    if (!root || !this.open) return;
    this.look();
    if (url) this.placeDeer(root, url);
    tween(this.ui.m_bg, { alpha: 0 }, FADE_MS, { onDone: () => this.hidePainting() });
  }

  private look(): void {
    const { cameraControl, camera } = GlobalUnit;
    cameraControl.position.set(EYE.x, EYE.y, EYE.z);
    cameraControl.euler.set(0, 180, 0);
    camera.node.position.set(0, 0, 0);
    camera.node.euler.set(PITCH, 0, 0);
    camera.enabled = true;
  }

  private placeDeer(root: Node3, url: string): void {
    const deer = ZNRes.Get(url);
    if (!deer) return;
    const halfWidth = (Math.tan(MathUtils.degToRad(GlobalUnit.camera.fov / 2)) * stage.width) / stage.height;
    const x = EYE.x + halfWidth * DEER.ahead * DEER.left;
    root.add(deer).position.set(x, DEER.y, EYE.z + DEER.ahead);
    deer.euler.y = DEER.turn;
    showParts(deer);
    this.deer = deer;
  }

  private hidePainting(): void {
    if (!this.ui.destroyed) this.ui.m_bg.visible = false;
  }
}
