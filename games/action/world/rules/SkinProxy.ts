import { SkinConfig, type SkinRow } from '../data/tables';

export class SkinProxy {
  private static made: SkinProxy | null = null;
  readonly skin_data: readonly SkinRow[] = SkinConfig.dataList;

  static get instance(): SkinProxy {
    SkinProxy.made ??= new SkinProxy();
    return SkinProxy.made;
  }

  byIdGetSkinData(id: number | string): SkinRow | undefined {
    return this.skin_data.find((row) => String(row.id) === String(id));
  }

  byNameGetSkinData(name: string): SkinRow | undefined {
    return this.skin_data.find((row) => row.skinName === name);
  }
}
