import { loader, showTrouble } from '#engine';
import { EPlatformType } from '../platforms/IPlatform';
import { ZNPlatform } from '../platforms/ZNPlatform';

export enum EPackType {
  MainPack = 1,
  SubPack,
  Remote,
}

export interface LoadPackConfig {
  /** The name by which the host knows it. */
  name: string;
  /** Its folder, ending in "/". */
  root: string;
  pathType: EPackType;
}

const HOSTS_WITH_REMOTE_FILES = [
  EPlatformType.WX,
  EPlatformType.TT,
  EPlatformType.BD,
  EPlatformType.QQ,
  EPlatformType.Oppo,
];

/** Where the game's files come from on a mini-game host: sub-packages that the host loads, and a server for the rest. */
export class ZNRespackManager {
  static readonly instance = new ZNRespackManager();
  readonly packs: LoadPackConfig[] = [];
  /** The remote root; empty: all files are local. */
  baseUrl = '';

  SetRemoteUrl(url: string): void {
    this.baseUrl = url;
  }

  AddPackData(...packs: LoadPackConfig[]): void {
    this.packs.push(...packs);
  }

  /** With a remote root, all files outside the local packs are fetched from there. */
  InitLoadSet(): void {
    if (!this.baseUrl || !HOSTS_WITH_REMOTE_FILES.includes(ZNPlatform.instance!.platform)) return;
    const local = this.packs.filter(({ pathType }) => pathType !== EPackType.Remote);
    loader.setRemoteRoot(
      this.baseUrl,
      local.map(({ root }) => root),
    );
  }

  /** `onProgress` gets the mean of all sub-packages. If one fails, the player is offered a new start. */
  LoadSubPack(onComplete: () => void, onProgress: (fraction: number) => void): void {
    const packs = this.packs.filter(({ pathType }) => pathType === EPackType.SubPack);
    const missing = new Set(packs);
    const fractions = packs.map(() => 0);
    console.log('加载分包', this.packs);
    if (packs.length === 0) {
      onProgress(1);
      onComplete();
    }
    for (const [index, pack] of packs.entries())
      ZNPlatform.instance!.LoadSubpackage(
        pack.name,
        () => {
          if (missing.delete(pack) && missing.size === 0) onComplete();
        },
        () => {
          console.error('分包加载失败', pack);
          showTrouble();
        },
        (fraction) => {
          fractions[index] = fraction;
          onProgress(fractions.reduce((sum, one) => sum + one) / packs.length);
        },
      );
  }
}
