import { ManicureRules } from '../ManicureRules';
import { BeautifyStage } from './BeautifyStage';
import { CutStage } from './CutStage';
import { Design } from './Design';
import { DrawStage } from './DrawStage';
import { MillStage } from './MillStage';
import type { Stage } from './Stage';
import type { StageMachine } from './StageMachine';
import { StencilStage } from './StencilStage';
import { SwearStage } from './SwearStage';

/** Who does the work of each stage, by its id. */
export function makeStages(machine: StageMachine): Record<number, Stage> {
  const design = new Design(machine);
  return {
    [ManicureRules.State_Cut]: new CutStage(machine),
    [ManicureRules.State_Swear]: new SwearStage(machine),
    [ManicureRules.State_Mill]: new MillStage(machine),
    [ManicureRules.State_Draw]: new DrawStage(machine, design),
    [ManicureRules.State_Draw2]: new StencilStage(machine, design),
    [ManicureRules.State_Beautify]: new BeautifyStage(machine, design),
  };
}
