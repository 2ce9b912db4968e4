import type { Node3, Vector3 } from '#engine';
import { ResUrl } from '../../framework/ui/ResUrl';
import { ZNRes } from '../../framework/ui/ZNRes';
import type { IPoliceBorn } from '../../world/entity/roles';
import { EEventScene } from '../../world/events/EEventScene';
import { MesManager } from '../../world/events/MesManager';
import { LevelProxy } from '../../world/rules/LevelProxy';
import { isPeaceful, RiskManager } from '../../world/rules/RiskManager';
import type { RiskVo } from '../../world/rules/RiskVo';
import { Game3d } from '../../world/scene/Game3d';
import { SceneManager } from '../../world/scene/SceneManager';
import { AudioManager } from '../../world/sound/AudioManager';
import { ESoundName } from '../../world/sound/ESoundName';
import { ArrivalScene } from './ArrivalScene';
import { Police } from './Police';

/** A police station: its garage lies in the ground, and sends out those who are after the deer. */
export class PoliceBorn implements IPoliceBorn {
  private node!: Node3;
  private arrival!: ArrivalScene;

  initDisplay(node: Node3): void {
    this.node = node;
    this.arrival = new ArrivalScene(node, (wave) => {
      void this.sendOut(wave);
      MesManager.instance.event3d(EEventScene.endViewPolice);
    });
  }

  /** Shows who comes, and sends them out. */
  async producePolice(): Promise<void> {
    const wave = RiskManager.instance.lastRiskVo;
    if (isPeaceful(LevelProxy.instance.nowLevelId()) || !wave || this.node.destroyed) return;
    Game3d.instance.comingPolices += wave.monsterVos.length;
    // One scene after the other: who is late comes without one.
    if (Game3d.instance.viewPoliceBorn) {
      void this.sendOut(wave);
      return;
    }
    MesManager.instance.event3d(EEventScene.startViewPolice);
    AudioManager.instance.playSound(ESoundName.policeBorn);
    Game3d.instance.viewPoliceBorn = true;
    await this.arrival.play(wave);
  }

  /** Ends the scene; nobody comes out any more. */
  stopAni(): void {
    this.arrival.dispose();
    Game3d.instance.viewPoliceBorn = false;
  }

  /** Sends the wave's officers out one by one, as their models are loaded. */
  private async sendOut(wave: RiskVo): Promise<void> {
    const game = Game3d.instance;
    const { gameScript } = game;
    const place: Vector3 = this.node.worldPosition;
    for (const [i, vo] of wave.monsterVos.entries()) {
      const url = ResUrl.prefab_url(vo.monsterConfig.prefabName);
      const node = url ? await ZNRes.LoadAndGet(url) : null;
      // Not into the next level.
      if (gameScript !== game.gameScript) {
        node?.destroy();
        return;
      }
      game.comingPolices--;
      this.openStage();
      if (!node) continue;
      SceneManager.instance.getNowScene()!.scene.add(node);
      const officer = game.getMonsterByType(vo.monsterConfig.type, node);
      if (!(officer instanceof Police)) continue;
      officer.bornInCenter(place, i, vo);
      game.polices.push(officer);
    }
    this.openStage();
  }

  /** Lets the fight go on once the arrival has been shown. */
  private openStage(): void {
    if (!Game3d.instance.viewPoliceBorn || this.arrival.isOn) return;
    Game3d.instance.viewPoliceBorn = false;
    AudioManager.instance.stopSound(ESoundName.policeBorn);
  }
}
