import { ResUrl } from '../../framework/ui/ResUrl';

export class ResDefine {
  /** A picture of the level list; no name gives no picture. */
  static lvIconPath(iconPath: string | number | undefined): string {
    return iconPath ? ResUrl.levelIcon_url(String(iconPath)) : '';
  }
}
