import { EDeerForm, ELifeState } from '../../world/data/enums';
import { EDeerAniName as Ani } from './EDeerAniName';

const WILD: Partial<Record<ELifeState, Ani>> = {
  [ELifeState.att]: Ani.bsAtt1,
  [ELifeState.run]: Ani.bsRun,
  [ELifeState.walk]: Ani.bsRun,
  [ELifeState.idle]: Ani.bsIdle,
  [ELifeState.jump]: Ani.bsJump,
  [ELifeState.atted]: Ani.bsIdle,
};
/** Guns shoot by themselves: whoever carries them stands, walks and runs as ever. */
const ARMED: Partial<Record<ELifeState, Ani>> = {
  [ELifeState.idleAtt]: Ani.idle,
  [ELifeState.walkAtt]: Ani.walk,
  [ELifeState.runAtt]: Ani.run,
};

/** The clip for what the deer does; most states are named as their clip. */
export function clipOf(state: ELifeState, form: EDeerForm, armed: boolean, sword: boolean): string {
  if (form === EDeerForm.Crazy)
    return state === ELifeState.att && sword ? Ani.bsAttSward : (WILD[state] ?? state);
  if (state === ELifeState.atted) return Ani.beattacked;
  return (armed && ARMED[state]) || state;
}
