import { actionGame } from '#deployment';
import { SdkNativeUtils } from '#sdk';
import { ConsoleEx } from '../utils/ConsoleEx';
import { AllPrefabsNames } from './AllPrefabsNames';
import { EKeyResName, KeyResManager } from './KeyResManager';

const inDomain = (path: string): string => ResUrl.getDomain() + path;
const pngIn = (folder: string) => (name: string) => inDomain(`res/${folder}/${name}.png`);
const usesNativeSounds = (): boolean => SdkNativeUtils.isNative && actionGame.hasNativeSounds;

/** Addresses of everything the game loads, relative to its page. */
export class ResUrl {
  /** Filled from the file below while the game starts. */
  static readonly _AllPrefabsNames = new AllPrefabsNames();
  static readonly prefabNames_url = 'res/url/prefabNames.json';

  /** What stands before every address in "res/". */
  static getDomain(): string {
    return '';
  }

  static config_url(): string {
    return inDomain('res/url/lvConfig/level.json');
  }

  static music_url(name: string): string {
    return inDomain(`res/url/music/${name}.${usesNativeSounds() ? 'wav' : 'mp3'}`);
  }

  static sound_url(name: string): string {
    return inDomain(usesNativeSounds() ? `res/audio/ogg/${name}.ogg` : `res/audio/${name}.mp3`);
  }

  static img_url(name: string, extension: string): string {
    return inDomain(`res/img/${name}.${extension}`);
  }

  static readonly levelIcon_url = pngIn('icon/levelIcon');
  static readonly build_url = pngIn('url/build');
  static readonly assist_url = pngIn('url/assist');
  static readonly mesIcon_url = pngIn('url/mesIcon');
  static readonly fieldIcon_url = pngIn('url/field');
  static readonly skillIcon_url = pngIn('url/skill');

  static fgui_url(): string {
    return KeyResManager.instance.getResURL(EKeyResName.Fgui)!;
  }

  /** Nothing for a name that no group lists. */
  static prefab_url(name: string): string | undefined {
    const groups = Object.entries(ResUrl._AllPrefabsNames);
    const [group] = groups.find(([, names]) => names.includes(`@${name}@`)) ?? [];
    if (group) return `${KeyResManager.instance.getResURL(group)}Conventional/${name}.lh`;
    console.log(...ConsoleEx.packError('没有在场景找到预制体', name, '可能是没有导出场景预制体列表导致的。'));
    return undefined;
  }

  static prefab_urls(names: readonly string[]): string[] {
    return names.map(ResUrl.prefab_url).filter((url) => url !== undefined);
  }
}
