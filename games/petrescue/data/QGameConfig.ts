import { QGameData } from '../core/QGameData';
import * as limits from './limits';
import {
  chestChances,
  dicPlatformDistanceCfg,
  dicPlatformScaleCfg,
  indexByChance,
  type PetSteps,
  petSteps,
  rowOfStep,
  type StepRow,
} from './stepTables';

type DialRow = readonly [kind: number, count: number, chance: number];

/** Pace, difficulty and rewards, and the draws from their tables. Nothing here changes but the pity for missed pets. */
export class QGameConfig {
  static readonly GameVersion = 10038;
  static readonly RecoveryStepCount = limits.RecoveryStepCount;
  static readonly MaxMainLotteryCount = limits.MaxMainLotteryCount;
  static readonly MaxPetCount = limits.MaxPetCount;
  static readonly RealMaxPetCount = limits.RealMaxPetCount;
  static readonly MaxPlayerCount = limits.MaxPlayerCount;

  /** Units per second. */
  static readonly PlayerMoveSpeed = 4.2;
  static readonly PetFollowSpeed = 4.2;
  static readonly MinPlankStretchSpeed = 3.2;
  static readonly MaxPlankStretchSpeed = 6.4;
  /** Seconds of a turn. */
  static readonly PlayerJumpTime = 0.25;
  /** The camera shows twice the gap and this. */
  static readonly CameraSizeOffset = 2.5;

  /** Rescue order → model. */
  static readonly ListPetModelIndex = [10, 11, 1, 2, 6, 0, 7, 9, 3, 5, 8, 4];
  static readonly ListPlayerModelIndex = [0, 1, 2, 3, 4, 5, 6, 7];
  /** By character. Nothing asks for them. */
  static readonly listUnlockRoleCfg = [1000, 2000, 4000, 6000, 8000, 10000, 15000, 20000];
  static readonly listPlatformSize = [2, 1.7, 1.2];
  static readonly listDistance = [4, 5, 6, 8, 10];

  /** Kinds: 0 ruler, 1 saw, 2 hammer, 3 character. */
  static readonly dialDataCfg: Readonly<Record<number, readonly DialRow[]>> = {
    1: [
      [0, 2, 0.2],
      [1, 1, 0.34],
      [2, 1, 0.34],
      [3, 1, 0.1],
      [1, 2, 0.01],
      [2, 2, 0.01],
    ],
  };

  private static dicPlatformChestCfg: readonly StepRow[] = chestChances.other;
  private static dicUnlockPetCfg: PetSteps = petSteps.other;
  /** Grows with every pet that did not come where it might have. */
  private static getPetRateFixCount = 0;

  /** Chooses the tables once share mode is known. */
  static initData(): void {
    const mode = QGameData.instance.openShare ? 'share' : 'other';
    QGameConfig.dicPlatformChestCfg = chestChances[mode];
    QGameConfig.dicUnlockPetCfg = petSteps[mode];
  }

  static GetPlankSpeedByStep(step: number): number {
    return Math.min(QGameConfig.MinPlankStretchSpeed + 0.01 * step, QGameConfig.MaxPlankStretchSpeed);
  }

  /** One draw decides both, so that small platforms come with wide gaps. */
  static getNewPlatformParam(step: number): [sizeIndex: number, gap: number] {
    const draw = Math.random();
    const size = QGameConfig.getIndexByStep(dicPlatformScaleCfg, draw, step);
    const gap = QGameConfig.getIndexByStep(dicPlatformDistanceCfg, draw, step);
    return [size, QGameConfig.listDistance[gap]];
  }

  static getIndexByStep(table: readonly StepRow[], draw: number, step: number): number {
    return indexByChance(rowOfStep(table, step), draw);
  }

  static getIndexByDial(key: number): number {
    const rows = QGameConfig.dialDataCfg[key] ?? [];
    return indexByChance(
      rows.map(([, , chance]) => chance),
      Math.random(),
    );
  }

  /** First value 1: the platform of this step gets a chest. */
  static getBoxByStep(step: number): number[] {
    const data = QGameData.instance;
    if (data.lastBoxStep !== 0 && step - data.lastBoxStep <= 5) return [0, 0, 0];
    const rich = data.propCount[1] + data.propCount[2] > 10;
    const factor = rich || data.highScore <= 5 ? 0.5 : 1;
    const [chance = 0] = rowOfStep(QGameConfig.dicPlatformChestCfg, step);
    if (Math.random() > chance * factor) return [0, 0, 0];
    data.lastBoxStep = step;
    return [1, 0, 0];
  }

  /** The pet to cage on the platform of this step, in rescue order, or -1. */
  static getLockedPetIndexByStep(step: number): number {
    const row = QGameConfig.dicUnlockPetCfg[step];
    if (!row) return -1;
    const [chance, pet] = row;
    const caged = QGameData.instance.listPetState[pet] === 0;
    const pity = QGameConfig.isNeedFixPet(step);
    const raised = pity ? chance + 0.35 * QGameConfig.getPetRateFixCount : chance;
    if (Math.random() > raised) {
      if (pity && caged) QGameConfig.getPetRateFixCount++;
      return -1;
    }
    if (!caged) return -1;
    if (pity) QGameConfig.getPetRateFixCount = 0;
    return pet;
  }

  static isNeedFixPet(step: number): boolean {
    return step === 20 || step === 40 || step === 60;
  }

  static getPlayerResIndex(index: number): number {
    return QGameConfig.ListPlayerModelIndex[index];
  }

  static getPetResIndex(index: number): number {
    return QGameConfig.ListPetModelIndex[index];
  }
}
