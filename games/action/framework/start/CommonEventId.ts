/** Events that the framework emits on the stage. */
export enum CommonEventId {
  /** A rewarded video is about to be shown. */
  PAUSE_AUDIO = 'PAUSE_AUDIO',
  /** A rewarded video has closed. */
  RESUM_AUDIO = 'RESUM_AUDIO',
  AD_CONFIG_GETTED = 'AD_CONFIG_GETTED',
  /** The recommended games of a location are known; comes with the location's id. */
  SELF_AD_INITED = 'SELF_AD_INITED',
}
