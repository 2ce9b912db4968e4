import { type Node3, timer, type Vector3 } from '#engine';
import { ResUrl } from '../../framework/ui/ResUrl';
import { ZNRes } from '../../framework/ui/ZNRes';
import { MechaBorn } from '../../player/rides/MechaBorn';
import type { IPoliceBorn } from '../../world/entity/roles';
import { EEventScene } from '../../world/events/EEventScene';
import { MesManager } from '../../world/events/MesManager';
import { LevelProxy } from '../../world/rules/LevelProxy';
import { isPeaceful, RiskManager } from '../../world/rules/RiskManager';
import type { RiskVo } from '../../world/rules/RiskVo';
import { TaskManager } from '../../world/rules/TaskManager';
import { Game3d } from '../../world/scene/Game3d';
import { SceneManager } from '../../world/scene/SceneManager';
import { AudioManager } from '../../world/sound/AudioManager';
import { ESoundName } from '../../world/sound/ESoundName';
import { ArrivalScene } from './ArrivalScene';
import { Police } from './Police';

/** A police station: its garage lies in the ground, and sends out those who are after the deer. */
export class PoliceBorn implements IPoliceBorn {
  /** Waves that were called during a scene, their own or the mecha's, each with its station: one scene after the other. */
  private static waiting: (readonly [PoliceBorn, RiskVo])[] = [];
  private node!: Node3;
  private arrival!: ArrivalScene;

  initDisplay(node: Node3): void {
    this.node = node;
    MesManager.instance.on3d(EEventScene.endViewPolice, PoliceBorn, PoliceBorn.goOn);
    this.arrival = new ArrivalScene(node, (wave) => {
      MesManager.instance.event3d(EEventScene.endViewPolice);
      void this.sendOut(wave);
    });
  }

  /** Shows who comes, and sends them out. */
  async producePolice(): Promise<void> {
    const wave = RiskManager.instance.lastRiskVo;
    const isWon = TaskManager.instance.taskVo?.isDone; // shots that are still in the air may raise the wanted level
    if (isPeaceful(LevelProxy.instance.nowLevelId()) || isWon || !wave || this.node.destroyed) return;
    Game3d.instance.comingPolices += wave.monsterVos.length;
    PoliceBorn.waiting.push([this, wave]);
    await PoliceBorn.showNext();
  }

  private static async showNext(): Promise<void> {
    if (Game3d.instance.viewPoliceBorn || MechaBorn.isPlaying) return;
    const [station, wave] = PoliceBorn.waiting.shift() ?? [];
    if (station && wave) await station.show(wave);
  }

  /** A scene has ended: a tick later its camera has gone, too. */
  private static goOn(): void {
    timer.afterFrames(1, PoliceBorn, PoliceBorn.showNext);
  }

  private async show(wave: RiskVo): Promise<void> {
    MesManager.instance.event3d(EEventScene.startViewPolice);
    AudioManager.instance.playSound(ESoundName.policeBorn);
    Game3d.instance.viewPoliceBorn = true;
    await this.arrival.play(wave);
  }

  /** The level is over: ends the scene, and nobody comes out any more. */
  stopAni(): void {
    this.arrival.dispose();
    PoliceBorn.waiting = [];
    MesManager.instance.off3d(EEventScene.endViewPolice, PoliceBorn, PoliceBorn.goOn);
    Game3d.instance.viewPoliceBorn = false;
    AudioManager.instance.stopSound(ESoundName.policeBorn);
  }

  /** Sends the wave's officers out one by one, as their models are loaded. */
  private async sendOut(wave: RiskVo): Promise<void> {
    const game = Game3d.instance;
    const isSameLevel = game.rememberLevel();
    const place: Vector3 = this.node.worldPosition;
    for (const [i, vo] of wave.monsterVos.entries()) {
      const url = ResUrl.prefab_url(vo.monsterConfig.prefabName);
      const node = url ? await ZNRes.LoadAndGet(url) : null;
      if (!isSameLevel()) {
        node?.destroy();
        return;
      }
      game.comingPolices--;
      if (i === 0) this.resume();
      if (!node) continue;
      SceneManager.instance.getNowScene()!.scene.add(node);
      const officer = game.getMonsterByType(vo.monsterConfig.type, node);
      if (!(officer instanceof Police)) continue;
      officer.bornInCenter(place, i, vo);
      game.polices.push(officer);
    }
    if (wave.monsterVos.length === 0) this.resume();
  }

  /** The wave's first officer stands: the fight goes on, or the next scene begins. */
  private resume(): void {
    Game3d.instance.viewPoliceBorn = false;
    AudioManager.instance.stopSound(ESoundName.policeBorn);
    void PoliceBorn.showNext();
  }
}
