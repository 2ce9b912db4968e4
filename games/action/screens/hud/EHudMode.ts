/** Pages of the HUD: what the player does now. */
export enum EHudMode {
  foot,
  /** A car or a horse. */
  drive,
  /** The world shows something; no controls. */
  cinematic,
  mecha,
  cattle,
}
