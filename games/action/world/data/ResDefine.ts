import { ResUrl } from '../../framework/ui/ResUrl';

/** Addresses of the game's prefabs and icons. */
export class ResDefine {
  /** The address of a prefab that a table names by its `model_path`; undefined if there is no such prefab. */
  static FixPath(filePath: string): string | undefined {
    return ResDefine.prefabPath(filePath);
  }

  static prefabPath(prefab: string): string | undefined {
    return ResUrl.prefab_url(prefab);
  }

  /** A picture of the level list; no name gives no picture. */
  static lvIconPath(iconPath: string | number | undefined): string {
    return iconPath ? ResUrl.levelIcon_url(String(iconPath)) : '';
  }
}
