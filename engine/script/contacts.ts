import type { ScriptHost } from './ScriptHost';

/** What scripts are told of when things touch. Physics hands over its own, richer `Collider` and `Contact`. */
export interface ColliderFace {
  readonly node: ScriptHost;
}

export interface ContactFace {
  readonly node: ScriptHost;
  readonly collider: ColliderFace;
}
