import { ConsoleEx } from '../utils/ConsoleEx';
import { KeyResManager } from './KeyResManager';

/** Groups of prefabs, in the order they are searched, each with its names as "@deer@@car2@…". */
export type PrefabNames = Record<string, string>;

/** Addresses of everything the game loads, relative to its page. */
export class ResUrl {
  private static names: PrefabNames = {};

  /** The build lists what lies in the folders. */
  static readonly prefabNames_url = 'res/url/prefabNames.json';

  static setPrefabNames(names: PrefabNames): void {
    ResUrl.names = names;
    for (const group of Object.keys(names)) KeyResManager.instance.editKeyResList(group, `${group}/`);
  }

  static config_url(): string {
    return 'res/url/lvConfig/level.json';
  }

  static music_url(name: string): string {
    return `res/url/music/${name}.mp3`;
  }

  static sound_url(name: string): string {
    return `res/audio/${name}.mp3`;
  }

  static img_url(name: string, extension: string): string {
    return `res/img/${name}.${extension}`;
  }

  static levelIcon_url(name: string): string {
    return `res/icon/levelIcon/${name}.png`;
  }

  static fgui_url(): string {
    return KeyResManager.instance.getResURL('fgui')!;
  }

  /** Nothing for a name that no group lists. */
  static prefab_url(name: string): string | undefined {
    const group = Object.keys(ResUrl.names).find((one) => ResUrl.names[one]!.includes(`@${name}@`));
    if (group) return `${KeyResManager.instance.getResURL(group)}Conventional/${name}.lh`;
    console.log(...ConsoleEx.packError('没有在场景找到预制体', name, '可能是没有导出场景预制体列表导致的。'));
    return undefined;
  }

  static prefab_urls(names: readonly string[]): string[] {
    return names.map(ResUrl.prefab_url).filter((url) => url !== undefined);
  }
}
