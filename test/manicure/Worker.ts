import { ManicureSession as S } from '../../games/manicure/ManicureSession';
import { PIXELS_PER_METRE } from '../../games/manicure/stages/toolReach';

/** How a worker touches the table: as the layer over the hand does it. */
interface Touching {
  press(): void;
  /** In pixels of the stage. */
  drag(dx: number, dy: number): void;
  release(): void;
  /** Takes a look from the list, by number. */
  pick(number: number): void;
}

/** Does at every tick what the present stage asks for, as a player would who knows the game. */
export class Worker {
  private down = false;
  private time = 0;
  private listOpen = false;

  constructor(private readonly hand: Touching) {}

  /** The looks are offered. */
  offer(): void {
    this.listOpen = true;
  }

  tick(): void {
    if (!S.bStart) return;
    this.time++;
    if (this.listOpen) {
      this.listOpen = false;
      this.lift();
      this.hand.pick(S._curData!.Task[S.nGameState === 2 ? 0 : S.nCurFinger]);
      return;
    }
    if (!this.busy) {
      this.lift();
      return;
    }
    if (!S.bMouseMoving) this.down = false; // the stage has taken its hand away
    if (!this.down) {
      this.down = true;
      this.hand.press();
      return;
    }
    this.move();
  }

  private get busy(): boolean {
    const { nGameState: stage, nSteps: step } = S;
    if (stage === 1 || stage === 4) return step === 1 && !!S.curTool?.active && !S.bDrawed;
    if (stage === 3) return step === 3 || step === 4 || step === 6;
    if (stage === 5) return step === 3 && !S.bDrawed;
    return step === 3;
  }

  /** Brush and file are rubbed up and down. Others go to and fro over the nail, from the tip down, and are brought back when they stray. */
  private move(): void {
    const tool = S.curTool;
    if (S.nGameState === 5) this.hand.drag(0, 6);
    else if (S.nGameState === 2 || S.nGameState === 3) this.hand.drag(0, this.time % 20 < 10 ? 24 : -24);
    else if (tool && (S.nGameState === 1 || S.nGameState === 4)) {
      const [x0, x1, z0, z1] =
        S.nGameState === 1 ? [-0.055, 0.012, 0.262, 0.38] : [0.03, 0.066, 0.262, 0.356];
      const row = Math.floor(this.time / 10) % 24;
      const share = (this.time % 10) / 9;
      const x = x0 + (x1 - x0) * (row % 2 ? 1 - share : share);
      const z = z0 + ((z1 - z0) * row) / 23;
      this.hand.drag((x - tool.position.x) * PIXELS_PER_METRE, (z - tool.position.z) * PIXELS_PER_METRE);
    }
  }

  private lift(): void {
    if (this.down) this.hand.release();
    this.down = false;
  }
}
