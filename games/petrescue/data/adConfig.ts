/** Limits of shares and revives, as the game's services have them. */
export const AD_CONFIG = {
  closeAllShare: false,
  firstUseShareRevive: false,
  minVideoReviveCount: 2,
  sharePersonCountBSG: 2,
  sharePersonCountOther: 2,
  shareGroupCountBSG: 3,
  shareGroupCountOther: 2,
};
