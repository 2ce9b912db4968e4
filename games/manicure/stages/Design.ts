import type { Node3 } from '#engine';
import { ManicureSession as S } from '../ManicureSession';
import { FULL_BAR } from '../scene/Hud';
import type { StageMachine } from './StageMachine';

/** The hand needs this long from one view to the next. */
const MOVE_MS = 1000;
/** A finished nail is looked at before the next one comes; meanwhile pen or sheet go away. */
const ADMIRE_MS = 650;

/**
 * What all stages that decorate single fingers share: one set of nails and tools for the whole level, the way from finger
 * to finger, and the results that others copy.
 */
export class Design {
  drawNode: Node3 | null = null;

  constructor(private readonly machine: StageMachine) {}

  /** The first decorated finger brings the nails; later ones find them there. */
  setUp(make: () => Node3): void {
    if (this.drawNode) return;
    this.drawNode = make();
    const all = this.drawNode.at(S.getNailNodeName('NailAll_'));
    this.machine.polish.dressNails(all);
    this.machine.curNailAll = all;
  }

  /** Child number of the nail in work: 2, 4, 6, 8 or 10. */
  get child(): number {
    return S._curData!.DrawAt![S.nCurFinger - 1];
  }

  /** Number of the finger, 1 to 5. */
  get finger(): number {
    return this.child / 2;
  }

  /** How each of them begins: the finger comes forward, then looks are offered. */
  firstStep(): void {
    if (S.nCurFinger > 1) this.switchFingeAni();
    else this.changeAni();
    const { mainLayer } = this.machine;
    this.machine.updateLvPoint();
    this.machine.setProgress(0);
    if (!mainLayer) return;
    mainLayer.RefreshList();
    this.machine.after(2 * MOVE_MS, () => this.machine.showMainList());
  }

  private changeAni(): void {
    this.machine.hideNails();
    if (this.machine.curNailAll) this.machine.curNailAll.active = true;
    S.playAnimations(this.machine.salon.camareNode, 'ShowAll');
    this.machine.moveHand('ShowAll');
    this.comeForward();
  }

  private switchFingeAni(): void {
    const before = S._curData!.DrawAt![S.nCurFinger - 2] / 2;
    S.playAnimations(this.machine.salon.camareNode, 'ShowBack');
    this.machine.moveHand(`ShowBack${before}`);
    this.comeForward();
  }

  private comeForward(): void {
    const { finger } = this;
    this.machine.after(MOVE_MS, () => {
      S.playAnimations(this.machine.salon.camareNode, 'Show');
      this.machine.moveHand(`Show${finger}`);
    });
  }

  /** This finger is done: on to the next one, or `ms` later to the end. */
  stepsOver(ms: number): void {
    this.machine.praise();
    S.nCurFinger++;
    S.nLookSelect = 0;
    S.nSteps = 1;
    S.bGameWin = false;
    const { mainLayer } = this.machine;
    this.machine.setProgress(FULL_BAR);
    mainLayer?.updateTask(false);
    mainLayer?.handSlip(false);
    mainLayer?.handSlip1(false);
    if (S.nCurFinger > S.nDrawLen) {
      this.machine.checkChange();
      this.machine.finishLevel(ms);
    } else this.machine.after(ADMIRE_MS, () => this.checkFingerState());
  }

  private checkFingerState(): void {
    S.nStateSteps++;
    S.nGameState = S._curData!.GameState[S.nStateSteps - 1];
    console.log('checkFingerState  nStateSteps = ', S.nStateSteps, '  玩法nGameState = ', S.nGameState);
    this.machine.stage?.nextFinger?.();
  }

  leave(): void {
    this.drawNode?.destroy();
    this.drawNode = null;
  }
}

/** Fingers that nobody worked on and that copy the last result of a stage. */
export function copying(state: number): number[] {
  const wanted = S._curData?.ChangeState ?? [];
  return wanted.flatMap((one, i) => (one === state && !S.findFinger((i + 1) * 2) ? [(i + 1) * 2] : []));
}
