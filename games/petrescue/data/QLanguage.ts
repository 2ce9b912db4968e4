/** Short notices. */
export class QLanguage {
  static readonly SHARE_FAIL = 'Failed';
  static readonly VIEW_FAIL = 'Failed';
  static readonly NO_VIDEO_AD_TRY_SHARE = 'Failed~';
  static readonly NO_VIDEO_AD_TRY_LATER = 'Failed~';
  static readonly NETWORK_NOT_CONNECTED = 'Failed';
  static readonly LOADING_RES = '加载..';
  static readonly LOAD_RES_FAIL = 'Failed...';
}
