import type { LevelData } from '../../data/LevelData';
import { ManicureRules } from '../../ManicureRules';

interface NailWish {
  colour: number;
  pattern?: number;
  stencil?: number;
  charm?: number;
}

/** The five nails as they end when the customer gets all she wants. */
export function wishedNails({ GameState, Task, DrawAt = [], ChangeState }: LevelData): NailWish[] {
  const [colour] = Task;
  const designs = GameState.filter((stage) => stage >= ManicureRules.State_Draw);
  const look = (stage: number, number: number): NailWish => ({
    colour,
    ...(stage === ManicureRules.State_Draw && { pattern: number }),
    ...(stage === ManicureRules.State_Draw2 && { stencil: number }),
    ...(stage === ManicureRules.State_Beautify && { charm: number }),
  });
  return [1, 2, 3, 4, 5].map((finger) => {
    const own = DrawAt.indexOf(finger * 2);
    if (own >= 0) return look(designs[own], Task[own + 1]);
    // What was done last in that stage goes onto the others.
    const last = designs.lastIndexOf(ChangeState?.[finger - 1] ?? 0);
    return last < 0 ? { colour } : look(designs[last], Task[last + 1]);
  });
}
