import { ManicureRules } from '../ManicureRules';
import type { ManicureScene } from '../scene/ManicureScene';
import { BeautifyStage } from './BeautifyStage';
import { CutStage } from './CutStage';
import { Design } from './Design';
import { DrawStage } from './DrawStage';
import { MillStage } from './MillStage';
import type { Stage } from './Stage';
import { StencilStage } from './StencilStage';
import { SwearStage } from './SwearStage';

/** Who does the work of each stage, by its id. */
export function makeStages(scene: ManicureScene): Record<number, Stage> {
  const design = new Design(scene);
  return {
    [ManicureRules.State_Cut]: new CutStage(scene),
    [ManicureRules.State_Swear]: new SwearStage(scene),
    [ManicureRules.State_Mill]: new MillStage(scene),
    [ManicureRules.State_Draw]: new DrawStage(scene, design),
    [ManicureRules.State_Draw2]: new StencilStage(scene, design),
    [ManicureRules.State_Beautify]: new BeautifyStage(scene, design),
  };
}
