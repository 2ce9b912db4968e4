/** What the context button does now; the pages of its look. */
export enum EDropOCar {
  canDrop,
  /** Held for a while, it drops the last weapon. */
  turnOff,
  canCar,
  carOff,
  canHorse,
  carOffHorse,
  canMecha,
  carOffMecha,
  CanFlyCattle,
  carOffFlyCattle,
}
