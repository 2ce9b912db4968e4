/** The deer's clips. */
export enum EDeerAniName {
  dance = 'dance',
  run = 'run',
  walk = 'walk',
  idle = 'idle',
  att = 'att',
  jump = 'jump',
  fly = 'fly',
  land = 'land',
  beattacked = 'beattacked',
  /** Limp: on the long neck, thrown, lying. */
  Doll_1 = 'Doll_1',
  riding = 'riding',
  upMount_L = 'upMount_L',
  upMount_R = 'upMount_R',
  // Wild, on two legs
  bs = 'bs',
  bsIdle = 'bsIdle',
  bsRun = 'bsRun',
  bsJump = 'bsJump',
  bsFly = 'bsFly',
  bsAtt1 = 'bsAtt1',
  bsAtt2 = 'bsAtt2',
  bsAttSward = 'bsAttSward',
}
